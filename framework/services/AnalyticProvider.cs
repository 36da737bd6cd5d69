namespace Core.Client.Analytics;

/// <summary>The services an event is limited to, or the one an adapter serves.</summary>
[Flags]
public enum AnalyticProvider
{
    /// <summary>No restriction.</summary>
    All = 0,
    Firebase = 1,
    Adjust = 2,
    Services = 4,
}
