using Core.Client.Context;

namespace Game.Client.Round.Weapon;

/// <summary>Knows everything that can be shot at. Nothing can yet.</summary>
public sealed class TargetModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
