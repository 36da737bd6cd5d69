using Core.Client.Analytics;

namespace Game.Client.Analytics;

/// <summary>An event that the service itself defines; it arrives exactly as it is.</summary>
public abstract class FirebaseAnalyticsEvent(string eventName) : Core.Client.Analytics.AnalyticsEvent(eventName, [], Id)
{
    private static readonly int Id = GetEventId<FirebaseAnalyticsEvent>();

    public override AnalyticProvider Provider => AnalyticProvider.Firebase;
}
