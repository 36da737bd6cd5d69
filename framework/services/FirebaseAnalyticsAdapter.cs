/*
 * Passes analytics events on to Firebase through PlatformServices. Initialize only checks and logs
 * whether the dependencies are there; a bad status throws nothing and doesn't disable the adapter.
 * Logging and sending have separate switches, so an event can be logged without being sent.
 */
using Core.Client.Context;
using Core.Client.Services;
using Engine;

namespace Core.Client.Analytics;

public sealed class FirebaseAnalyticsAdapter : AnalyticsAdapter
{
    public override AnalyticProvider Provider => AnalyticProvider.Firebase;

    public override async Task Initialize(IClientContext context, bool isSandbox)
    {
        string status = await PlatformServices.Firebase.CheckDependencies();
        if (status == IAnalyticsService.Available)
            Log.Info($"analytics :: ok [{PlatformServices.Firebase.AppId}]");
        else
            Log.Error($"analytics :: failed to resolve firebase dependencies: {status}");
    }

    public override void SendEvent(AnalyticsEvent e)
    {
        if (IsLogEnabled)
            Log.Info($"firebase analytics [{e.EventName}] :: params = {ToJsonString(e.Parameters)} h ={GetHashCode()}");
        // Convert widens numbers to the two types that LogEvent takes: int 5 becomes long 5, float
        // 0.5 becomes double 0.5, and true becomes the text "True".
        if (IsSendingEventsAllowed)
            PlatformServices.Firebase.LogEvent(e.EventName, [.. e.Parameters.Select(parameter => Convert(parameter.Key, parameter.Value))]);
    }

    private static KeyValuePair<string, object> Convert(string key, object value) => new(key, value switch
    {
        int number => (long)number,
        long number => number,
        float number => (double)number,
        double number => number,
        _ => value.ToString() ?? "",
    });
}
