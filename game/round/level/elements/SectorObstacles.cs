using Core.Client.Context;

namespace Game.Client.Round.Level;

/// <summary>What stands on the road of a sector. Nothing does yet.</summary>
public sealed class SectorObstacles : SectorElement
{
    private SectorBehaviour _behaviour = null!;

    public override void Setup(IClientContext context, SectorBehaviour behaviour) => _behaviour = behaviour;

    public override Task Enable(bool isLoading) => Task.CompletedTask;

    public override Task Disable() => Task.CompletedTask;

    public override void Simulate(float dt)
    {
    }

    public void Spawn()
    {
    }

    public void Despawn()
    {
    }

    public bool IsLineFree(int line, float time, SectorBehaviour next) => true;

    public List<int> GetFreeLines(float time, SectorBehaviour next) => [.. Enumerable.Range(0, _behaviour.Lines)];
}
