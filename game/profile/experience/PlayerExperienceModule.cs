using Core.Client.Context;

namespace Game.Client;

/// <summary>The account's level.</summary>
public sealed class PlayerExperienceModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
