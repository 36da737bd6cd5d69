using Core.Client.Context;

namespace Game.Client;

/// <summary>The carnival's days and rewards.</summary>
public sealed class CarnivalModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
