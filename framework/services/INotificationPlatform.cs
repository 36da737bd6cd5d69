namespace Core.Client.Services;

/// <summary>The notifications of the operating system, shown while the game isn't running.</summary>
public interface INotificationPlatform
{
    NotificationPermission Permission { get; }

    void RequestPermission();

    void RegisterChannel(NotificationChannel channel);

    void Send(Notification notification, string channelId);

    /// <summary>Removes all notifications, scheduled and visible ones.</summary>
    void CancelAll();
}

public enum NotificationPermission
{
    NotRequested,
    Pending,
    Allowed,
    Denied,
}

/// <param name="Importance">0 to 4; with 4 the notification makes a sound and pops up.</param>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance);

/// <param name="FireTime">When it is shown, in the player's local time.</param>
public sealed record Notification(string Title, string Text, string SmallIcon, string LargeIcon, DateTime FireTime);
