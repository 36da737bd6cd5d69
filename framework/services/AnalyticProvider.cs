namespace Core.Client.Analytics;

/// <summary>The analytics services. An event can be limited to some of them.</summary>
[Flags]
public enum AnalyticProvider
{
    /// <summary>The event is sent to all services.</summary>
    All = 0,
    Firebase = 1,
    Adjust = 2,
    Services = 4,
}
