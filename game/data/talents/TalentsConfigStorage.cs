using Core.Client.Configs;

namespace Game.Client;

/// <summary>All talents.</summary>
public class TalentsConfigStorage : DictionaryConfigStorage<string, TalentsConfig>
{
    private readonly List<TalentsConfig> _talents = [];

    /// <summary>The talents in the order in which they are learned.</summary>
    public IReadOnlyList<TalentsConfig> Talents => _talents;

    protected override void OnConfigsInitialized(CollectionModel<string, TalentsConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        _talents.Clear();
        _talents.AddRange(Data.Values);
    }
}
