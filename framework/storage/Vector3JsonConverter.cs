/*
 * Converts a Vector3 to and from a JSON object with the number properties x, y and z.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.Client.Json;

/// <summary>Writes a vector as {"x": …, "y": …, "z": …}.</summary>
public class Vector3JsonConverter : JsonConverter<Vector3>
{
    public override void WriteJson(JsonWriter writer, Vector3 value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WriteNumber("x", value.X);
        writer.WriteNumber("y", value.Y);
        writer.WriteNumber("z", value.Z);
        writer.WriteEndObject();
    }

    public override Vector3 ReadJson(JsonReader reader, Type objectType, Vector3 existingValue,
        bool hasExistingValue, JsonSerializer serializer)
    {
        // Load leaves the reader on the object's closing brace, as Json.NET expects of a
        // converter, and makes the order of x, y and z irrelevant.
        var json = JObject.Load(reader);
        return new Vector3(json.ReadNumber("x"), json.ReadNumber("y"), json.ReadNumber("z"));
    }
}
