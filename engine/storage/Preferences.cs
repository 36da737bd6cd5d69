using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values by key, all in one file. Values set between two calls of <see cref="Flush"/> are written together or not at all.
/// Of a damaged file a copy is kept.
/// </summary>
public static class Preferences
{
    private const string FileName = "preferences.json";

    /// <summary>Writes + as it is. Escaping it would need a very large buffer for long encrypted texts.</summary>
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static Dictionary<string, string>? _values;

    private static string FilePath => DataFolder.File(FileName);

    private static Dictionary<string, string> Values => _values ??= Load();

    public static string GetString(string key, string missing = "") => Values.GetValueOrDefault(key, missing);

    public static int GetInt(string key, int missing = 0) =>
        int.TryParse(Values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : missing;

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Set(string key, string value) => Values[key] = value;

    public static void Set(string key, int value) => Values[key] = value.ToString(CultureInfo.InvariantCulture);

    /// <summary>Writes all values to the file, in the background.</summary>
    public static void Flush()
    {
        var present = new Dictionary<string, string>(Values);
        Files.Write(FilePath, () => JsonSerializer.Serialize(present, Plain));
    }

    /// <summary>Forgets the values in memory, so that the file is read again.</summary>
    public static void Reload() => _values = null;

    private static Dictionary<string, string> Load()
    {
        string? text = Files.Read(FilePath);
        if (string.IsNullOrWhiteSpace(text))
            return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(text) ?? [];
        }
        catch (JsonException error)
        {
            Log.Exception(error);
            Files.WriteNow(FilePath + ".broken", text);
            return [];
        }
    }
}
