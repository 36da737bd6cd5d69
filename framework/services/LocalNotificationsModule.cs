using Core.Client.Context;
using Core.Client.Services;
using Engine;

namespace Core.Client.Notifications;

/// <summary>
/// Reminders that exist only while the player is away: scheduled when he leaves, cancelled when he comes back, and
/// never shown at night.
/// </summary>
public abstract class LocalNotificationsModule : IClientContextModule
{
    private const string DefaultChannel = "default_channel";
    private const string PermissionAskedKey = "notification_permission_asked";
    private const int FirstHour = 10;
    private const int LastHour = 21;
    private const int ImportanceHigh = 4;

    private static readonly TimeSpan Morning = new(9, 1, 0);

    private readonly EventObserver<ApplicationFocusEvent> _focusObserver = new();
    private bool _isLoaded;
    private bool _isDebug;

    protected IClientContext Context { get; private set; } = null!;

    private static bool IsRequestPermissionAsked => Preferences.GetInt(PermissionAskedKey) == 1;

    public virtual void Setup(IClientContext context)
    {
        Context = context;
        _focusObserver.Subscribe(OnFocus);
        context.AddDisposable(_focusObserver);
    }

    public virtual Task Load()
    {
        try
        {
            PlatformServices.Notifications.RegisterChannel(
                new NotificationChannel(DefaultChannel, "Default Channel", "Generic notifications", ImportanceHigh));
            // Those of the last run: the program starts with the focus, so nobody tells that it has come.
            ClearAll();
            _isLoaded = true;
        }
        catch (Exception error)
        {
            Log.Error($"local notifications :: there will be none: {error.Message}");
        }
        return Task.CompletedTask;
    }

    public Task Unload() => Task.CompletedTask;

    /// <summary>Schedules all reminders through <see cref="ScheduleNotification"/>.</summary>
    public abstract void Schedule();

    public void ProcessSchedule()
    {
        if (_isLoaded)
            Schedule();
    }

    public void ClearAll() => PlatformServices.Notifications.CancelAll();

    /// <summary>Every reminder comes a minute after the player leaves.</summary>
    public void EnableDebug() => _isDebug = true;

    /// <param name="time">The player's local time.</param>
    public void ScheduleNotification(string title, string text, DateTime time)
    {
        time = RescheduleToMorning(time);
        if (_isDebug)
        {
            TimeSpan after = time - Clock.Now;
            Log.Info($"notification [{title}] [{text}] [{time}] after = {after.TotalHours:0.00} hours or {(int)after.TotalMinutes} minutes");
            time = Clock.Now.AddSeconds(61);
        }
        PlatformServices.Notifications.Send(new Notification(title, text, "icon_small", "icon_large", time), DefaultChannel);
    }

    /// <summary>Asks the player once per installation, whatever he answers.</summary>
    public async Task RequestPermission()
    {
        if (IsRequestPermissionAsked)
            return;
        INotificationPlatform platform = PlatformServices.Notifications;
        platform.RequestPermission();
        while (platform.Permission == NotificationPermission.Pending)
            await Wait.RealSeconds(0.1f);
        Log.Info($"\n RequestAuthorization:\n status: {platform.Permission}");
        Preferences.Set(PermissionAskedKey, 1);
    }

    /// <summary>What would come at night waits for the morning after it.</summary>
    public static DateTime RescheduleToMorning(DateTime time)
    {
        if (time.Hour is >= FirstHour and <= LastHour)
            return time;
        DateTime morning = time.Date + Morning;
        return time.Hour > LastHour || morning <= Clock.Now ? morning.AddDays(1) : morning;
    }

    private void OnFocus(ApplicationFocusEvent e)
    {
        if (e.IsFocus)
            ClearAll();
        else
            ProcessSchedule();
    }
}
