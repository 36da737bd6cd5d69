using Core.Client.Context;

namespace Game.Client;

/// <summary>What the player has learned.</summary>
public sealed class TalentsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
