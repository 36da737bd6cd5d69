using Core;
using Core.Client.Analytics;
using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Forwards the events that the analytics service defines, without additional data.</summary>
public sealed class FirebaseAnalyticsModule : IClientContextModule
{
    [FromContext] private readonly AnalyticsModule _analyticsModule = null!;

    public void Setup(IClientContext context) => context.AddDisposable(new EventObserver<FirebaseAnalyticsEvent>(OnEvent));

    private void OnEvent(FirebaseAnalyticsEvent e) => _analyticsModule.OnAnalyticEvent(e);
}
