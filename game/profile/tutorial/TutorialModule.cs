using Core.Client.Context;

namespace Game.Client.Tutorial;

/// <summary>What the guided tutorial knows of the player.</summary>
public sealed class TutorialModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
