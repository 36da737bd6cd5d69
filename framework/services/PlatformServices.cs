namespace Core.Client.Services;

/// <summary>
/// The external services that the game uses. The program sets them before the game starts. Using a missing one fails as if it
/// couldn't be reached.
/// </summary>
public static class PlatformServices
{
    public static ICloudSave CloudSave
    {
        get => field ?? throw Missing("cloud save");
        set;
    }

    public static IOnlineServices OnlineServices
    {
        get => field ?? throw Missing("online services");
        set;
    }

    public static IFeedbackReports FeedbackReports
    {
        get => field ?? throw Missing("feedback reports");
        set;
    }

    public static IAnalyticsService Firebase
    {
        get => field ?? throw Missing("firebase analytics");
        set;
    }

    public static IAnalyticsService ServicesAnalytics
    {
        get => field ?? throw Missing("the analytics of the online services");
        set;
    }

    public static INotificationPlatform Notifications
    {
        get => field ?? throw Missing("notifications");
        set;
    }

    /// <summary>Null on devices that can't vibrate.</summary>
    public static IVibrator? Vibrator { get; set; }

    private static InvalidOperationException Missing(string service) => new($"there is no service for {service}");
}
