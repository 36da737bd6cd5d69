using Core.Client.Configs;

namespace Game.Client;

/// <summary>The talent ladder.</summary>
public class TalentsConfigStorage : DictionaryConfigStorage<string, TalentsConfig>
{
    private readonly List<TalentsConfig> _talents = [];

    /// <summary>All rungs from the bottom up.</summary>
    public IReadOnlyList<TalentsConfig> Talents => _talents;

    protected override void OnConfigsInitialized(CollectionModel<string, TalentsConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        _talents.Clear();
        _talents.AddRange(Data.Values);
    }
}
