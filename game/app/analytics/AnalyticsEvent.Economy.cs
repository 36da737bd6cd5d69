/*
 * Defines the events for equipment, chests and inventory items. Equipment events share a base
 * class that records id, level and grade, so they can be compared by the same parameters. Item
 * events leave their parameters to ItemsAnalyticsEvent and differ only in name, which tells
 * earning from spending.
 */
using Core.Util;

namespace Game.Client.Analytics;

// Events about what the player gets, spends and equips.
public static partial class AnalyticsEvent
{
    /// <summary>An event about a piece of equipment.</summary>
    public abstract class EquipmentEvent : CoreAnalyticsEvent
    {
        /// <summary>
        /// Runs before the body of a derived constructor, so a subclass such as EquipmentGet adds
        /// its own parameters to those already set here.
        /// </summary>
        protected EquipmentEvent(string eventName, EquipmentItem equipmentItem) : base(eventName)
        {
            Parameters[AnalyticsNaming.EventParam.EquipmentId] = equipmentItem.EquipmentId;
            Parameters[AnalyticsNaming.EventParam.EquipmentLevel] = equipmentItem.Level;
            Parameters[AnalyticsNaming.EventParam.EquipmentGrade] = equipmentItem.Grade;
        }
    }

    /// <summary>
    /// Adds where the item came from, which the other equipment events don't record.
    /// </summary>
    public sealed class EquipmentGet : EquipmentEvent
    {
        public EquipmentGet(EquipmentItem equipmentItem, Source source) : base(AnalyticsNaming.EventName.EquipmentGet, equipmentItem)
        {
            Parameters[AnalyticsNaming.EventParam.Source] = source.GetMemberDescription();
        }
    }

    public sealed class EquipmentMerge(EquipmentItem equipmentItem)
        : EquipmentEvent(AnalyticsNaming.EventName.EquipmentMerge, equipmentItem);

    public sealed class EquipmentUse(EquipmentItem equipmentItem) : EquipmentEvent(AnalyticsNaming.EventName.EquipmentUse, equipmentItem);

    public sealed class EquipmentLevelUp(EquipmentItem equipmentItem)
        : EquipmentEvent(AnalyticsNaming.EventName.EquipmentLevelUp, equipmentItem);

    public sealed class ChestOpen : CoreAnalyticsEvent
    {
        public ChestOpen(string chestId) : base(AnalyticsNaming.EventName.ChestOpen)
        {
            Parameters[AnalyticsNaming.EventParam.ChestId] = chestId;
        }
    }

    /// <summary>
    /// The amount is passed on as given. The direction lies in the event's name, so earning and
    /// spending need no different sign here.
    /// </summary>
    public sealed class ItemsEarn(InventoryItemId itemId, int amount, Source source)
        : ItemsAnalyticsEvent(AnalyticsNaming.EventName.ItemsEarn, itemId, amount, source);

    public sealed class ItemsSpend(InventoryItemId itemId, int amount, Source source)
        : ItemsAnalyticsEvent(AnalyticsNaming.EventName.ItemsSpend, itemId, amount, source);
}
