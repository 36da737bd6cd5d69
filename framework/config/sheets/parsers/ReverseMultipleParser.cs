/*
 * Fills one object per value column by walking down the rows and matching the name cell of each
 * with a field. Parse calls itself for nested records, whose field names stand one column further
 * right and whose rows follow the row that names the containing field. The inner call stops at the
 * next field of the container, while the outer loop still passes over the inner rows and ignores
 * them because their first cell is empty. HandleTable collects the objects by the names in the
 * first row.
 */
using System.Collections;
using System.Reflection;

namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads one record from each column, beginning with the third. The first two columns contain the names of the fields, as for a
/// single record.
/// </summary>
public sealed class ReverseMultipleParser : TabParser
{
    private const int FirstValueColumn = 2;

    protected override string HandleTable(List<List<string>> table, string typeName, string? previousConfig)
    {
        Type type = RequireType(typeName);
        var records = new OrderedDictionary<string, object>();
        // The first row decides how many records there are; cells beyond its width are not read.
        for (int column = FirstValueColumn; table.Count > 0 && column < table[0].Count; column++)
        {
            object record = Activator.CreateInstance(type)!;
            Parse(record, table, 0, 0, column, null);
            // If two columns have the same name, the later record replaces the earlier one.
            records[table[0][column]] = record;
        }
        return Write(records);
    }

    /// <summary>Fills a record from the rows with its fields, and stops at the first that belongs to the record containing it.</summary>
    /// <param name="root">The fields of the record that contains this one.</param>
    /// <returns>The number of values found.</returns>
    public static int Parse(
        object target, List<List<string>> table, int columnHeadIndex, int rowStartIndex,
        int columnValueIndex, OrderedDictionary<string, FieldInfo>? root)
    {
        OrderedDictionary<string, FieldInfo> fields = RecordFields.Of(target.GetType());
        int count = 0;
        for (int i = rowStartIndex; i < table.Count; i++)
        {
            List<string> row = table[i];
            if (row.Count == 0)
                continue;
            // With the outer fields "stats" and "name", the rows below "stats" are read as its
            // content until a row begins with "name".
            if (columnHeadIndex > 0 && root != null && row[0].Length > 0 && root.ContainsKey(row[0]))
                break;
            if (SheetItem.Cell(row, columnHeadIndex) is not { } name)
                continue;
            if (!fields.TryGetValue(name, out FieldInfo? field))
            {
                // Not reported: the first row contains the records' names, and the second column can also contain keys.
                if (i > 0 && name.Length > 0 && SheetItem.Cell(row, columnValueIndex) is { Length: > 0 }
                    && row.Take(columnHeadIndex).All(cell => cell.Length == 0))
                {
                    SheetCursor.Unread(name, i, columnHeadIndex);
                }
                continue;
            }

            Type type = field.FieldType;
            string? value = SheetItem.Cell(row, columnValueIndex);
            // This has to precede every conversion, since a nested call moves the cursor to other
            // rows.
            SheetCursor.At(i, columnValueIndex);
            if (RecordFields.IsGenericDictionary(type))
            {
                // Each row that repeats the field's name adds one entry, with its key in the cell
                // directly left of the value.
                AddEntry((IDictionary)GetOrMake(target, field), SheetItem.Cell(row, columnValueIndex - 1), value);
            }
            else if (RecordFields.IsGenericList(type))
            {
                var list = (IList)GetOrMake(target, field);
                Type element = type.GetGenericArguments()[0];
                if (!RecordFields.IsRecord(element))
                {
                    if (value != null && ConfigParser.Convert(value, element) is { } item)
                        list.Add(item);
                    continue;
                }
                object record = Activator.CreateInstance(element)!;
                // The element's rows begin below this one. It is only added if it got a value, so
                // a column that leaves these rows blank gets no empty element.
                if (Parse(record, table, columnHeadIndex + 1, i + 1, columnValueIndex, fields) > 0)
                    list.Add(record);
            }
            else if (columnHeadIndex == 0 && type.IsClass && type != typeof(string))
            {
                object nested = Activator.CreateInstance(type)!;
                Parse(nested, table, 1, i + 1, columnValueIndex, fields);
                field.SetValue(target, nested);
                count++;
            }
            else if (value != null)
            {
                // A row too short for this column never gets here, so the field keeps the default
                // from its class.
                ConfigParser.AutoParsePropertyOf(target, field, value);
                count += value.Length > 0 ? 1 : 0;
            }
        }
        return count;
    }

    /// <summary>
    /// Keeps a collection that the constructor or an earlier row has made, so that repeated rows
    /// add to it.
    /// </summary>
    private static object GetOrMake(object target, FieldInfo field)
    {
        object? held = field.GetValue(target);
        if (held == null)
            field.SetValue(target, held = Activator.CreateInstance(field.FieldType)!);
        return held;
    }

    /// <summary>
    /// Entries with a missing value or with records as values are skipped. A key that occurs twice
    /// makes Add throw, which ends the conversion.
    /// </summary>
    private static void AddEntry(IDictionary entries, string? key, string? value)
    {
        Type[] types = entries.GetType().GetGenericArguments();
        if (value == null || RecordFields.IsRecord(types[1]))
            return;
        object? entryKey = ConfigParser.Convert(key, types[0]), entryValue = ConfigParser.Convert(value, types[1]);
        if (entryKey != null && entryValue != null)
            entries.Add(entryKey, entryValue);
    }
}
