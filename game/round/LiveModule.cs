using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>Whether the ride is under way, and the hero alive.</summary>
public sealed class LiveModule : IClientContextModule
{
    public bool IsAlive { get; private set; }

    public bool IsStarted { get; private set; }

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
