using System.Text;
using Newtonsoft.Json;

namespace Core.Client.Storage;

/// <summary>
/// The state of an object at one moment, which is converted to JSON later. Long lists are only copied at first; their conversion,
/// which takes much longer, can happen on another thread.
/// </summary>
public sealed class SavedText
{
    /// <summary>Marks the place of a list in the text. This character never occurs in JSON.</summary>
    private const char Gap = '\u0001';

    private readonly List<object> _lists = [];
    private readonly string _text;

    public SavedText(object model)
    {
        var text = new StringWriter();
        JsonSerializer.CreateDefault().Serialize(new Writer(text, _lists), model);
        _text = text.ToString();
    }

    public SavedText(string text) => _text = text;

    /// <summary>The complete JSON text. Can be called on any thread.</summary>
    public override string ToString()
    {
        if (_lists.Count == 0)
            return _text;
        var whole = new StringBuilder();
        string[] parts = _text.Split(Gap);
        for (int i = 0; i < _lists.Count; i++)
            whole.Append(parts[i]).Append(JsonConvert.SerializeObject(_lists[i]));
        return whole.Append(parts[^1]).ToString();
    }

    /// <summary>Marks a list in saved data that can become long, so that another thread converts it.</summary>
    public sealed class LongList<T> : JsonConverter<List<T>> where T : ICloneable
    {
        public override bool CanRead => false;

        public override void WriteJson(JsonWriter writer, List<T>? value, JsonSerializer serializer)
        {
            if (value == null || writer is not Writer saved)
            {
                serializer.Serialize(writer, value);
                return;
            }
            saved.Lists.Add(value.ConvertAll(item => (T)item.Clone()));
            writer.WriteRawValue(Gap.ToString());
        }

        public override List<T>? ReadJson(JsonReader reader, Type type, List<T>? value, bool hasValue, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }

    /// <summary>A JSON writer that remembers the lists it has written.</summary>
    private sealed class Writer(TextWriter text, List<object> lists) : JsonTextWriter(text)
    {
        public List<object> Lists => lists;
    }
}
