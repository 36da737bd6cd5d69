using Core.Client.Context;

namespace Game.Client.Round.Level;

/// <summary>Lays pickups onto the road. None lie there yet.</summary>
public sealed class CollectablesModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
