using Core.Client.Context;

namespace Game.Client;

/// <summary>Signs the player in.</summary>
public sealed class AuthenticationModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
