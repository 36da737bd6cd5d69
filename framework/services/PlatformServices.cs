namespace Core.Client.Services;

/// <summary>
/// What lies outside the game. The program plugs its services in before the first context loads; asking for a missing
/// one fails, as a service that cannot be reached does.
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

    /// <summary>Most computers have none.</summary>
    public static IVibrator? Vibrator { get; set; }

    private static InvalidOperationException Missing(string service) => new($"there is no service for {service}");
}
