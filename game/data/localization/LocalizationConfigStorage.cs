using Core.Client.Configs;
using Engine;

namespace Core.Client;

/// <summary>The texts of one language by their keys. The brackets belong to a key: "[carnival_day]".</summary>
public class LocalizationConfigStorage : DictionaryConfigStorage<string, string>
{
    private readonly HashSet<string> _malformedKeys = [];

    /// <summary>The text of a key. A missing text is shown as its key, so that the mistake is noticed.</summary>
    public string Translate(string key, params string[]? arguments)
    {
        if (string.IsNullOrEmpty(key))
            return "";

        if (GetConfig(key) is not { } text)
        {
            Log.Error($"localization config storage :: no translation for key {key}");
            return key;
        }
        return arguments is { Length: > 0 } ? Format(key, text, arguments) : text;
    }

    private string Format(string key, string text, string[] arguments)
    {
        try
        {
            return string.Format(text, arguments);
        }
        catch (FormatException)
        {
            if (_malformedKeys.Add(key))
                Log.Error($"localization config storage :: malformed text for key {key}");
            return text;
        }
    }
}
