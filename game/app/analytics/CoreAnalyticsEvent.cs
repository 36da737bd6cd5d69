using Core.Client.Analytics;

namespace Game.Client.Analytics;

/// <summary>Gets the common parameters on its way: who the player is and what he owns.</summary>
public abstract class CoreAnalyticsEvent(string eventName) : Core.Client.Analytics.AnalyticsEvent(eventName, [], Id)
{
    private static readonly int Id = GetEventId<CoreAnalyticsEvent>();

    public override AnalyticProvider Provider => AnalyticProvider.Firebase | AnalyticProvider.Services;
}
