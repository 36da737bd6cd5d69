using Core.Client.Context;

namespace Game.Client;

/// <summary>The player's name and number.</summary>
public sealed class UserModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
