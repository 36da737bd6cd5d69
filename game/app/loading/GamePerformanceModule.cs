using Core.Client.Context;

namespace Game.Client;

/// <summary>Measures loading times.</summary>
public sealed class GamePerformanceModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
