using Core.Client.Services;
using Engine;

namespace Core.Client.Analytics;

/// <summary>The adapter for the platform's own services, which collect data by themselves: events are only logged.</summary>
public sealed class ServicesAnalyticsAdapter : AnalyticsAdapter
{
    public override AnalyticProvider Provider => AnalyticProvider.Services;

    public override void Stop() => PlatformServices.ServicesAnalytics.StopDataCollection();

    public override void StartDataCollection() => PlatformServices.ServicesAnalytics.StartDataCollection();

    public override void SendEvent(AnalyticsEvent e)
    {
        if (IsLogEnabled)
            Log.Info($"services analytics [{e.EventName}] :: send event  params = {ToJsonString(e.Parameters)} h ={GetHashCode()}");
    }
}
