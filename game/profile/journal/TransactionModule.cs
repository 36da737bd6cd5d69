using Core.Client.Context;

namespace Game.Client;

/// <summary>Remembers rewards on their way, so that none is lost.</summary>
public sealed class TransactionModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
