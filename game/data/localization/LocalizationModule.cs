/*
 * Keeps the chosen language in the preferences and the texts of that language in a storage that
 * Translate reads. Load settles the language first: a missing choice is replaced by the system's,
 * and an unavailable one by English. SwitchLanguage then has ConfigModule load the texts if they
 * aren't there yet, makes them current, saves the choice and launches a SwitchLanguageEvent. Until
 * that has happened, Translate returns the keys themselves.
 */
using Core.Client;
using Core.Client.Configs;
using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Translates the keys of texts into the player's language.</summary>
[RequireElementInContext(typeof(ConfigModule), "undefined")]
public class LocalizationModule : IClientContextModule
{
    private const string KeyLanguage = "language";

    [FromContext] private readonly ConfigModule _configModule = null!;
    /// <summary>
    /// Null before the first SwitchLanguage, and also after one that found no storage; Translate
    /// then falls back to the key.
    /// </summary>
    private LocalizationConfigStorage? _localizationConfigStorage;

    /// <summary>The language that the player has chosen.</summary>
    public static Language SettingsLanguage
    {
        // The cast checks nothing: a stored number without a member comes back as it is, and
        // ValidateLanguage has to sort it out.
        get => (Language)Preferences.GetInt(KeyLanguage);
        set
        {
            Preferences.Set(KeyLanguage, (int)value);
            Preferences.Flush();
        }
    }

    public Language Language => SettingsLanguage;

    public Task Load()
    {
        if (SettingsLanguage == Language.Unknown)
            SettingsLanguage = LanguageTool.SystemLanguage;
        // Needed for the system's language too, since LanguageTool doesn't look at
        // AvailableLanguages.
        SettingsLanguage = ValidateLanguage(SettingsLanguage);
        return SwitchLanguage(SettingsLanguage);
    }

    /// <summary>Reads the language's file again, after a newer one has been downloaded.</summary>
    public async Task FullReload()
    {
        SettingsLanguage = ValidateLanguage(SettingsLanguage);
        // Must come before SwitchLanguage, which loads only when there is no storage yet and would
        // otherwise go on with the texts already read.
        await LoadConfigStorage(SettingsLanguage);
        await SwitchLanguage(SettingsLanguage);
    }

    public async Task SwitchLanguage(Language language)
    {
        if (GetLocalizationConfigStorage(language) == null)
            await LoadConfigStorage(language);

        _localizationConfigStorage = GetLocalizationConfigStorage(language);
        if (_localizationConfigStorage == null)
            Log.Error($"localization module :: cannot load config for language = {language}");

        SettingsLanguage = language;
        // Launched last, so that a listener that calls Translate or reads Language already gets
        // the new language.
        new SwitchLanguageEvent(language).Launch();
    }

    public string Translate(string key, params string[]? arguments) =>
        _localizationConfigStorage?.Translate(key, arguments) ?? key;

    /// <summary>
    /// The value becomes a string before the text is formatted, so a number format in the text,
    /// such as "{0:N0}", has no effect on it.
    /// </summary>
    public string Translate(string key, object param01) => Translate(key, [$"{param01}"]);

    public Language ValidateLanguage(Language language) =>
        ConfigPath.AvailableLanguages.Contains(language) ? language : Language.English;

    private async Task LoadConfigStorage(Language language)
    {
        bool isPersistent = await ConfigCloudVersioning.IsCanLoadPersistentConfig();
        await _configModule.LoadConfigAsync(
            new ConfigStorageDescription(
                () => new LocalizationConfigStorage(),
                ConfigPath.GetLocalizationIdentifier(language),
                ConfigPath.GetLocalizationConfigPath(language)),
            isPersistent);
    }

    /// <summary>
    /// Finds the storage by the same identifier that LoadConfigStorage puts into the description;
    /// if the two differed, a loaded language would not be found.
    /// </summary>
    private LocalizationConfigStorage? GetLocalizationConfigStorage(Language language) =>
        (LocalizationConfigStorage?)_configModule.GetConfigStorage(
            storage => storage.Identifier == ConfigPath.GetLocalizationIdentifier(language));
}
