using Core.Client.Context;

namespace Game.Client;

/// <summary>Fetches newer game data.</summary>
public sealed class ConfigCloudModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
