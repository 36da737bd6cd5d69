using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Reports crashes.</summary>
public sealed class CrashlyticsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
