using Core.Client.Analytics;

namespace Game.Client.Analytics;

/// <summary>An event to which data about the player is added before it is sent.</summary>
public abstract class CoreAnalyticsEvent(string eventName) : Core.Client.Analytics.AnalyticsEvent(eventName, [], Id)
{
    private static readonly int Id = GetEventId<CoreAnalyticsEvent>();

    public override AnalyticProvider Provider => AnalyticProvider.Firebase | AnalyticProvider.Services;
}
