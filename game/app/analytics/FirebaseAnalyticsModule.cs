using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Passes standard events on unchanged.</summary>
public sealed class FirebaseAnalyticsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
