/*
 * Gathers launched ItemsEarn and ItemsSpend events into sums and sends each sum as one event after
 * a quiet period. The observers only add to the two dictionaries and restart the stopwatch; the
 * scheduled update checks the time and commits. Committing launches a virtual currency event for
 * each sum, then sends the combined item event directly through GameAnalyticsModule and
 * AnalyticsModule.
 */
using Core;
using Core.Client.Analytics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Analytics;

/// <summary>Combines many small gains and payments into one event, for example when coins are credited one by one.</summary>
public sealed class ItemsAnalyticsModule : IClientContextModule
{
    /// <summary>
    /// Seconds without a new gain or payment, not seconds since the first. Coins credited at 0, 0.4
    /// and 0.8 seconds are sent together at the first update from 1.8 seconds on.
    /// </summary>
    private const float CommitDelay = 1;

    [FromContext] private readonly GameAnalyticsModule _gameAnalyticsModule = null!;
    [FromContext] private readonly AnalyticsModule _analyticsModule = null!;
    /// <summary>
    /// The source is part of the key, so the same item from two sources gives two events. The order
    /// is that in which the pairs first occurred.
    /// </summary>
    private readonly OrderedDictionary<(InventoryItemId Item, Source Source), int> _earnings = [];
    private readonly OrderedDictionary<(InventoryItemId Item, Source Source), int> _spendings = [];
    private readonly Stopwatch _sinceLast = Stopwatch.StartNew();
    private IClientContext _context = null!;
    private bool _isPending;

    public void Setup(IClientContext context)
    {
        _context = context;
        context.AddDisposable(new EventObserver<AnalyticsEvent.ItemsEarn>(OnEarn));
        context.AddDisposable(new EventObserver<AnalyticsEvent.ItemsSpend>(OnSpend));
    }

    public Task Load()
    {
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        return Task.CompletedTask;
    }

    private void OnEarn(AnalyticsEvent.ItemsEarn e) => Collect(_earnings, e);

    private void OnSpend(AnalyticsEvent.ItemsSpend e) => Collect(_spendings, e);

    private void Collect(OrderedDictionary<(InventoryItemId, Source), int> sums, ItemsAnalyticsEvent e)
    {
        // A missing key counts as 0, so the first amount starts the sum: 5, 5 and 10 become 20.
        sums[(e.ItemId, e.Source)] = sums.GetValueOrDefault((e.ItemId, e.Source)) + e.Amount;
        // Gains and payments share this stopwatch, so either kind postpones the commit of both.
        _sinceLast.Restart();
        _isPending = true;
    }

    private void OnUpdate(float dt)
    {
        if (_isPending && _sinceLast.ElapsedSeconds >= CommitDelay)
            Commit();
    }

    private void Commit()
    {
        _isPending = false;
        _sinceLast.Restart();
        foreach (var ((item, source), sum) in _earnings)
        {
            new AnalyticsEvent.EARN_VIRTUAL_CURRENCY(item, sum).Launch();
            Send(new AnalyticsEvent.ItemsEarn(item, sum, source));
        }
        // Without this, the next commit would report the same amounts again.
        _earnings.Clear();
        foreach (var ((item, source), sum) in _spendings)
        {
            new AnalyticsEvent.SPEND_VIRTUAL_CURRENCY(item, sum, source).Launch();
            Send(new AnalyticsEvent.ItemsSpend(item, sum, source));
        }
        _spendings.Clear();
    }

    /// <summary>Sends an event directly; if it were launched like others, this module would collect it again.</summary>
    private void Send(ItemsAnalyticsEvent e)
    {
        _gameAnalyticsModule.AddCommonParams(e);
        _analyticsModule.OnAnalyticEvent(e);
    }
}
