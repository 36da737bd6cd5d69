/*
 * Maps the locale in the environment variables to one of the game's languages. SystemLanguage
 * picks the variable and FromLocale interprets its value; neither returns Unknown, so
 * LocalizationModule.Load can store the result as a real choice.
 */
using Engine;

namespace Core.Client;

/// <summary>Finds out the language of the operating system.</summary>
public static class LanguageTool
{
    /// <summary>
    /// The order is the precedence: LC_ALL overrides LC_MESSAGES, and LANG is only the general
    /// default.
    /// </summary>
    private static readonly string[] Variables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    public static Language SystemLanguage
    {
        get
        {
            try
            {
                // A variable that is set but empty counts as unset: with an empty LC_ALL and LANG
                // "de_DE.UTF-8", the German value is found.
                string? locale = Variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value));
                // Only the part before the first separator selects the language, but for Chinese
                // the rest matters too: "zh_CN.UTF-8" gives Chinese, "zh_TW.UTF-8" English.
                return FromLocale(locale ?? "");
            }
            catch (Exception error)
            {
                Log.Error($"language provider :: {error.Message}");
                return Language.English;
            }
        }
    }

    /// <summary>The language for a name such as "pt_BR.UTF-8"; English if the game doesn't have that language.</summary>
    public static Language FromLocale(string locale) => locale.Split('_', '-', '.', '@')[0] switch
    {
        "be" or "ru" => Language.Russian,
        "zh" => locale.Contains("TW") || locale.Contains("HK") || locale.Contains("Hant") ? Language.English : Language.Chinese,
        "cs" => Language.Czech,
        "fr" => Language.French,
        "de" => Language.German,
        "el" => Language.Greek,
        "it" => Language.Italian,
        "pl" => Language.Polish,
        "pt" => Language.Portuguese,
        "es" => Language.Spanish,
        "tr" => Language.Turkish,
        "uk" => Language.Ukrainian,
        _ => Language.English,
    };
}
