using Core.Client.Context;

namespace Game.Client;

/// <summary>What comes in while the player is away.</summary>
public sealed class PatrolModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
