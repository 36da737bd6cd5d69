/*
 * Fills the pause window from the modules each time it is shown: kills, coins, the active and
 * passive abilities and the two audio switches. A click on a switch goes through Toggle, which
 * changes the settings, has the audio module apply them and redraws both switches.
 */
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Shows what the ride has brought so far. When it closes, the ride waits for the player's finger.</summary>
[Window(WindowItemType.Window)]
public sealed partial class RoundPauseWindow : Window
{
    [FromContext] private readonly AudioModule _audioModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly AbilityModule _abilityModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    private Counter _labelKills = null!;
    private Counter _labelCoins = null!;
    private PauseAbilitiesContainer _abilitiesActive = null!;
    private PauseAbilitiesContainer _abilitiesPassive = null!;
    private Switch _switchMusic = null!;
    private Switch _switchSound = null!;
    /// <summary>
    /// Fetched anew in OnShow. The switches' click handlers read it too, so it must be set before a
    /// click.
    /// </summary>
    private SettingsData _settings = null!;

    protected override void OnShow(IWindowArgs? args)
    {
        _settings = _profileModule.Settings;
        _labelKills.Text = $"{_scoreModule.Kills}";
        _labelCoins.Text = $"{_scoreModule.Coins}";
        ShowAbilities(_abilitiesActive, _abilityModule.ActiveAbilities);
        ShowAbilities(_abilitiesPassive, _abilityModule.PassiveAbilities);
        ShowSwitches();
    }

    /// <summary>Shows a group of abilities; hides its title too when the group is empty.</summary>
    private void ShowAbilities(PauseAbilitiesContainer container, IReadOnlyList<AbilityId> abilities)
    {
        // The window can be shown many times in a ride, so the cards of the last showing go first.
        container.Clear();
        container.Setup(Context, abilities, allowDuplicates: false);
        container.Object.Parent!.IsActive = abilities.Count > 0;
    }

    private void Toggle(Action toggle)
    {
        // The setting must change first, since both the audio module and the switches are then
        // updated from it.
        toggle();
        _audioModule.UpdateSettings();
        ShowSwitches();
    }

    /// <summary>
    /// Reads the state back from the settings instead of flipping the switches, so they show what
    /// is stored.
    /// </summary>
    private void ShowSwitches() => (_switchMusic.IsOn, _switchSound.IsOn) = (_settings.MusicEnabled, _settings.SoundEnabled);
}
