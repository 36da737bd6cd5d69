namespace Core.Client.Analytics;

/// <summary>The services that an event is meant for. No flag means all of them.</summary>
[Flags]
public enum AnalyticProvider
{
    All = 0,
    Firebase = 1,
    Adjust = 2,
    Services = 4,
}
