using Core.Client.Context;

namespace Game.Client;

/// <summary>Keeps one advert loaded.</summary>
public sealed class AdsSdkModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
