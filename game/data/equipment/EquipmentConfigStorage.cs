using Core.Client.Configs;
using Engine;

namespace Game.Client.Items;

/// <summary>The kinds of equipment.</summary>
public class EquipmentConfigStorage : DictionaryConfigStorage<string, EquipmentConfig>
{
    private const int MaxDraws = 101;

    private readonly List<string> _keys = [];

    /// <summary>A random kind that exists at this grade already.</summary>
    public EquipmentConfig? GetRandomMaxGrade(int maxGrade) => GetRandom(config => config.MinGrade <= maxGrade);

    /// <summary>A random kind that does not exist below this grade.</summary>
    public EquipmentConfig? GetRandomMinGrade(int minGrade) => GetRandom(config => config.MinGrade >= minGrade);

    protected override void OnConfigsInitialized(CollectionModel<string, EquipmentConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        _keys.Clear();
        _keys.AddRange(collection.Data.Keys);
    }

    /// <summary>After many draws in vain any kind has to do.</summary>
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
