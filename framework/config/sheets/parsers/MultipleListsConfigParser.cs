namespace Core.Client.Configs.Sheets;

/// <summary>Reads one record from each row; rows with the same name form a list.</summary>
public sealed class MultipleListsConfigParser : TabParser
{
    protected override string HandleTable(List<List<string>> table, string typeName, string? previousConfig)
    {
        var lists = new OrderedDictionary<string, List<object>>();
        foreach ((string key, object record) in MultipleConfigParser.ReadRows(table, RequireType(typeName)))
        {
            if (!lists.TryGetValue(key, out List<object>? list))
                lists.Add(key, list = []);
            list.Add(record);
        }
        return Write(lists);
    }
}
