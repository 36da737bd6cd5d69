using Core.Client.Services;
using Engine;
using Game.Client;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>
/// Services for a computer that has none: they work on files in the player's data folder. A file "services.json" there
/// makes them slow, failing or refusing: { "cloud": { "delay": 12, "fails": true, "refuses": false } }.
/// </summary>
public static class DesktopServices
{
    private static Dictionary<string, ServiceConditions> _conditions = [];

    public static void PlugIn()
    {
        _conditions = ReadConditions();
        var cloud = new CloudFolder(Conditions("cloud"));
        PlatformServices.CloudSave = cloud;
        PlatformServices.OnlineServices = new LocalOnlineServices(Conditions("online"));
        PlatformServices.FeedbackReports = new FeedbackFolder(Conditions("feedback"));
        PlatformServices.Firebase = new AnalyticsOutbox("firebase", Conditions("firebase"));
        PlatformServices.ServicesAnalytics = new AnalyticsOutbox("services", Conditions("services"));
        PlatformServices.Notifications = new NotificationList(Conditions("notifications"));
        PlatformServices.Vibrator = new VibrationRecorder(Conditions("vibration"));

        GameServices.Authentication = new LocalAuthentication(Conditions("authentication"), cloud);
        GameServices.Ads = new PracticeAdverts(Conditions("ads"));
        GameServices.Attribution = new AttributionOutbox(new AnalyticsOutbox("attribution", Conditions("attribution")));
        GameServices.CrashReporter = new CrashFolder(Conditions("crashes"));
        GameServices.LoadingTelemetry = new LoadingTimes(new AnalyticsOutbox("telemetry", Conditions("telemetry")));
        GameServices.SocialNetwork = new SilentNetwork(Conditions("network"));
        GameServices.System = new DesktopSystem();
    }

    /// <summary>Can be changed while the game runs.</summary>
    public static ServiceConditions Conditions(string service)
    {
        if (!_conditions.TryGetValue(service, out ServiceConditions? conditions))
            _conditions.Add(service, conditions = new ServiceConditions());
        return conditions;
    }

    private static Dictionary<string, ServiceConditions> ReadConditions()
    {
        string path = DataFolder.File("services.json");
        string? text = Files.Read(path);
        try
        {
            return text == null ? [] : JsonConvert.DeserializeObject<Dictionary<string, ServiceConditions>>(text) ?? [];
        }
        catch (JsonException error)
        {
            // Somebody has written it by hand and wants to know.
            throw new InvalidOperationException($"{path} cannot be read. {error.Message}");
        }
    }
}
