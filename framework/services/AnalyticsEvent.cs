namespace Core.Client.Analytics;

/// <summary>Something worth counting, on its way to the analytics services.</summary>
public class AnalyticsEvent : Event
{
    public AnalyticsEvent(string eventName, Dictionary<string, object> parameters)
    {
        EventName = eventName;
        Parameters = parameters;
    }

    /// <summary>Reaches the observers of the class with this id, so that one observer gets a whole family.</summary>
    public AnalyticsEvent(string eventName, Dictionary<string, object> parameters, int universalHash) : base(universalHash)
    {
        EventName = eventName;
        Parameters = parameters;
    }

    public string EventName { get; }

    /// <summary>Whole numbers, fractions, or anything else, which is sent as its text.</summary>
    public Dictionary<string, object> Parameters { get; }

    public virtual AnalyticProvider Provider => AnalyticProvider.All;
}
