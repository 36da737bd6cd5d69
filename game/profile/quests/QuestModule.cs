using Core.Client.Context;

namespace Game.Client;

/// <summary>The lists of tasks.</summary>
public sealed class QuestModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
