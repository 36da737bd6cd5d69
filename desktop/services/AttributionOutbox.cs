using Core.Client.Services;
using Game.Client;

namespace Desktop.Services;

/// <summary>Writes what an attribution service would receive into the file of analytics events.</summary>
public sealed class AttributionOutbox(IAnalyticsService outbox) : IAttributionService
{
    public void Start(string appToken, bool isSandbox) =>
        outbox.LogEvent("start", [new("environment", isSandbox ? "sandbox" : "production")]);

    public void TrackEvent(string eventToken) => outbox.LogEvent("event", [new("token", eventToken)]);

    public void TrackAdRevenue(string source) => outbox.LogEvent("ad_revenue", [new("source", source)]);
}
