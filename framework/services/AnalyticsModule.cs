/*
 * Observes analytics events from Setup on and keeps them in a cache until Load has given each
 * adapter its chance to initialize. Load then starts data collection, replays the cache and lets
 * later events pass straight through. The adapters' start, sending and stop run inside a catch
 * that logs the failure, so the loop reaches the next adapter.
 */
using Core.Client.Context;
using Engine;

namespace Core.Client.Analytics;

/// <summary>
/// Sends each analytics event to the services that it is for. Events that come before the services are ready are sent later, in
/// order. A failing service affects neither the game nor the others.
/// </summary>
public sealed class AnalyticsModule(IEnumerable<IAnalyticsAdapter> adapters, bool isSandbox) : IClientContextModule
{
    /// <summary>Seconds to wait for a service at the start of the game.</summary>
    private const float StartLimit = 3;

    private readonly List<IAnalyticsAdapter> _analyticsAdapters = [.. adapters];
    private readonly List<AnalyticsEvent> _analyticEventsCache = [];
    private IClientContext _context = null!;
    private bool _isStoreEventsInCache = true;

    public bool IsSendingEventsAllowed { get; private set; }

    public bool IsLogEnabled { get; private set; }

    public void Setup(IClientContext context)
    {
        _context = context;
        // Only events with the id of AnalyticsEvent itself arrive here. A subclass gets an id of
        // its own unless it passes this one as universalHash.
        context.AddDisposable(new EventObserver<AnalyticsEvent>(OnAnalyticEvent));
        context.AddDisposable(new EventObserver<ApplicationDestroyEvent>(OnApplicationDestroyEvent));
    }

    public async Task Load()
    {
        foreach (IAnalyticsAdapter adapter in _analyticsAdapters)
        {
            try
            {
                // The adapters are awaited in turn, so two silent ones delay loading by about 6
                // seconds. A late or failed adapter stays in the list and still receives events.
                if (!await adapter.Initialize(_context, isSandbox).Within(StartLimit))
                    Log.Error($"analytics :: {adapter.Provider} does not answer");
            }
            catch (Exception error)
            {
                LogFailure(adapter, error);
            }
        }
        StartDataCollection();
    }

    public void OnAnalyticEvent(AnalyticsEvent e)
    {
        if (_isStoreEventsInCache)
        {
            _analyticEventsCache.Add(e);
            return;
        }
        foreach (IAnalyticsAdapter adapter in _analyticsAdapters)
        {
            // All is 0 and contains no flag, so it needs its own test. An event for Firebase and
            // Adjust has the value 3, which includes 1 and 2 but not 4, so Services is skipped.
            if (e.Provider == AnalyticProvider.All || e.Provider.HasFlag(adapter.Provider))
                Try(adapter, adapter => adapter.SendEvent(e));
        }
    }

    public void EnableSendingEvents(bool value)
    {
        IsSendingEventsAllowed = value;
        _analyticsAdapters.ForEach(adapter => adapter.EnableSendingEvents(value));
    }

    public void EnableLogEvents(bool value)
    {
        IsLogEnabled = value;
        _analyticsAdapters.ForEach(adapter => adapter.EnableLogEvents(value));
    }

    private static void Try(IAnalyticsAdapter adapter, Action<IAnalyticsAdapter> call)
    {
        try
        {
            call(adapter);
        }
        catch (Exception error)
        {
            LogFailure(adapter, error);
        }
    }

    private static void LogFailure(IAnalyticsAdapter adapter, Exception error) =>
        Log.Error($"analytics :: {adapter.Provider} failed: {error}");

    private void StartDataCollection()
    {
        foreach (IAnalyticsAdapter adapter in _analyticsAdapters)
            Try(adapter, adapter => adapter.StartDataCollection());
        // Must be cleared before the replay; otherwise OnAnalyticEvent would add each event to the
        // list being walked, which makes ForEach throw.
        _isStoreEventsInCache = false;
        _analyticEventsCache.ForEach(OnAnalyticEvent);
        _analyticEventsCache.Clear();
    }

    private void OnApplicationDestroyEvent(ApplicationDestroyEvent e)
    {
        foreach (IAnalyticsAdapter adapter in _analyticsAdapters)
            Try(adapter, adapter => adapter.Stop());
    }
}
