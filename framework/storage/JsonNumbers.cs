/*
 * Writes and reads single named numbers, so that a converter can read back what it wrote.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.Client.Json;

/// <summary>Shared code of the JSON converters for vectors and rectangles.</summary>
internal static class JsonNumbers
{
    public static void WriteNumber(this JsonWriter writer, string name, float value)
    {
        writer.WritePropertyName(name);
        writer.WriteValue(value);
    }

    /// <summary>
    /// A whole number passes too, so 3 gives 3f; a missing name, null or the text "3" throws
    /// instead of becoming 0.
    /// </summary>
    public static float ReadNumber(this JObject json, string name) => json[name] switch
    {
        { Type: JTokenType.Integer or JTokenType.Float } number => (float)number,
        _ => throw new JsonSerializationException($"no number '{name}' at '{json.Path}'"),
    };
}
