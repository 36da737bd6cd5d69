using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Finds random targets for weapons that don't have to aim, such as rockets and grenades.</summary>
public sealed class AimModule : IClientContextModule
{
    private const float ScanRadius = 10;
    private const int BufferSize = 32;

    private readonly Collider[] _colliders = new Collider[BufferSize];
    private readonly Hit[] _hits = new Hit[BufferSize];

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;

    /// <summary>A random enemy near the point of the road this many metres ahead; null if there is none.</summary>
    public Transform? GetTarget(float offset)
    {
        Vector3 center = _levelModule.GetNextPositionOffset(offset, true);
        int count = Physics.OverlapSphere(center, ScanRadius, LayersConfig.DamageableLayerMask, _colliders);
        Transform? target = count > 0 ? _colliders[Chance.Range(0, count)].Transform : null;
        Array.Clear(_colliders, 0, count);
        return target;
    }

    /// <summary>A random enemy between two distances ahead of the kart; without one, a random place there.</summary>
    public (Transform? Target, Vector3 Position) GetBackwardTarget(float distanceMax, float distanceMin)
    {
        Vector3 kart = _heroModule.KartTransform.Position, road = _heroModule.Kart.Movement.RoadDirection;
        int count = Physics.SphereCast(kart + road * distanceMax, ScanRadius, -road, Math.Abs(distanceMax - distanceMin),
            LayersConfig.DamageableLayerMask, _hits);
        if (count == 0)
            return (null, kart + road * Chance.Range(distanceMin, distanceMax));
        Transform target = _hits[Chance.Range(0, count)].Object.Transform;
        Array.Clear(_hits, 0, count);
        return (target, target.Position);
    }

    /// <summary>
    /// Searches further and further ahead until the array is full. Clear the array before: enemies already in it are skipped.
    /// </summary>
    /// <returns>How many targets were found.</returns>
    public int GetDistanceIterationTargets(float initOffset, float searchOffset, ref Transform?[] results, int maxIterations)
    {
        int count = 0;
        for (int i = 1; i <= maxIterations && count < results.Length; i++)
        {
            Transform? target = GetTarget(initOffset + i * searchOffset);
            if (target != null && Array.IndexOf(results, target) < 0)
                results[count++] = target;
        }
        return count;
    }
}
