using Core.Client.Context;

namespace Core.Client.Analytics;

/// <summary>Hands analytics events to their services.</summary>
public sealed class AnalyticsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
