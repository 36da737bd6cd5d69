using Core.Client.Context;

namespace Game.Client;

/// <summary>Shows adverts for a reward.</summary>
public sealed class AdsModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
