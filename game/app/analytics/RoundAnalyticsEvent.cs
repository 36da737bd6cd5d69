using Core.Client.Analytics;

namespace Game.Client.Analytics;

/// <summary>Gets the parameters of the running round on its way; without a round it is lost.</summary>
public abstract class RoundAnalyticsEvent(string eventName) : Core.Client.Analytics.AnalyticsEvent(eventName, [], Id)
{
    private static readonly int Id = GetEventId<RoundAnalyticsEvent>();

    public override AnalyticProvider Provider => AnalyticProvider.Firebase | AnalyticProvider.Services;
}
