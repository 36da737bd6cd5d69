/*
 * Fills the settings popup and keeps it in step with the player's data. OnShow takes the settings
 * and the id from the modules and draws them. A click on a switch goes through Toggle, which
 * changes the data first and then redraws the switches from it. OnUpdated watches for a change of
 * language while the popup is in use.
 */
using Core.Client;
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>The player's settings, and links to the developers.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class SettingsWindow : Window
{
    /// <summary>
    /// Letters kept at each end. An id of up to 10 letters is shown whole; the 11 letters
    /// abcdefghijk become abcde...ghijk.
    /// </summary>
    private const int ShownIdLetters = 5;

    [FromContext] private readonly LocalizationModule _localization = null!;
    [FromContext] private readonly AudioModule _audio = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly UserModule _userModule = null!;
    private Switch _toggleSound = null!;
    private Switch _toggleMusic = null!;
    private Switch _toggleHaptic = null!;
    private CapButton _labelLanguage = null!;
    private Caption _labelPlayerId = null!;

    private SettingsData _settings = null!;
    private string _userHash = "";
    private Language _language;

    /// <summary>Shortens a long id by leaving out its middle.</summary>
    public static string Shorten(string id) =>
        id.Length <= 2 * ShownIdLetters ? id : $"{id[..ShownIdLetters]}...{id[^ShownIdLetters..]}";

    protected override void OnShow(IWindowArgs? args)
    {
        _settings = _profileModule.Settings;
        _userHash = _userModule.LocalHash;
        _labelPlayerId.Text = "User ID: " + Shorten(_userHash);
        UpdateLanguage();
        Redraw();
    }

    protected override void OnUpdated()
    {
        // Compares with the language last shown, so the name is translated again only after a
        // change.
        if (_localization.Language != _language)
            UpdateLanguage();
    }

    private void Toggle(Action toggle)
    {
        // The setting has to change first, because the audio module and the switches are updated
        // from it afterwards.
        toggle();
        _audio.UpdateSettings();
        Redraw();
    }

    private void ShowDocument(string name) => UIModule.Show<DocumentWindow>(new DocumentWindowArgs(name));

    private void CopyId()
    {
        Context.ShowMessageNotification("[notification_player_id_copied]");
        // Copies the whole id, not the shortened one on the label.
        GameServices.System.CopyText(_userHash);
    }

    private void UpdateLanguage()
    {
        _language = _localization.Language;
        _labelLanguage.Text = _localization.Translate($"[language_{_language.GetIsoCode()}]").ToUpperInvariant();
    }

    private void Redraw()
    {
        _toggleSound.IsOn = _settings.SoundEnabled;
        _toggleMusic.IsOn = _settings.MusicEnabled;
        _toggleHaptic.IsOn = _settings.VibrationEnabled;
    }
}
