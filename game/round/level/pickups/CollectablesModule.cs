using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>Lays pickups onto the road, takes them back and reuses them.</summary>
public sealed class CollectablesModule : IClientContextModule
{
    private const int PoolSizeGems = 160; // a crowd can burst at once, while others still lie on the road
    private const int PoolSize = 64;
    private const int PoolSizeSmall = 8;
    private const float ChanceMin = 0.0001f;

    /// <summary>Seconds between two effects at the kart; for every coin of a row they would hide it.</summary>
    private const float TakenEvery = 1 / 12f;

    private static readonly Vector3 TakenAt = new(0, 2.9f, 0);

    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;

    private IClientContext _context = null!;
    private Pool<CollectableExperienceBehaviour> _poolExperience = null!;
    private Pool<CollectableBonusBehaviour> _poolCollectable = null!;
    private Pool<CollectableItemBehaviour> _poolItems = null!;
    private double _lastTaken;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load()
    {
        await ModelLibrary.Prepare(PickupLook.All.Select(look => look.ModelName));
        foreach (PickupLook look in PickupLook.All)
            _effectModule.Prepare(look.Taken, look.Beam > 0 ? 1 : 4);
        RoundTemplatesRegistry templates = RoundTemplatesRegistry.Instance;
        var root = new SceneObject("pickups");
        _poolExperience = new Pool<CollectableExperienceBehaviour>(templates.Experience, PoolSizeGems, root);
        _poolCollectable = new Pool<CollectableBonusBehaviour>(templates.Collectable, PoolSize, root);
        _poolItems = new Pool<CollectableItemBehaviour>(templates.CollectableItem, PoolSizeSmall, root);
    }

    /// <param name="relativeTarget">The object that the pickup flies out of, if any.</param>
    public CollectableBehaviour Spawn(CollectableType collectableType, Vector3 position, Quaternion rotation, Transform? relativeTarget)
    {
        CollectableBehaviour pickup = collectableType switch
        {
            _ when collectableType.IsExperience() => _poolExperience.Create(position),
            _ when collectableType.IsBonus() => _poolCollectable.Create(position),
            _ when collectableType.IsItem() => _poolItems.Create(position),
            _ => throw new ArgumentOutOfRangeException(nameof(collectableType), collectableType, "no such pickup"),
        };
        pickup.Setup(_context, collectableType, rotation, relativeTarget);
        return pickup;
    }

    /// <summary>Lays a pickup onto a lane of a sector.</summary>
    public CollectableBehaviour SpawnBonus(CollectableType type, SectorBehaviour sector, float time, int line, Transform? relativeTarget)
    {
        (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(line, time, sector, true);
        return Spawn(type, position, rotation, relativeTarget);
    }

    /// <summary>Lays down the best gem for which the random draw is good enough, if any. Each chance is a threshold of its own.</summary>
    public CollectableBehaviour? SpawnExperience(
        Vector3 position, float chanceCommon, float chanceRare, float chanceEpic, Transform? relativeTarget)
    {
        float drawn = Chance.Range(ChanceMin, 1f);
        CollectableType type = chanceEpic >= drawn ? CollectableType.ExperienceEpic
            : chanceRare >= drawn ? CollectableType.ExperienceRare
            : chanceCommon >= drawn ? CollectableType.ExperienceCommon
            : CollectableType.None;
        return type == CollectableType.None ? null : Spawn(type, position, Quaternion.Identity, relativeTarget);
    }

    /// <summary>Shows that a pickup has reached the kart.</summary>
    public void ShowTaken(CollectableType type, KartBehaviour kart)
    {
        if (Time.Now - _lastTaken < TakenEvery)
            return;
        _lastTaken = Time.Now;
        _effectModule.PlayOn(kart.Transform, PickupLook.Of(type).Taken, TakenAt);
    }

    public void Release(CollectableBehaviour pickup)
    {
        switch (pickup)
        {
            case CollectableExperienceBehaviour experience:
                _poolExperience.Release(experience);
                break;
            case CollectableBonusBehaviour bonus:
                _poolCollectable.Release(bonus);
                break;
            case CollectableItemBehaviour item:
                _poolItems.Release(item);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(pickup), pickup.Type, "no such pickup");
        }
    }
}
