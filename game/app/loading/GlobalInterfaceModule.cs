using Core.Client.Context;

namespace Game.Client;

/// <summary>Keeps the full-screen flash at hand.</summary>
public sealed class GlobalInterfaceModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
