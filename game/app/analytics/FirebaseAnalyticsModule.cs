using Core;
using Core.Client.Analytics;
using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Passes on, as they are, the events that the analytics service itself defines.</summary>
public sealed class FirebaseAnalyticsModule : IClientContextModule
{
    [FromContext] private readonly AnalyticsModule _analyticsModule = null!;

    public void Setup(IClientContext context) => context.AddDisposable(new EventObserver<FirebaseAnalyticsEvent>(OnEvent));

    private void OnEvent(FirebaseAnalyticsEvent e) => _analyticsModule.OnAnalyticEvent(e);
}
