/*
 * Reminders are collected in a list, and each change writes the whole list to a file as JSON.
 * Permission is answered separately: a request sets it to pending, and a flow running on its own
 * decides it after the configured delay.
 */
using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>Keeps the scheduled reminders in a file.</summary>
public sealed class NotificationList(ServiceConditions conditions) : INotificationPlatform
{
    private readonly List<Notification> _scheduled = [];

    public NotificationPermission Permission { get; private set; }

    public IReadOnlyList<Notification> Scheduled => _scheduled;

    private static string FilePath => DataFolder.File("notifications.json");

    public void RequestPermission()
    {
        conditions.ThrowIfFailing();
        // Must come before Answer, which could otherwise have its result overwritten if it
        // finishes at once.
        Permission = NotificationPermission.Pending;
        Answer().Forget();
    }

    public void RegisterChannel(NotificationChannel channel) => conditions.ThrowIfFailing();

    public void Send(Notification notification, string channelId)
    {
        conditions.ThrowIfFailing();
        _scheduled.Add(notification);
        Save();
    }

    public void CancelAll()
    {
        _scheduled.Clear();
        Save();
    }

    private async Task Answer()
    {
        await Wait.RealSeconds(conditions.Delay);
        // Only refusal matters here, because a failing service has already thrown in
        // RequestPermission.
        Permission = conditions.Refuses ? NotificationPermission.Denied : NotificationPermission.Allowed;
    }

    private void Save() => Files.Write(FilePath, JsonConvert.SerializeObject(_scheduled, Formatting.Indented));
}
