using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Finds what weapons without a barrel can hit. Which of several it is, is left to chance.</summary>
public sealed class AimModule : IClientContextModule
{
    private const float ScanRadius = 10;
    private const int BufferSize = 32;

    private readonly Collider[] _colliders = new Collider[BufferSize];
    private readonly Hit[] _hits = new Hit[BufferSize];

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;

    /// <summary>An enemy around the place of the road so many metres ahead.</summary>
    public Transform? GetTarget(float offset)
    {
        Vector3 center = _levelModule.GetNextPositionOffset(offset, true);
        int count = Physics.OverlapSphere(center, ScanRadius, LayersConfig.DamageableLayerMask, _colliders);
        Transform? target = count > 0 ? _colliders[Chance.Range(0, count)].Transform : null;
        Array.Clear(_colliders, 0, count);
        return target;
    }

    /// <summary>An enemy within a band ahead of the kart; without one, a place in it.</summary>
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

    /// <summary>Searches further and further ahead until the results are full. Clear them first: what is in them counts as found.</summary>
    /// <returns>How many were found.</returns>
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
