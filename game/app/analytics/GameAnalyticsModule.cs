using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Adds what every event tells about the player.</summary>
public sealed class GameAnalyticsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
