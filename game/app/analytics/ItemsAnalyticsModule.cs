using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Sums up what is earned and spent.</summary>
public sealed class ItemsAnalyticsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
