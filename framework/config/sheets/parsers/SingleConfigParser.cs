namespace Core.Client.Configs.Sheets;

/// <summary>
/// One record. The first column names a field, the second one a field within it or the key of an entry, the third holds the
/// value. Rows that name nothing are notes.
/// </summary>
public sealed class SingleConfigParser() : TabParser("single parser")
{
    protected override string HandleTable(List<List<string>> table, string typeName, string? previousConfig)
    {
        object record = Activator.CreateInstance(RequireType(typeName))!;
        ReverseMultipleParser.Parse(record, table, 0, 0, 2, null);
        return Write(record);
    }
}
