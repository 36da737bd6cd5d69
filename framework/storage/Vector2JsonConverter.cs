/*
 * Converts a Vector2 to and from a JSON object with the number properties x and y.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.Client.Json;

/// <summary>Writes a vector as {"x": …, "y": …}.</summary>
public class Vector2JsonConverter : JsonConverter<Vector2>
{
    public override void WriteJson(JsonWriter writer, Vector2 value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WriteNumber("x", value.X);
        writer.WriteNumber("y", value.Y);
        writer.WriteEndObject();
    }

    public override Vector2 ReadJson(JsonReader reader, Type objectType, Vector2 existingValue,
        bool hasExistingValue, JsonSerializer serializer)
    {
        // Loading the whole object first lets x and y come in either order; anything but an
        // object, even a JSON null, throws here.
        var json = JObject.Load(reader);
        return new Vector2(json.ReadNumber("x"), json.ReadNumber("y"));
    }
}
