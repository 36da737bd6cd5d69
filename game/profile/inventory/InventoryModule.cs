using Core.Client.Context;

namespace Game.Client;

/// <summary>What the player owns.</summary>
public sealed class InventoryModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
