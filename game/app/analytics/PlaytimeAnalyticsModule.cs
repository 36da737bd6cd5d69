using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Counts the time played.</summary>
public sealed class PlaytimeAnalyticsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
