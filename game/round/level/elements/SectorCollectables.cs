using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>The pickups of a sector. None lie there yet.</summary>
public sealed class SectorCollectables : SectorElement
{
    private readonly List<CollectableBehaviour> _collectableExperiences = [];

    /// <summary>Every gem of this use of the sector, collected or not.</summary>
    public IReadOnlyList<CollectableBehaviour> CollectableExperiences => _collectableExperiences;

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
    }

    public override Task Enable(bool isLoading) => Task.CompletedTask;

    public override Task Disable() => Task.CompletedTask;

    public override void Simulate(float dt)
    {
    }

    public Task Spawn() => Task.CompletedTask;

    public void Despawn()
    {
    }

    /// <param name="chances">Of a common, a rare and an epic gem.</param>
    public void SpawnExperience(Vector3 position, Transform? relativeTarget, float[] chances)
    {
    }
}
