using Core.Client.Context;

namespace Game.Client;

/// <summary>What is for sale.</summary>
public sealed class ShopModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
