/*
 * Lays out a config's JSON data as rows of cells, and brings JSON from a sheet or a file into one
 * comparable form. Write picks the layout by parser type: WriteRows puts records in rows,
 * WriteFields puts them in columns, and WriteBlocks groups them by type and lets WriteRows fill
 * each block. These layouts get their text from Cells and Text, which decide what is left blank
 * and how a value is spelt. Normalise takes a path of its own, from JSON to typed records and
 * back.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Core.Client.Configs.Sheets;
using Core.Client.Json;
using Core.Util;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tools.Sheets;

/// <summary>Writes records as the cells of a sheet, in the layout that their parser reads.</summary>
public static class SheetWriter
{
    /// <summary>
    /// Reads and writes records with the same settings, so both sides of a comparison are treated
    /// alike.
    /// </summary>
    private static readonly JsonSerializer Json = JsonSerializer.Create(DefaultJsonSerializerSettings.AutoSettings);

    public static List<List<string>> Write(GoogleSheetsSettings.ConfigDescription config, JObject data)
    {
        if (config.ParserType == ParserType.Localization)
        {
            // Texts have no record type, so they are handled before the type is looked up.
            // Brackets around an id are dropped: "[abc]" is written as "abc".
            return
            [
                ["id", config.TypeNameAttribute],
                .. data.Properties().Select(text => (List<string>)[text.Name.Trim('[', ']'), (string)text.Value!]),
            ];
        }
        Type type = ConfigParser.GetTargetType(config.TypeNameAttribute)!;
        // For MultipleLists the key is the list's name, so a list of three items gives three rows
        // with the same first cell.
        return config.ParserType switch
        {
            ParserType.SingleItem => WriteFields([("", data.ToObject(type, Json)!)]),
            ParserType.ReverseMultiple => WriteFields([.. Records(data, type)]),
            ParserType.MultipleItems => WriteRows([.. Records(data, type)]),
            ParserType.MultipleLists => WriteRows([.. data.Properties()
                .SelectMany(list => list.Value.Select(item => (list.Name, item.ToObject(type, Json)!)))]),
            ParserType.Custom => WriteBlocks(data.ToObject(type, Json)!),
            _ => throw new NotSupportedException($"{config.ParserType}"),
        };
    }

    /// <summary>The records that a text describes, in a form in which those of a sheet and of a file can be compared.</summary>
    public static JToken Normalise(GoogleSheetsSettings.ConfigDescription config, JObject text)
    {
        var data = (JObject)text["data"]!;
        if (config.ParserType == ParserType.Localization)
            return data;
        Type type = ConfigParser.GetTargetType(config.TypeNameAttribute)!;
        JToken same = config.ParserType switch
        {
            ParserType.MultipleItems or ParserType.ReverseMultiple => new JObject(data.Properties()
                .Select(item => new JProperty(item.Name, Again(item.Value, type)))),
            ParserType.MultipleLists => new JObject(data.Properties()
                .Select(list => new JProperty(list.Name, new JArray(list.Value.Select(item => Again(item, type)))))),
            _ => Again(data, type),
        };
        // In a sheet, an empty text or list looks the same as none, so both are left out of the comparison.
        foreach (JProperty empty in same.SelectTokens("$..*").Select(token => token.Parent).OfType<JProperty>().Where(IsEmpty).ToList())
            empty.Remove();
        return same;
    }

    /// <summary>
    /// Zero and false don't count as empty; they remain in the comparison.
    /// </summary>
    private static bool IsEmpty(JProperty property) =>
        property.Value is { Type: JTokenType.Null } or JArray { Count: 0 } or JObject { Count: 0 } or JValue { Value: "" };

    /// <summary>
    /// Reading a value into its type and writing it out again lets the type, not the source text,
    /// decide the form and order of the fields.
    /// </summary>
    private static JToken Again(JToken value, Type type) => JToken.FromObject(value.ToObject(type, Json)!, Json);

    private static IEnumerable<(string, object)> Records(JObject data, Type type) =>
        data.Properties().Select(item => (item.Name, item.Value.ToObject(type, Json)!));

    /// <summary>One row for each record. A list gets as many columns as its longest value needs.</summary>
    private static List<List<string>> WriteRows(List<(string Key, object Record)> records)
    {
        // The first record's type supplies the fields for all, so the list must not be empty and
        // its records must share one type.
        OrderedDictionary<string, FieldInfo> fields = RecordFields.Of(records[0].Record.GetType());
        // Finds a field that repeats the key in every record, such as an id that equals the
        // property name. Its name heads the first column and it gets no column of its own; if
        // there is none, the heading is "name".
        string? keyField = fields
            .FirstOrDefault(field => records.TrueForAll(item => Text(field.Value.GetValue(item.Record)) == item.Key)).Key;
        // Count is the widest need among the records. A field that is blank in all of them gets no
        // column, and lists of records are left out.
        var columns = fields.Where(field => field.Key != keyField && !IsRecordList(field.Value.FieldType))
            .Select(field => (field.Key, Field: field.Value, Count: records.Max(item => Cells(item.Record, field.Value).Count)))
            .Where(column => column.Count > 0).ToList();
        var table = new List<List<string>> { new() { keyField ?? "name" } };
        table[0].AddRange(columns.SelectMany(column => Enumerable.Repeat(column.Key, column.Count)));
        foreach ((string key, object record) in records)
        {
            List<string> row = [key];
            foreach ((_, FieldInfo field, int count) in columns)
            {
                List<string> cells = Cells(record, field);
                // Padding keeps later fields under their headings: with three columns and one
                // value, two blank cells follow.
                row.AddRange(cells.Concat(Enumerable.Repeat("", count - cells.Count)));
            }
            table.Add(row);
        }
        return table;
    }

    /// <summary>One row for each field, one column for each record.</summary>
    private static List<List<string>> WriteFields(List<(string Key, object Record)> records)
    {
        var table = new List<List<string>>();
        Type type = records[0].Record.GetType();
        OrderedDictionary<string, FieldInfo> fields = RecordFields.Of(type);
        string? keyField = fields
            .FirstOrDefault(field => records.TrueForAll(item => Text(field.Value.GetValue(item.Record)) == item.Key)).Key;
        // The second column is left blank here because it is kept for dictionary keys and the
        // names of inner fields.
        if (keyField != null)
            table.Add([keyField, "", .. records.Select(item => item.Key)]);
        foreach ((string name, FieldInfo field) in fields.Where(field => field.Key != keyField))
        {
            // Dictionaries are tested first, as they are classes too and would otherwise be split
            // into their inner fields. An entry x with value 3 in field f gives the row f, x, 3.
            if (field.GetValue(records[0].Record) is IDictionary entries)
            {
                foreach (DictionaryEntry entry in entries)
                    table.Add([name, Text(entry.Key), Text(entry.Value)]);
            }
            else if (field.FieldType.IsClass && field.FieldType != typeof(string) && !RecordFields.IsGenericList(field.FieldType))
            {
                // The field's name stands alone in its row; the rows of its inner fields follow
                // with a blank first cell.
                table.Add([name]);
                foreach ((string part, FieldInfo inner) in RecordFields.Of(field.FieldType))
                    AddRows(table, ["", part], [.. records.Select(item => Cells(field.GetValue(item.Record)!, inner, isWhole: true))]);
            }
            else
            {
                AddRows(table, [name, ""], [.. records.Select(item => Cells(item.Record, field, isWhole: true))]);
            }
        }
        return table;
    }

    /// <summary>
    /// Adds as many rows as the longest value needs, each with the same head. The cells [a, b] and
    /// [c] give the rows a, c and b, blank; if no record has a cell, no row is added.
    /// </summary>
    private static void AddRows(List<List<string>> table, List<string> head, List<List<string>> values)
    {
        for (int i = 0; i < values.Max(cells => cells.Count); i++)
            table.Add([.. head, .. values.Select(cells => cells.ElementAtOrDefault(i) ?? "")]);
    }

    /// <summary>One block for each type of record. The name of its list is repeated before each record.</summary>
    private static List<List<string>> WriteBlocks(object holder)
    {
        var table = new List<List<string>>();
        // Grouping by the record's own type brings records from different lists into one block,
        // where the list's name in each row tells them apart.
        foreach (IGrouping<Type, (string Name, object Record)> block in RecordFields.Of(holder.GetType())
                     .SelectMany(list => ((IList)list.Value.GetValue(holder)!).Cast<object>().Select(record => (list.Key, record)))
                     .GroupBy(item => item.record.GetType()))
        {
            List<List<string>> rows = WriteRows([.. block]);
            if (table.Count > 0)
                table.Add([]);
            // The type's name replaces the key heading that WriteRows made, so the remaining
            // headings still line up with the values behind "$$" and the list's name.
            table.Add(["$", block.Key.GetCustomAttribute<JsonTypeAttribute>()!.TypeName, .. rows[0].Skip(1)]);
            table.AddRange(rows.Skip(1).Select(row => (List<string>)["$$", .. row]));
        }
        return table;
    }

    /// <summary>A field's cells; empty when the field has its default value, unless the whole record is to be shown.</summary>
    private static List<string> Cells(object record, FieldInfo field, bool isWhole = false)
    {
        object? value = field.GetValue(record);
        // List items are written whatever their value, zeros included; an empty list gives no
        // cells.
        if (value is IList list)
            return [.. list.Cast<object>().Select(Text)];
        string text = Text(value);
        if (text.Length == 0)
            return [];
        bool isPlain = text is "0" or "False";
        // Only "0" and "False" can be left blank, and only if a new record holds the same. A 0 in
        // a field that starts as 5 is written, and so is a 5. The record's type needs a
        // parameterless constructor for this.
        bool isDefault = !isWhole && isPlain && text == Text(field.GetValue(Activator.CreateInstance(record.GetType())!));
        return isDefault ? [] : [text];
    }

    private static bool IsRecordList(Type type) => RecordFields.IsGenericList(type) && RecordFields.IsRecord(type.GetGenericArguments()[0]);

    /// <summary>
    /// Enums come before IFormattable, which they also implement, so that their description is
    /// used. The invariant culture writes 1.5 with a point on every machine. Booleans reach the
    /// last case as "True" or "False", the spelling that Cells tests for.
    /// </summary>
    private static string Text(object? value) => value switch
    {
        null => "",
        Enum member => member.GetMemberDescription() is { Length: > 0 } name ? name : member.ToString(),
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString()!,
    };
}
