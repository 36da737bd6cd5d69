using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>Announces what is coming. Nothing is announced yet.</summary>
public sealed class IncomingModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
