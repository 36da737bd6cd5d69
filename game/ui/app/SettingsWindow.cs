using Core.Client;
using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>What the player can set, and the ways to the people who made the game.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class SettingsWindow : Window
{
    private const int ShownIdLetters = 5;

    [FromContext] private readonly LocalizationModule _localization = null!;
    [FromContext] private readonly AudioModule _audio = null!;
    private SettingsToggle _toggleSound = null!;
    private SettingsToggle _toggleMusic = null!;
    private SettingsToggle _toggleHaptic = null!;
    private Button _buttonLanguage = null!;
    private Button _buttonCopyId = null!;
    private Button _buttonFeedback = null!;
    private Button _buttonPrivacy = null!;
    private Button _buttonTerms = null!;
    private Button _buttonDiscord = null!;
    private CapButton _labelLanguage = null!;
    private Label _labelPlayerId = null!;
    private Label _labelVersion = null!;

    private SettingsData _settings = null!;
    private string _userHash = "";
    private Language _language;

    /// <summary>The two ends of a long id; a short one as it is.</summary>
    public static string Shorten(string id) =>
        id.Length <= 2 * ShownIdLetters ? id : $"{id[..ShownIdLetters]}...{id[^ShownIdLetters..]}";

    protected override void OnCreated()
    {
        _toggleSound.Setup(() => Toggle(_settings.ToggleSound));
        _toggleMusic.Setup(() => Toggle(_settings.ToggleMusic));
        _toggleHaptic.Setup(() => Toggle(_settings.ToggleVibration));
        _buttonLanguage.Clicked += () => UIModule.Show<LanguageWindow>();
        _buttonFeedback.Clicked += () => UIModule.Show<UserReportWindow>();
        _buttonCopyId.Clicked += CopyId;
        _buttonPrivacy.Clicked += () => UIModule.Show<DocumentWindow>(new DocumentWindowArgs("privacy"));
        _buttonTerms.Clicked += () => UIModule.Show<DocumentWindow>(new DocumentWindowArgs("terms"));
        _buttonDiscord.Clicked += () => GameServices.System.OpenLink(Config.Discord);
    }

    protected override void OnShow(IWindowArgs? args)
    {
        _settings = Context.GetGlobal<ProfileModule>().Settings;
        _userHash = Context.GetGlobal<UserModule>().LocalHash;
        _labelPlayerId.Text = "User ID: " + Shorten(_userHash);
        _labelVersion.Text = "Version: " + Context.GetShownVersion();
        UpdateLanguage();
        Redraw();
    }

    protected override void OnUpdated()
    {
        if (_localization.Language != _language)
            UpdateLanguage();
    }

    private void Toggle(Action toggle)
    {
        toggle();
        _audio.UpdateSettings();
        Redraw();
    }

    private void CopyId()
    {
        Context.ShowMessageNotification("[notification_player_id_copied]");
        GameServices.System.CopyText(_userHash);
    }

    private void UpdateLanguage()
    {
        _language = _localization.Language;
        _labelLanguage.Text = _localization.Translate($"[language_{_language.GetIsoCode()}]").ToUpperInvariant();
    }

    private void Redraw()
    {
        _toggleSound.SetState(_settings.SoundEnabled);
        _toggleMusic.SetState(_settings.MusicEnabled);
        _toggleHaptic.SetState(_settings.VibrationEnabled);
    }
}
