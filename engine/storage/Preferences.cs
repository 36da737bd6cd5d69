using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values by key, all in one file: what is set between two flushes reaches the disk together or not at all.
/// A file that cannot be read is put aside, never overwritten.
/// </summary>
public static class Preferences
{
    private const string FileName = "preferences.json";

    /// <summary>Leaves a + as it is. To escape it, a long ciphered text would need a buffer of six times its length.</summary>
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

    /// <summary>Hands the present values to the file writer.</summary>
    public static void Flush()
    {
        var present = new Dictionary<string, string>(Values);
        Files.Write(FilePath, () => JsonSerializer.Serialize(present, Plain));
    }

    /// <summary>Forgets what is in memory; the next read looks at the disk.</summary>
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
