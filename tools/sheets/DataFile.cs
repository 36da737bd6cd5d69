using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tools.Sheets;

/// <summary>Changes single values in the text of a data file. Everything else keeps its order and its lines.</summary>
public static class DataFile
{
    /// <summary>Copies values without the lines that they stood in.</summary>
    private static readonly JsonCloneSettings Plain = new() { CopyAnnotations = false };

    /// <param name="before">The file's records, as they are compared with those of a sheet.</param>
    /// <param name="after">The sheet's records.</param>
    public static string Change(string text, JToken before, JToken after)
    {
        using var reader = new JsonTextReader(new StringReader(text))
        {
            FloatParseHandling = FloatParseHandling.Decimal, DateParseHandling = DateParseHandling.None,
        };
        JObject file = JObject.Load(reader);
        var data = (JObject)file["data"]!;
        Change(data, before, after);
        List<string> order = GetOrder(after);
        if (!GetOrder(before).SequenceEqual(order))
            data.ReplaceAll(data.Properties().OrderBy(record => order.IndexOf(record.Name)).ToList());
        var changed = new StringBuilder();
        Write(changed, file, "");
        return changed.Append('\n').ToString();
    }

    /// <summary>Whether two sets of records are equal, also in their order, in which the game shows some of them.</summary>
    public static bool IsSame(JToken before, JToken after) =>
        JToken.DeepEquals(before, after) && GetOrder(before).SequenceEqual(GetOrder(after));

    private static List<string> GetOrder(JToken records) => [.. ((JObject)records).Properties().Select(record => record.Name)];

    private static void Change(JToken item, JToken before, JToken after)
    {
        if (JToken.DeepEquals(before, after))
            return;
        if (item is JObject record && before is JObject old && after is JObject values)
            ChangeFields(record, old, values);
        else if (item is JArray list && before is JArray { Count: var count } && after is JArray entries && list.Count == count)
            ChangeEntries(list, (JArray)before, entries);
        else if (item is JValue value && after is JValue { Value: var next })
            value.Value = next;
        else
            item.Replace(after.DeepClone(Plain));
    }

    private static void ChangeFields(JObject record, JObject before, JObject after)
    {
        foreach (JProperty gone in before.Properties().Where(field => !after.ContainsKey(field.Name)))
            record.Remove(gone.Name);
        foreach (JProperty field in after.Properties())
        {
            if (record[field.Name] is { } item && before[field.Name] is { } old)
                Change(item, old, field.Value);
            else if (!JToken.DeepEquals(before[field.Name], field.Value))
                Insert(record, field);
        }
    }

    /// <summary>Adds a field after the one that it follows in the sheet.</summary>
    private static void Insert(JObject record, JProperty field)
    {
        record.Remove(field.Name);
        var added = new JProperty(field.Name, field.Value.DeepClone(Plain));
        if (field.Previous is JProperty previous && record.Property(previous.Name) is { } place)
            place.AddAfterSelf(added);
        else
            record.Add(added);
    }

    private static void ChangeEntries(JArray list, JArray before, JArray after)
    {
        for (int i = 0; i < Math.Min(before.Count, after.Count); i++)
            Change(list[i], before[i], after[i]);
        while (list.Count > after.Count)
            list.RemoveAt(list.Count - 1);
        for (int i = list.Count; i < after.Count; i++)
            list.Add(after[i].DeepClone(Plain));
    }

    private static void Write(StringBuilder text, JToken item, string indent)
    {
        if (item is not JContainer { Count: > 0 } parts)
        {
            text.Append(item.ToString(Formatting.None));
            return;
        }
        (char open, char close) = item is JObject ? ('{', '}') : ('[', ']');
        JContainer model = FindModel(parts);
        bool isTall = Line(model.First!) > Line(model), isNewLine = isTall;
        foreach (JToken part in parts)
        {
            if (part.Previous is { } previous && Line(previous) > 0 && Line(part) > 0)
                isNewLine = Line(previous) != Line(part);
            text.Append(part == parts.First ? open : ',').Append(isNewLine ? $"\n{indent}  " : part == parts.First ? "" : " ");
            if (part is JProperty field)
                text.Append(JsonConvert.ToString(field.Name)).Append(": ");
            Write(text, (part as JProperty)?.Value ?? part, indent + "  ");
        }
        text.Append(isTall ? "\n" + indent : "").Append(close);
    }

    /// <summary>A new record is laid out like the nearest one before it.</summary>
    private static JContainer FindModel(JContainer parts)
    {
        JToken place = parts.Parent is JProperty field ? field : parts;
        if (Line(parts) > 0 || place.Parent == null)
            return parts;
        return place.BeforeSelf().Reverse().Concat(place.AfterSelf())
            .Select(other => (other as JProperty)?.Value ?? other)
            .OfType<JContainer>()
            .FirstOrDefault(other => other.Count > 0 && Line(other) > 0) ?? parts;
    }

    /// <summary>The line of the file that something began in; 0 for what is new.</summary>
    private static int Line(JToken item) => ((IJsonLineInfo)item).LineNumber;
}
