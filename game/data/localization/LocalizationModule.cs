using Core.Client.Context;

namespace Game.Client;

/// <summary>The texts in the player's language.</summary>
public sealed class LocalizationModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
