using Core.Client.Services;
using Engine;
using Game.Client;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>
/// Replaces the online services of a phone by files in the player's data folder. A file "services.json" in that folder makes
/// services slow, failing or refusing, for testing: { "cloud": { "delay": 12, "fails": true, "refuses": false } }.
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

    /// <summary>The test settings of a service. They can be changed while the game runs.</summary>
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
            // This file is written by hand, so its author should hear about the mistake.
            throw new InvalidOperationException($"{path} cannot be read. {error.Message}");
        }
    }
}
