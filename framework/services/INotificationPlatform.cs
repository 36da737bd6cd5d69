namespace Core.Client.Services;

/// <summary>The system's own notifications, shown while the game is away.</summary>
public interface INotificationPlatform
{
    NotificationPermission Permission { get; }

    void RequestPermission();

    void RegisterChannel(NotificationChannel channel);

    void Send(Notification notification, string channelId);

    /// <summary>Those that wait and those on show.</summary>
    void CancelAll();
}

public enum NotificationPermission
{
    NotRequested,
    Pending,
    Allowed,
    Denied,
}

/// <param name="Importance">0 to 4; 4 makes a sound and shows itself.</param>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance);

/// <param name="FireTime">The player's local time.</param>
public sealed record Notification(string Title, string Text, string SmallIcon, string LargeIcon, DateTime FireTime);
