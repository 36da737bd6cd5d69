using System.Collections;
using System.Reflection;
using Engine;

namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads one record from each row. The first row contains the names of the fields, the first cell of each other row the record's
/// name.
/// </summary>
public sealed class MultipleConfigParser : TabParser
{
    protected override string HandleTable(List<List<string>> table, string typeName, string? previousConfig)
    {
        var records = new OrderedDictionary<string, object>();
        foreach ((string key, object record) in ReadRows(table, RequireType(typeName)))
            records[key] = record;
        return Write(records);
    }

    /// <summary>Reads the records of a table. Rows without a name, or with a # in it, are notes.</summary>
    internal static IEnumerable<(string Key, object Record)> ReadRows(List<List<string>> table, Type type)
    {
        Dictionary<string, List<int>> header = GetHeaderMarkup(table);
        for (int i = 1; i < table.Count; i++)
        {
            List<string> row = table[i];
            if (row.Count == 0 || row[0].Length == 0 || row[0].Contains('#'))
                continue;
            object record = Activator.CreateInstance(type)!;
            Parse(record, row, header, i);
            NoteUnread(row, table[0], type);
            yield return (row[0], record);
        }
    }

    /// <summary>Finds the columns that belong to each field name of the header.</summary>
    public static Dictionary<string, List<int>> GetHeaderMarkup(List<List<string>> table)
    {
        var header = new Dictionary<string, List<int>>();
        for (int i = 0; table.Count > 0 && i < table[0].Count; i++)
        {
            string name = table[0][i];
            if (name.Length == 0)
                continue;
            if (!header.TryGetValue(name, out List<int>? columns))
                header.Add(name, columns = []);
            columns.Add(i);
        }
        return header;
    }

    /// <summary>
    /// Fills a record from a row. A list gets the cells of all its columns, any other field that of its first column. Lists of
    /// records are left out.
    /// </summary>
    public static void Parse(object target, List<string> row, Dictionary<string, List<int>> header, int rowIndex)
    {
        foreach ((string key, FieldInfo field) in RecordFields.Of(target.GetType()))
        {
            if (!header.TryGetValue(key, out List<int>? columns) || columns[0] >= row.Count)
                continue;
            if (!RecordFields.IsGenericList(field.FieldType))
            {
                SheetCursor.At(rowIndex, columns[0]);
                ConfigParser.AutoParsePropertyOf(target, field, row[columns[0]]);
                continue;
            }
            if (field.GetValue(target) is not IList list)
                field.SetValue(target, list = (IList)Activator.CreateInstance(field.FieldType)!);
            Type element = field.FieldType.GetGenericArguments()[0];
            if (!RecordFields.IsRecord(element))
                Fill(list, element, row, columns, rowIndex, key);
        }
    }

    /// <summary>The first column contains the records' names, whatever its header says.</summary>
    private static void NoteUnread(List<string> row, List<string> header, Type type)
    {
        for (int column = 1; column < row.Count && column < header.Count; column++)
        {
            if (row[column].Length > 0 && header[column].Length > 0 && !RecordFields.Of(type).ContainsKey(header[column]))
                SheetCursor.Unread(header[column], 0, column);
        }
    }

    private static void Fill(IList list, Type element, List<string> row, List<int> columns, int rowIndex, string key)
    {
        foreach (int column in columns)
        {
            if (column >= row.Count || row[column].Length == 0)
                continue;
            SheetCursor.At(rowIndex, column);
            if (ConfigParser.Convert(row[column], element) is { } value)
                list.Add(value);
            else
                Log.Error($"cant parse value = {row[column]} of {element.Name} [col={column} row={rowIndex} itemKey={key}]");
        }
    }
}
