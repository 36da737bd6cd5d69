using Core.Client.Context;

namespace Game.Client;

/// <summary>The player among rivals.</summary>
public sealed class LeagueModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
