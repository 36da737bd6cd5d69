using Core.Client.Context;

namespace Game.Client.Notifications;

/// <summary>Leaves reminders behind when the player leaves.</summary>
public sealed class NotificationModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
