using Core.Util;

namespace Game.Client.Analytics;

/// <summary>The player has gained or spent something. Several such events are combined into one before they are sent.</summary>
public abstract class ItemsAnalyticsEvent : Core.Client.Analytics.AnalyticsEvent
{
    public readonly InventoryItemId ItemId;
    public readonly int Amount;
    public readonly Source Source;

    protected ItemsAnalyticsEvent(string eventName, InventoryItemId itemId, int amount, Source source) : base(eventName, [])
    {
        ItemId = itemId;
        Amount = amount;
        Source = source;
        Parameters[AnalyticsNaming.EventParam.ItemId] = itemId.GetMemberDescription();
        Parameters[AnalyticsNaming.EventParam.ItemAmount] = amount;
        Parameters[AnalyticsNaming.EventParam.Source] = source.GetMemberDescription();
    }
}
