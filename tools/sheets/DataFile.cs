using System.Text.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tools.Sheets;

/// <summary>Changes the text of a data file only where its sheet has changed. Everything else keeps its place and its look.</summary>
public static class DataFile
{
    /// <param name="before">The file's records, as they are compared with those of a sheet.</param>
    /// <param name="after">The sheet's records.</param>
    public static string Change(string text, JToken before, JToken after)
    {
        using JsonDocument file = JsonDocument.Parse(text, new JsonDocumentOptions { AllowTrailingCommas = true });
        JsonElement data = file.RootElement.GetProperty("data");
        return text.Replace(data.GetRawText(), Change(data, before, after));
    }

    /// <summary>Whether two sets of records are equal, also in their order, in which the game shows some of them.</summary>
    public static bool IsSame(JToken? before, JToken? after) => before?.ToString() == after?.ToString();

    private static string Change(JsonElement item, JToken? before, JToken? after)
    {
        string text = item.GetRawText();
        if (IsSame(before, after))
            return text;
        return (item.ValueKind, before, after) switch
        {
            (JsonValueKind.Object, JObject old, JObject record) => Join(text, ChangeFields(item, old, record)),
            (JsonValueKind.Array, JArray old, JArray list) => Join(text, ChangeEntries(item, old, list)),
            _ => Write(after!, text),
        };
    }

    private static IEnumerable<string> ChangeFields(JsonElement item, JObject before, JObject after)
    {
        var fields = item.EnumerateObject().ToDictionary(field => field.Name, field => field.Value);
        string[] old = GetNames(before), now = GetNames(after);
        // Fields that the sheet leaves out, because they are empty, stay. The order is the file's until the sheet's has changed.
        List<string> names = [.. fields.Keys.Where(name => now.Contains(name) || !old.Contains(name))];
        if (!old.Intersect(now).SequenceEqual(now.Intersect(old)))
            names = [.. now];
        foreach (var (i, name) in now.Index())
        {
            if (!names.Contains(name) && !IsSame(before[name], after[name]))
                names.Insert(names.FindLastIndex(now[..i].Contains) + 1, name);
        }

        string neighbour = fields.Values.Select(field => field.GetRawText()).FirstOrDefault("");
        foreach (string name in names)
        {
            neighbour = fields.TryGetValue(name, out JsonElement field)
                ? Change(field, before[name], after[name]) : Write(after[name]!, neighbour);
            yield return $"{JsonConvert.ToString(name)}: {neighbour}";
        }
    }

    private static IEnumerable<string> ChangeEntries(JsonElement item, JArray before, JArray after)
    {
        // What is gone from the list takes the changes of what is new in it.
        var changed = new Queue<JToken>(before.Where(old => !after.Any(entry => IsSame(old, entry))));
        foreach (JToken entry in after)
        {
            JToken? old = before.FirstOrDefault(old => IsSame(old, entry)) ?? (changed.Count > 0 ? changed.Dequeue() : null);
            yield return old == null ? Write(entry, item[0].GetRawText()) : Change(item[before.IndexOf(old)], old, entry);
        }
    }

    private static string[] GetNames(JObject record) => [.. record.Properties().Select(field => field.Name)];

    /// <summary>Writes something new, laid out like its neighbour.</summary>
    private static string Write(JToken item, string neighbour) => item switch
    {
        JObject record => Join(neighbour.StartsWith('{') ? neighbour : "{}",
            record.Properties().Select(field => $"{JsonConvert.ToString(field.Name)}: {Write(field.Value, "")}")),
        JArray list => Join(neighbour.StartsWith('[') ? neighbour : "[]", list.Select(entry => Write(entry, ""))),
        JValue { Type: JTokenType.Float } number => $"{number}",
        _ => item.ToString(Formatting.None),
    };

    /// <summary>Joins parts with the same brackets and spaces as in another text.</summary>
    private static string Join(string model, IEnumerable<string> parts)
    {
        string start = model[..^model[1..].TrimStart().Length], end = model[model[..^1].TrimEnd().Length..];
        return start + string.Join(start.Length > 1 ? "," + start[1..] : ", ", parts) + end;
    }
}
