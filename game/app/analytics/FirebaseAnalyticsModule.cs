using Core;
using Core.Client.Analytics;
using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Passes on, as they are, the events that the analytics service itself defines.</summary>
public sealed class FirebaseAnalyticsModule : IClientContextModule
{
    private AnalyticsModule _analyticsModule = null!;

    public void Setup(IClientContext context)
    {
        _analyticsModule = context.Get<AnalyticsModule>()!;
        context.AddDisposable(new EventObserver<FirebaseAnalyticsEvent>(OnEvent));
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    private void OnEvent(FirebaseAnalyticsEvent e) => _analyticsModule.OnAnalyticEvent(e);
}
