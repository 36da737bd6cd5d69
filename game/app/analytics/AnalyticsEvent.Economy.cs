using Core.Util;

namespace Game.Client.Analytics;

// What the player gets, spends and fits.
public static partial class AnalyticsEvent
{
    public sealed class EquipmentGet : CoreAnalyticsEvent
    {
        public EquipmentGet(EquipmentItem equipmentItem, Source source) : base(AnalyticsNaming.EventName.EquipmentGet)
        {
            Parameters[AnalyticsNaming.EventParam.EquipmentId] = equipmentItem.EquipmentId;
            Parameters[AnalyticsNaming.EventParam.EquipmentLevel] = equipmentItem.Level;
            Parameters[AnalyticsNaming.EventParam.EquipmentGrade] = (int)equipmentItem.Grade;
            Parameters[AnalyticsNaming.EventParam.Source] = source.GetMemberDescription();
        }
    }

    public sealed class EquipmentMerge : CoreAnalyticsEvent
    {
        public EquipmentMerge(EquipmentItem equipmentItem) : base(AnalyticsNaming.EventName.EquipmentMerge)
        {
            Parameters[AnalyticsNaming.EventParam.EquipmentId] = equipmentItem.EquipmentId;
            Parameters[AnalyticsNaming.EventParam.EquipmentLevel] = equipmentItem.Level;
            Parameters[AnalyticsNaming.EventParam.EquipmentGrade] = (int)equipmentItem.Grade;
        }
    }

    public sealed class EquipmentUse : CoreAnalyticsEvent
    {
        public EquipmentUse(EquipmentItem equipmentItem) : base(AnalyticsNaming.EventName.EquipmentUse)
        {
            Parameters[AnalyticsNaming.EventParam.EquipmentId] = equipmentItem.EquipmentId;
            Parameters[AnalyticsNaming.EventParam.EquipmentLevel] = equipmentItem.Level;
            Parameters[AnalyticsNaming.EventParam.EquipmentGrade] = (int)equipmentItem.Grade;
        }
    }

    public sealed class EquipmentLevelUp : CoreAnalyticsEvent
    {
        public EquipmentLevelUp(EquipmentItem equipmentItem) : base(AnalyticsNaming.EventName.EquipmentLevelUp)
        {
            Parameters[AnalyticsNaming.EventParam.EquipmentId] = equipmentItem.EquipmentId;
            Parameters[AnalyticsNaming.EventParam.EquipmentLevel] = equipmentItem.Level;
            Parameters[AnalyticsNaming.EventParam.EquipmentGrade] = (int)equipmentItem.Grade;
        }
    }

    public sealed class ChestOpen : CoreAnalyticsEvent
    {
        public ChestOpen(string chestId) : base(AnalyticsNaming.EventName.ChestOpen)
        {
            Parameters[AnalyticsNaming.EventParam.ChestId] = chestId;
        }
    }

    public sealed class ItemsEarn(InventoryItemId itemId, int amount, Source source)
        : ItemsAnalyticsEvent(AnalyticsNaming.EventName.ItemsEarn, itemId, amount, source);

    public sealed class ItemsSpend(InventoryItemId itemId, int amount, Source source)
        : ItemsAnalyticsEvent(AnalyticsNaming.EventName.ItemsSpend, itemId, amount, source);
}
