using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>What the player brings into the round.</summary>
public sealed class SettingsModule : IClientContextModule
{
    public KartSettings KartSettings { get; } = new();

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
