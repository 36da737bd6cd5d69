using Core.Client.Configs.Sheets;

namespace Game.Client.Ability;

/// <summary>Reads the levels of all abilities from one sheet: the rows of an ability are its levels, in their order.</summary>
public sealed class AbilityConfigParser : MarkedRowsParser
{
    private AbilitiesConfig _abilities = new();

    public string TableToString(List<List<string>> table, string configType)
    {
        _abilities = new AbilitiesConfig();
        ReadBlocks(table);
        return Write(_abilities);
    }

    protected override string HandleTable(List<List<string>> table, string typeName, string? previousConfig) =>
        TableToString(table, typeName);

    protected override Action<object>? FindPlace(string name) =>
        EnumTypeConverter.ToEnum(typeof(AbilityId), name) is AbilityId id and not AbilityId.Undefined
            ? level => _abilities.AddConfig(id, level)
            : null;
}
