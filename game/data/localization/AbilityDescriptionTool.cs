/*
 * Turns the placeholders of a description into numbers taken from config objects by reflection. A
 * caller first gets the list from GetDescriptionArguments, then passes each entry to
 * ReplaceDescriptionArguments, which asks GetValue for the text. GetValue finds the field by its
 * JSON name, reads it from the current and the previous config, and lets Get apply the modifier.
 * The fields found for a type are kept in a shared dictionary, so reflection searches each type
 * once.
 */
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Engine;
using Newtonsoft.Json;

namespace Game.Client.Round;

/// <summary>
/// Fills the placeholders in the descriptions of abilities and equipment with numbers from the config: {damage} becomes the number
/// itself, {damage|relative} its change since the level below.
/// </summary>
public static partial class AbilityDescriptionTool
{
    /// <summary>
    /// These texts are the modifiers as written after the bar in a placeholder. Absolute has no
    /// case of its own in Get: like an empty or unknown modifier, it gives the plain value.
    /// </summary>
    public const string Absolute = "absolute";
    public const string Relative = "relative";
    public const string Percentage = "percentage";
    public const string Absolute100 = "absolute_100";
    public const string Relative100 = "relative_100";

    private const string Missing = "---";

    /// <summary>
    /// Filled by GetObjectMarkup without a lock, so calls must not overlap on several threads.
    /// </summary>
    private static readonly Dictionary<Type, Dictionary<string, FieldInfo>> Markups = [];

    /// <summary>Finds the placeholders of a text, in order, each with its field name and its modifier such as "relative".</summary>
    public static List<(string Match, string Value, string Modifier)> GetDescriptionArguments(string text)
    {
        var arguments = new List<(string, string, string)>();
        foreach (Match match in Placeholder().Matches(text))
        {
            // Cuts off the braces, then splits: {damage|relative} gives "damage" and "relative".
            // Parts after the second are ignored, and {} has an empty name and is skipped.
            string[] parts = match.Value[1..^1].Split('|');
            if (parts[0].Length > 0)
                arguments.Add((match.Value, parts[0], parts.ElementAtOrDefault(1) ?? ""));
        }
        return arguments;
    }

    /// <summary>
    /// Replaces all occurrences of the match at once, so a placeholder listed twice finds nothing
    /// left to replace the second time.
    /// </summary>
    public static string ReplaceDescriptionArguments(string text, string match, string value, string modifier,
        object currentConfig, object? previousConfig) =>
        text.Replace(match, GetValue(value, modifier, currentConfig, previousConfig));

    /// <summary>
    /// The previous config may be null, as for a first level, but otherwise must have the same
    /// field, or reading it by reflection throws.
    /// </summary>
    public static string GetValue(string value, string modifier, object currentConfig, object? previousConfig)
    {
        Type type = currentConfig.GetType();
        if (!GetObjectMarkup(type).TryGetValue(value, out FieldInfo? field))
        {
            Log.Error($"no json property '{value}' in type {type}");
            return Missing;
        }
        object? previous = previousConfig == null ? null : field.GetValue(previousConfig);
        switch (field.GetValue(currentConfig))
        {
            case int current:
                return Get(current, (int?)previous, modifier);
            case float current:
                return Get(current, (float?)previous, modifier);
            default:
                Log.Error($"unsupported type of json property '{value}' in type {type} ({field.FieldType})");
                Log.Error($"no json property '{value}' in type {type}");
                return Missing;
        }
    }

    /// <summary>
    /// With 12 now and 10 before, relative gives 2 and percentage 20. Without a previous value both
    /// fall through to 12, and relative_100 gives 1200, as absolute_100 does.
    /// </summary>
    public static string Get(int current, int? previousNullable, string modifier) => Write((previousNullable, modifier) switch
    {
        ({ } previous, Relative) => current - previous,
        ({ } previous, Relative100) => (current - previous) * 100,
        ({ } previous, Percentage) => GetPercentage(current, previous),
        (_, Absolute100 or Relative100) => current * 100,
        _ => current,
    });

    /// <summary>
    /// Only the case without a difference keeps a decimal: 0.125 gives 12.5 with absolute_100, but
    /// 12 with relative_100 after a previous value of 0.
    /// </summary>
    public static string Get(float current, float? previousNullable, string modifier) => (previousNullable, modifier) switch
    {
        ({ } previous, Relative) => Write(current - previous),
        ({ } previous, Relative100) => Write(Truncate((current - previous) * 100)),
        ({ } previous, Percentage) => Write(GetPercentage(current, previous)),
        (_, Absolute100 or Relative100) => (current * 100).ToString("0.#", CultureInfo.InvariantCulture),
        _ => Write(current),
    };

    /// <summary>A rise from 0 counts as 100 %.</summary>
    private static int GetPercentage(float current, float previous) =>
        previous == 0 ? 100 : Truncate((current - previous) / previous * 100);

    /// <summary>Rounds first, because a calculated 25 may be 24.9999 and must not be shown as 24.</summary>
    private static int Truncate(float number) => (int)MathF.Round(number, 3);

    /// <summary>
    /// Seven digits hide the noise of float arithmetic: 1.2 minus 1 is shown as 0.2. The invariant
    /// culture keeps the decimal point the same on all devices.
    /// </summary>
    private static string Write(float number) => number.ToString("G7", CultureInfo.InvariantCulture);

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static Dictionary<string, FieldInfo> GetObjectMarkup(Type type)
    {
        if (Markups.TryGetValue(type, out Dictionary<string, FieldInfo>? markup))
            return markup;
        markup = [];
        // Only fields are searched, so a JSON name on a property isn't found.
        foreach (FieldInfo field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            // Square brackets are dropped from the JSON name, so a placeholder is written without
            // them. If two names become equal, the later field wins.
            if (field.GetCustomAttribute<JsonPropertyAttribute>() is { PropertyName: { } name })
                markup[name.Replace("[", "").Replace("]", "")] = field;
        }
        return Markups[type] = markup;
    }

    /// <summary>
    /// The lazy match ends at the first closing brace; a greedy one would take "{a} and {b}" as a
    /// single placeholder.
    /// </summary>
    [GeneratedRegex(@"\{.*?\}")]
    private static partial Regex Placeholder();
}
