/*
 * Takes part in the client context as a module whose setup, loading and unloading do nothing.
 */
using Core.Client.Context;

namespace Game.Client.Season;

/// <summary>The rewards of the days.</summary>
public sealed class DailyRewardsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
