using Core.Client.Context;

namespace Game.Client;

/// <summary>The carnival's days and rewards.</summary>
public sealed class CarnivalModule : IClientContextModule
{
    /// <summary>There is no carnival yet.</summary>
    public bool IsActive => false;

    public bool HasAnyNotification => false;

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    public string GetTimerString() => "";
}
