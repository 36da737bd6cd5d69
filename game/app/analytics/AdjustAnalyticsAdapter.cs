/*
 * Passes two kinds of events to the attribution service. Ordinary analytics events arrive through
 * SendEvent and are filtered by the token table, while adverts watched to the end arrive as
 * AdsShowedEvent through an observer. Initialize starts the service, and StartDataCollection
 * begins the listening.
 */
using Core;
using Core.Client.Analytics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Analytics;

/// <summary>Reports events to the attribution service: the few that it has a token for, and every advert watched to its end.</summary>
public sealed class AdjustAnalyticsAdapter(string appToken, IReadOnlyDictionary<string, string> eventTokens, string adsRevenueToken)
    : AnalyticsAdapter
{
    private readonly EventObserver<AdsShowedEvent> _adsObserver = new();

    public override AnalyticProvider Provider => AnalyticProvider.Adjust;

    public override Task Initialize(IClientContext context, bool isSandbox)
    {
        // Hands the observer to the context for disposal, so the subscription ends with the
        // context.
        context.AddDisposable(_adsObserver);
        GameServices.Attribution.Start(appToken, isSandbox);
        return Task.CompletedTask;
    }

    public override void StartDataCollection() => _adsObserver.Subscribe(OnAdsShowed);

    public override void SendEvent(Core.Client.Analytics.AnalyticsEvent e)
    {
        // An event without a token is dropped silently. For the others only the token is sent; the
        // parameters appear in the log alone.
        if (!eventTokens.TryGetValue(e.EventName, out string? token))
            return;
        if (IsLogEnabled)
            Log.Info($"adjust analytics [{e.EventName}] :: params = {ToJsonString(e.Parameters)} h ={GetHashCode()}");
        if (IsSendingEventsAllowed)
            GameServices.Attribution.TrackEvent(token);
    }

    private void OnAdsShowed(AdsShowedEvent e)
    {
        if (IsLogEnabled)
            Log.Info("adjust: ad event");
        if (!IsSendingEventsAllowed)
            return;
        Log.Info("!!! adjust: ads event send");
        GameServices.Attribution.TrackAdRevenue(e.Provider);
        // An empty token leaves out this extra event but not the revenue report above.
        if (adsRevenueToken.Length > 0)
            GameServices.Attribution.TrackEvent(adsRevenueToken);
    }
}
