using Engine;
using Game.Client.Ability;

namespace Game.Client.Round.Level;

/// <summary>Counts the gems left behind on the road; a magnet brings them back.</summary>
public sealed class SectorBuffer
{
    private readonly Dictionary<CollectableType, int> _collectables = [];

    public SectorBuffer() => Reset();

    public IReadOnlyDictionary<CollectableType, int> SavedCollectables => _collectables;

    public void Reset()
    {
        foreach (CollectableType type in Enum.GetValues<CollectableType>())
            _collectables[type] = 0;
    }

    public void AddBonus(AbilityBonusMagnetConfig config)
    {
        _collectables[CollectableType.ExperienceCommon] += config.BonusCommon;
        _collectables[CollectableType.ExperienceRare] += config.BonusRare;
        _collectables[CollectableType.ExperienceEpic] += config.BonusEpic;
    }

    /// <summary>Counts what lies in a sector. To be called before the sector takes its pickups back.</summary>
    public void Release(SectorBehaviour? behaviour)
    {
        if (!behaviour.Exists())
            return;
        foreach (CollectableBehaviour gem in behaviour.Collectables.CollectableExperiences)
        {
            if (gem.Object.IsActive)
                _collectables[gem.Type]++;
        }
    }
}
