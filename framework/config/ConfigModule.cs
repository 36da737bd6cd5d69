using Core.Client.Context;

namespace Core.Client.Configs;

/// <summary>Holds the config storages.</summary>
public sealed class ConfigModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
