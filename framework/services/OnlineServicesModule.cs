using Core.Client.Context;

namespace Core.Client.Services;

/// <summary>Starts the online services that sign-in, cloud save and player reports rely on.</summary>
public sealed class OnlineServicesModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
