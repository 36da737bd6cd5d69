namespace Core.Client.Analytics;

/// <summary>Something worth counting. Parameters are whole numbers, fractions, or anything else, sent as its text.</summary>
public class AnalyticsEvent : Event
{
    public AnalyticsEvent(string eventName, Dictionary<string, object>? parameters = null) =>
        (EventName, Parameters) = (eventName, parameters ?? []);

    /// <param name="universalHash">The id of an event family, whose observers get this one too.</param>
    public AnalyticsEvent(string eventName, Dictionary<string, object>? parameters, int universalHash) : base(universalHash) =>
        (EventName, Parameters) = (eventName, parameters ?? []);

    public string EventName { get; }

    public Dictionary<string, object> Parameters { get; }

    public virtual AnalyticProvider Provider => AnalyticProvider.All;
}
