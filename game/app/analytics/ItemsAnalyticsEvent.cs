using Core.Util;

namespace Game.Client.Analytics;

/// <summary>A change of what the player owns. Many of them are summed up before they are sent.</summary>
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
