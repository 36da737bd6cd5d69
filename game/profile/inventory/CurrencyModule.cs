using Core.Client.Context;

namespace Game.Client;

/// <summary>Credits rewards, with or without their flight across the screen.</summary>
public sealed class CurrencyModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
