namespace Core.Client.Analytics;

/// <summary>
/// Something that a player has done, reported to the analytics services. Parameters are whole numbers or fractions; anything else
/// is sent as text.
/// </summary>
public class AnalyticsEvent : Event
{
    public AnalyticsEvent(string eventName, Dictionary<string, object>? parameters = null) =>
        (EventName, Parameters) = (eventName, parameters ?? []);

    /// <param name="universalHash">The id of a group of events whose observers should receive this one too.</param>
    public AnalyticsEvent(string eventName, Dictionary<string, object>? parameters, int universalHash) : base(universalHash) =>
        (EventName, Parameters) = (eventName, parameters ?? []);

    public string EventName { get; }

    public Dictionary<string, object> Parameters { get; }

    public virtual AnalyticProvider Provider => AnalyticProvider.All;
}
