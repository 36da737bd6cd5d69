/*
 * Converts a RectangleF to a flat object of four numbers and back through JsonNumbers;
 * DefaultJsonSerializerSettings adds it to its three shared settings.
 */
using System.Drawing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.Client.Json;

/// <summary>Writes a rectangle as {"x": …, "y": …, "w": width, "h": height}.</summary>
public class RectJsonConverter : JsonConverter<RectangleF>
{
    public override void WriteJson(JsonWriter writer, RectangleF value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WriteNumber("x", value.X);
        writer.WriteNumber("y", value.Y);
        writer.WriteNumber("w", value.Width);
        writer.WriteNumber("h", value.Height);
        writer.WriteEndObject();
    }

    public override RectangleF ReadJson(JsonReader reader, Type objectType, RectangleF existingValue,
        bool hasExistingValue, JsonSerializer serializer)
    {
        // Loading the whole object first lets the properties come in any order and ignores extra
        // ones; a missing one makes ReadNumber throw.
        var json = JObject.Load(reader);
        return new RectangleF(json.ReadNumber("x"), json.ReadNumber("y"), json.ReadNumber("w"), json.ReadNumber("h"));
    }
}
