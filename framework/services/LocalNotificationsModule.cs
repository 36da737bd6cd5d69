using Core.Client.Context;
using Core.Client.Services;
using Engine;

namespace Core.Client.Notifications;

/// <summary>Schedules reminders when the player leaves the game and cancels them when he returns. None is shown at night.</summary>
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
            // Cancel the reminders of the last run now: at the start there is no event for the player's return.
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

    /// <summary>Schedules all reminders, by calls of <see cref="ScheduleNotification"/>.</summary>
    public abstract void Schedule();

    public void ProcessSchedule()
    {
        if (_isLoaded)
            Schedule();
    }

    public void ClearAll() => PlatformServices.Notifications.CancelAll();

    /// <summary>For testing: every reminder is shown a minute after the player has left.</summary>
    public void EnableDebug() => _isDebug = true;

    /// <summary>Schedules one reminder.</summary>
    /// <param name="time">When it is shown, in the player's local time.</param>
    public void ScheduleNotification(string title, string text, DateTime time)
    {
        time = RescheduleToMorning(time);
        if (_isDebug)
        {
            TimeSpan after = time - Clock.Now;
            Log.Info($"notification [{title}] [{text}] [{time}]"
                + $" after = {after.TotalHours:0.00} hours or {(int)after.TotalMinutes} minutes");
            time = Clock.Now.AddSeconds(61);
        }
        PlatformServices.Notifications.Send(new Notification(title, text, "icon_small", "icon_large", time), DefaultChannel);
    }

    /// <summary>Asks the player to allow notifications, once for each installation.</summary>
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

    /// <summary>Moves a time in the night to the following morning.</summary>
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
