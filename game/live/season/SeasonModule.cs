using Core.Client.Context;

namespace Game.Client.Season;

/// <summary>The season pass.</summary>
public sealed class SeasonModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
