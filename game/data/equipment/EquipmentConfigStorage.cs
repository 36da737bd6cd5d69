using Core.Client.Configs;
using Engine;

namespace Game.Client.Items;

/// <summary>The kinds of equipment.</summary>
public class EquipmentConfigStorage : DictionaryConfigStorage<string, EquipmentConfig>
{
    private const int MaxDraws = 101;

    private readonly List<string> _keys = [];

    /// <summary>A random kind that exists at this grade.</summary>
    public EquipmentConfig? GetRandomMaxGrade(int maxGrade) => GetRandom(config => config.MinGrade <= maxGrade);

    /// <summary>A random kind that exists only from this grade on.</summary>
    public EquipmentConfig? GetRandomMinGrade(int minGrade) => GetRandom(config => config.MinGrade >= minGrade);

    protected override void OnConfigsInitialized(CollectionModel<string, EquipmentConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        _keys.Clear();
        _keys.AddRange(collection.Data.Keys);
    }

    /// <summary>Draws random kinds until one is suitable; after many attempts any is taken.</summary>
    private EquipmentConfig? GetRandom(Func<EquipmentConfig, bool> isSuitable)
    {
        EquipmentConfig? config = null;
        for (int draw = 0; draw < MaxDraws && _keys.Count > 0; draw++)
        {
            config = GetConfig(Chance.Pick(_keys));
            if (config != null && isSuitable(config))
                break;
        }
        return config;
    }
}
