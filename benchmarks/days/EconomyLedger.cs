/*
 * Adds up in a DayRecord what the game's events report, from the constructor's subscriptions until
 * Dispose. Coins, gems and designs come from earning events, coins spent from spending events, and
 * gear from analytics events. HangarVisit reads the sum of coins spent on talents before and after
 * a lesson to check its price, so the record must be current during play.
 */
using Core;
using Core.Util;
using Game.Client;
using Game.Client.Analytics;

namespace Benchmarks.Days;

/// <summary>Counts what a player gains and spends, by source, from the game's own events.</summary>
public sealed class EconomyLedger : IDisposable
{
    private readonly DayRecord _day;
    private readonly EventObserver<AnalyticsEvent.ItemsEarn> _earnings = new();
    private readonly EventObserver<AnalyticsEvent.ItemsSpend> _spendings = new();
    private readonly EventObserver<CoreAnalyticsEvent> _gear = new();

    public EconomyLedger(DayRecord day)
    {
        _day = day;
        _earnings.Subscribe(OnEarn);
        _spendings.Subscribe(OnSpend);
        _gear.Subscribe(OnGear);
    }

    public void Dispose()
    {
        _earnings.Dispose();
        _spendings.Dispose();
        _gear.Dispose();
    }

    /// <summary>
    /// A source that isn't in the table yet counts as 0, so 30 and then 20 from one source give 50.
    /// </summary>
    private static void Add(Dictionary<Source, int> sums, Source source, int amount) =>
        sums[source] = sums.GetValueOrDefault(source) + amount;

    private void OnEarn(AnalyticsEvent.ItemsEarn e)
    {
        if (e.ItemId == InventoryItemId.CurrencyCoins)
            Add(_day.Coins, e.Source, e.Amount);
        else if (e.ItemId == InventoryItemId.CurrencyGems)
            Add(_day.Gems, e.Source, e.Amount);
        else if (e.ItemId.IsDesign())
            Add(_day.Designs, e.Source, e.Amount);
    }

    private void OnSpend(AnalyticsEvent.ItemsSpend e)
    {
        // Only coins are summed here; gems spent leave no trace in the record.
        if (e.ItemId == InventoryItemId.CurrencyCoins)
            Add(_day.CoinsSpent, e.Source, e.Amount);
    }

    /// <summary>Some events are only sent to the analytics, several at a time.</summary>
    private void OnGear(CoreAnalyticsEvent e)
    {
        if (e is AnalyticsEvent.EquipmentGet)
        {
            // The source arrives as text and is matched with the description of each Source
            // member; First throws if none fits. One event counts as one piece of gear.
            var source = (string)e.Parameters[AnalyticsNaming.EventParam.Source];
            Add(_day.Gear, Enum.GetValues<Source>().First(known => known.GetMemberDescription() == source), 1);
        }
    }
}
