using System.Text;
using Newtonsoft.Json;

namespace Core.Client.Storage;

/// <summary>
/// A model as it was at one moment, on its way to become JSON. Long lists are only copied at that moment; their text, which takes
/// far longer, can be put together on another thread.
/// </summary>
public sealed class SavedText
{
    /// <summary>Holds the place of a list. JSON has no such letter.</summary>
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

    /// <summary>The whole text, on any thread.</summary>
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

    /// <summary>Marks a list of a saved model that grows long.</summary>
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

    private sealed class Writer(TextWriter text, List<object> lists) : JsonTextWriter(text)
    {
        public List<object> Lists => lists;
    }
}
