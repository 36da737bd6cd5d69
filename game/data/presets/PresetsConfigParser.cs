using System.Collections;
using System.Reflection;
using Core.Client.Configs.Sheets;

namespace Game.Client.Presets;

/// <summary>Reads the four lists of presets from one sheet.</summary>
public sealed class PresetsConfigParser : MarkedRowsParser
{
    private PresetsConfig _presets = new();

    protected override bool HasLists => true;

    public string TableToString(List<List<string>> table, string configType)
    {
        _presets = new PresetsConfig();
        ReadBlocks(table);
        return Write(_presets);
    }

    protected override string HandleTable(List<List<string>> table, string typeName, string? previousConfig) =>
        TableToString(table, typeName);

    /// <summary>Finds the list that a record belongs to. Records of unknown lists are ignored.</summary>
    protected override Action<object> FindPlace(string name)
    {
        FieldInfo? list = RecordFields.Of(typeof(PresetsConfig)).GetValueOrDefault(name);
        return record => (list?.GetValue(_presets) as IList)?.Add(record);
    }
}
