using Core.Client.Context;

namespace Game.Client;

/// <summary>The levels and how far the player has come.</summary>
public sealed class CampaignModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
