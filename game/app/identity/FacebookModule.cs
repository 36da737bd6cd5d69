using Core.Client.Context;

namespace Game.Client;

/// <summary>Tells that the app was opened.</summary>
public sealed class FacebookModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
