using Core.Client.Context;

namespace Game.Client;

/// <summary>Plays the sounds that the game names.</summary>
public sealed class AudioModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
