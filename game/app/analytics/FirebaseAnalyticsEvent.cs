using Core.Client.Analytics;

namespace Game.Client.Analytics;

/// <summary>An event defined by the analytics service. It is sent without additional data.</summary>
public abstract class FirebaseAnalyticsEvent(string eventName) : Core.Client.Analytics.AnalyticsEvent(eventName, [], Id)
{
    private static readonly int Id = GetEventId<FirebaseAnalyticsEvent>();

    public override AnalyticProvider Provider => AnalyticProvider.Firebase;
}
