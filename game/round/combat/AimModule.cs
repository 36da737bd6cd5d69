using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>Finds what weapons without a barrel can hit. There is none of them yet.</summary>
public sealed class AimModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
