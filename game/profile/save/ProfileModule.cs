using Core.Client.Context;

namespace Game.Client;

/// <summary>Owns the player's profile and saves it.</summary>
public sealed class ProfileModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
