namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads one record. The first column contains the name of a field, the second the name of a field or key within it, the third
/// the value. Rows without a name are notes.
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
