using Core.Client.Analytics;

namespace Game.Client.Analytics;

/// <summary>An event of a ride, to which data about the ride is added before it is sent. Outside a ride it isn't sent.</summary>
public abstract class RoundAnalyticsEvent(string eventName) : Core.Client.Analytics.AnalyticsEvent(eventName, [], Id)
{
    private static readonly int Id = GetEventId<RoundAnalyticsEvent>();

    public override AnalyticProvider Provider => AnalyticProvider.Firebase | AnalyticProvider.Services;
}
