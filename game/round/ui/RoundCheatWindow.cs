/*
 * Fills a panel with buttons that act on the modules of the running ride. Build makes the panel,
 * then OnSetup adds the buttons, nearly all through Create, which hides the window before it runs
 * the button's action. OnShow pauses the ride and hiding does not resume it, so an action that
 * needs a moving ride has to resume it itself, as GainLevel does. UpdateConfigs is the long path:
 * it keeps the window open, reads the data and loads the same level again. The speed buttons share
 * three fields, so that a second press can undo the first.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Ability;
using Game.Client.Round.Boss;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A panel of buttons that change the running ride, for testing. The ride stays paused when the panel closes.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundCheatWindow : Window
{
    private const int SpeedMult2 = 2;
    private const int SpeedMult5 = 5;

    /// <summary>
    /// Buttons appear in the order of this table. Their colour is not stored here but worked out by
    /// PaintOf from the ability.
    /// </summary>
    private static readonly (string Title, AbilityId Ability)[] Abilities =
    [
        ("+aura", AbilityId.AbilityAura), ("+boomerang", AbilityId.AbilityBoomerang), ("+lightning", AbilityId.AbilityLightning),
        ("+machinegun", AbilityId.AbilityMachineGun), ("+machinegun S", AbilityId.AbilityMachineGunSuper),
        ("+airstrike", AbilityId.AbilityAirStrike), ("+shotgun", AbilityId.AbilityShotGun), ("+railgun", AbilityId.AbilityRailGun),
        ("+rocket", AbilityId.AbilityRocket), ("+disco", AbilityId.AbilityDiscoBall), ("+saw", AbilityId.AbilityCircularSaw),
        ("+machinegun ev", AbilityId.AbilityMachineGunEvolve),
        ("+machinegun S ev", AbilityId.AbilityMachineGunSuperEvolve), ("+rocket evo", AbilityId.AbilityRocketEvolve),
        ("+aura evo", AbilityId.AbilityAuraEvolve), ("+boomerang evo", AbilityId.AbilityBoomerangEvolve),
        ("+lightning evo", AbilityId.AbilityLightningEvolve), ("+saw evo", AbilityId.AbilityCircularSawEvolve),
        ("+disco evo", AbilityId.AbilityDiscoBallEvolve), ("+airstrike evo", AbilityId.AbilityAirStrikeEvolve),
        ("+shotgun evo", AbilityId.AbilityShotGunEvolve), ("+railgun evo", AbilityId.AbilityRailGunEvolve),
        ("+ap gold", AbilityId.AbilityPassiveCoins), ("+ap magnet", AbilityId.AbilityPassiveMagnet),
        ("+ap health", AbilityId.AbilityPassiveHealth), ("+ap regen", AbilityId.AbilityPassiveRegeneration),
        ("+ap armor", AbilityId.AbilityPassiveArmor), ("+ap bullet range", AbilityId.AbilityPassiveBulletRange),
        ("+ap activity time", AbilityId.AbilityPassiveActivityTime),
        ("+ap recharge time", AbilityId.AbilityPassiveRechargeTime), ("+ap experience", AbilityId.AbilityPassiveExperience),
        ("+ab heal", AbilityId.AbilityBonusHeal), ("+ab coins", AbilityId.AbilityBonusCoins),
    ];

    [FromContext] private readonly AbilityModule _abilityModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly RoundSwitchingModule _switchingModule = null!;
    [FromContext] private readonly CameraDynamicModule _cameraDynamicModule = null!;
    [FromContext] private readonly InputModule _inputModule = null!;
    [FromContext] private readonly BossModule _bossModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly ExperienceModule _experienceModule = null!;
    private CheatPanel _panel = null!;
    private UIObject _loading = null!;
    /// <summary>
    /// Shared by the x2 and x5 buttons: true after one press of either, false again after the next.
    /// </summary>
    private bool _isSpeedToggled;
    /// <summary>
    /// Holds the kart's own value only while _isSpeedToggled is true; the same goes for _oldAccel.
    /// </summary>
    private float _oldSpeed;
    private float _oldAccel;

    protected override void OnSetup(IClientContext context)
    {
        Create("console", Cap.Green, () => UIModule.Show<LogWindow>());
        Create("toggle input type", Cap.Green, _inputModule.ToggleType);
        Create("toggle speed mode x2", Cap.Blue, () => ToggleSpeed(SpeedMult2));
        Create("toggle speed mode x5", Cap.Blue, () => ToggleSpeed(SpeedMult5));
        Create("kill the boss", Cap.Blue, _bossModule.KillBoss);
        Create("toggle cruise control", Cap.Green, () => _heroModule.SetCruiseControl(!_heroModule.IsCruiseControl));
        // Goes to the panel directly instead of through Create, because the loading plate is part
        // of this window and would vanish with it if the window were hidden first.
        _panel.Create("update configs and reload", Cap.Red, () => UpdateConfigs(true).Forget());
        Create("new level", Cap.Green, GainLevel);
        // A kart without this ability gives null here, and the press then only hides the window.
        Create("MAGNET", Cap.Green, () => _heroModule.Kart.Abilities.GetAbility<AbilityBonusMagnet>()?.Invoke());
        Create("suicide", Cap.Green, () => _heroModule.Kart.Hero.Suicide());
        Create("complete", Cap.Green, _liveModule.Victory);
        Create("lottery coins", Cap.Yellow, () => UIModule.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(LotteryType.Coins)));
        Create("lottery abilities", Cap.Yellow, () => _scoreModule.ShowAbilityLottery());
        Create("Abilities: clear", Cap.Blue, _abilityModule.Clear);
        // Each pass has its own ability variable, so every button keeps the one it was created
        // with.
        foreach ((string title, AbilityId ability) in Abilities)
            Create(title, PaintOf(ability), () => _abilityModule.AppendAbility(ability));
        // Can only be switched on, unlike the next one, which flips. Both flags are static and so
        // outlive this window and the ride.
        Create("debug input", Cap.Red, () => KartMovement.Debug = true);
        Create("debug abilities", Cap.Red, () => KartAbilities.Debug = !KartAbilities.Debug);
        Create("scale up", Cap.Red, _cameraDynamicModule.ScaleUp);
        Create("scale down", Cap.Red, _cameraDynamicModule.ScaleDown);
        Create("level up + lottery", Cap.Red, GainLevel);
    }

    protected override void OnShow(IWindowArgs? args) => _liveModule.Pause();

    private void Create(string title, Cap paint, Action callback) => _panel.Create(title, paint, () =>
    {
        // Some cheats open another window, for which this one has to be gone at once.
        DirectlyHide();
        callback();
    });

    /// <summary>
    /// The first match wins: the two super machine guns are tested before the general groups, so
    /// they turn violet whatever group they belong to. What is neither passive nor bonus ends up
    /// blue.
    /// </summary>
    private static Cap PaintOf(AbilityId ability) =>
        ability is AbilityId.AbilityMachineGunSuper or AbilityId.AbilityMachineGunSuperEvolve ? Cap.Violet
        : AbilitiesConstConfigs.IsPassiveAbility(ability) ? Cap.Yellow
        : AbilitiesConstConfigs.IsBonusAbility(ability) ? Cap.Green
        : Cap.Blue;

    /// <summary>
    /// Resumes before it adds the experience, not after: RoundLevelUpWindow pauses the ride when it
    /// shows, and a later Resume could undo that pause.
    /// </summary>
    private void GainLevel()
    {
        _liveModule.Resume();
        _experienceModule.AddExperienceForNewLevel();
    }

    /// <summary>
    /// Reads the game's data anew from the design sheets and restarts the ride; if a sheet has a mistake, shows that instead.
    /// </summary>
    private async Task UpdateConfigs(bool reload)
    {
        // The plate covers the panel and catches touches, so no second cheat can be pressed while
        // the sheets are being read.
        _loading.IsActive = true;
        bool isSound;
        try
        {
            isSound = await Context.UpdateAllBattleConfig();
        }
        finally
        {
            // Runs on failure too; otherwise the plate would stay and block the panel. An
            // exception still leaves the method afterwards, so neither the log window nor the
            // restart follows.
            _loading.IsActive = false;
        }
        if (!isSound)
            UIModule.Show<LogWindow>();
        // With a mistake in the sheets the present ride stays as it is, paused under the log. With
        // reload false, the data is read but no ride is started.
        if (!isSound || !reload)
            return;
        // Sets normal time by hand, since this path never calls Resume after the pause in OnShow.
        Time.Scale = 1;
        // The cast throws if the window is ever used outside a RoundContext. Level and tutorial
        // flag come from the present ride, so the same one starts again.
        RoundConfig config = ((RoundContext)Context).Config;
        _switchingModule.LoadRound(config.LevelId, config.IsTutorial);
    }

    /// <summary>Sets the kart's speed; if it is changed already, back to normal.</summary>
    private void ToggleSpeed(int factor)
    {
        // The factor counts only when switching on. With a speed of 20 and an acceleration of 8,
        // x5 gives 100 and 40; pressing x2 next restores 20 and 8 and does not give 40 and 16.
        KartSettings settings = _heroModule.Kart.KartSettings;
        if (_isSpeedToggled)
        {
            (settings.MaxSpeed, settings.Acceleration) = (_oldSpeed, _oldAccel);
        }
        else
        {
            (_oldSpeed, _oldAccel) = (settings.MaxSpeed, settings.Acceleration);
            // Must follow the saving of the old pair, or there would be nothing to go back to.
            settings.MaxSpeed *= factor;
            settings.Acceleration *= factor;
        }
        _isSpeedToggled = !_isSpeedToggled;
    }
}
