using Core.Client.Context;

namespace Game.Client.Round.Level;

/// <summary>Signs for those who build the roads. None stand yet.</summary>
public sealed class SectorDebug : SectorElement
{
    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
    }

    public override Task Enable(bool isLoading) => Task.CompletedTask;

    public override Task Disable() => Task.CompletedTask;

    public override void Simulate(float dt)
    {
    }
}
