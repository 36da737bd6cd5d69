using System.Collections;
using System.Reflection;
using Engine;

namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads a tab that consists of blocks. A row beginning with $ starts a block: it contains the type of the records and the names
/// of their fields. A row beginning with $$ is one record: the list it belongs to, then its values. Other rows are notes.
/// </summary>
public abstract class MarkedRowsParser : TabParser
{
    private const string TypeMark = "$", DataMark = "$$";
    private const int FirstValueColumn = 2;

    /// <summary>Returns what adds a record to the list with this name; null to skip the row.</summary>
    protected abstract Action<object>? FindPlace(string name);

    /// <summary>Whether a list field can be spread over several columns, one element in each.</summary>
    protected virtual bool HasLists => false;

    protected void ReadBlocks(List<List<string>> table)
    {
        Type? type = null;
        List<string> names = [];
        int head = 0;
        for (int i = 0; i < table.Count; i++)
        {
            List<string> row = table[i];
            if (row.Count < FirstValueColumn)
                continue;
            if (row[0] == TypeMark)
            {
                (names, head) = (row, i);
                type = ConfigParser.GetTargetType(row[1]);
                if (type == null)
                    Log.Error($"failed to convert '{row[1]}' to class type");
            }
            else if (row[0] == DataMark && type != null && FindPlace(row[1]) is { } add)
            {
                object record = Activator.CreateInstance(type)!;
                Fill(record, row, names, head, i);
                add(record);
            }
        }
    }

    private void Fill(object record, List<string> row, List<string> names, int headIndex, int rowIndex)
    {
        for (int column = FirstValueColumn; column < row.Count && column < names.Count; column++)
        {
            if (names[column].Length == 0)
                continue;
            if (RecordFields.Find(record.GetType(), names[column]) is not { } field)
            {
                if (row[column].Length > 0)
                    SheetCursor.Unread(names[column], headIndex, column);
                continue;
            }
            SheetCursor.At(rowIndex, column);
            try
            {
                Fill(record, field, row[column]);
            }
            catch (Exception)
            {
                Log.Error($"Error in parsing row {column} column {names[column]}");
                throw;
            }
        }
    }

    private void Fill(object record, FieldInfo field, string text)
    {
        if (HasLists && RecordFields.IsGenericList(field.FieldType))
        {
            if (text.Length == 0)
                return;
            if (field.GetValue(record) is not IList list)
                field.SetValue(record, list = (IList)Activator.CreateInstance(field.FieldType)!);
            list.Add(ConfigParser.Convert(text, field.FieldType.GetGenericArguments()[0]));
            return;
        }
        foreach ((ITypeConverter converter, _) in ConfigParser.TypeParsers)
        {
            if (converter.Convert(text, field.FieldType) is not { } value)
                continue;
            field.SetValue(record, value);
            return;
        }
        SheetCursor.Wrong(text, field.FieldType);
    }
}
