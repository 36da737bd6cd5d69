using Engine;
using static Game.Client.GradeId;

namespace Game.Client.Items;

/// <summary>The possible grades in chests, and the rules for merging.</summary>
public static class EquipmentConstConfig
{
    /// <summary>The possible grades in a common chest; only the best one if that is guaranteed.</summary>
    public static GradeId[] CommonChest(bool isMax) => isMax ? [Uncommon] : [Common, Uncommon];

    /// <summary>The possible grades in an epic chest; only the best one if that is guaranteed.</summary>
    public static GradeId[] EpicChest(bool isMax) => isMax ? [Epic] : [Uncommon, Rare, Epic];

    /// <summary>
    /// What is needed besides this item to raise its grade: how many items of the same slot, their grade, and whether they must
    /// be of the same kind.
    /// </summary>
    public static (int count, int grade, bool isSameEquipment) ItemsRequiredForMerge(EquipmentItem item) =>
        checked((GradeId)item.Grade) switch
        {
            Common => (2, (int)Common, true),
            Uncommon => (2, (int)Uncommon, true),
            Rare => (2, (int)Rare, true),
            Epic => (1, (int)Epic, false),
            Epic01 => (2, (int)Epic, false),
            Epic02 => (1, (int)Epic02, true),
            Legendary or Legendary01 or Legendary02 => (1, (int)Legendary, false),
            Legendary03 => (2, (int)Legendary, true),
            Mythic or Mythic01 or Mythic02 or Mythic03 or Mythic04 => (1, (int)Mythic, false),
            _ => throw new ArgumentOutOfRangeException(nameof(item), item.Grade, "no such grade"),
        };

    /// <summary>Whether another item can be used to raise this item's grade.</summary>
    public static bool IsFitForMerge(EquipmentModule equipmentModule, EquipmentItem item, EquipmentItem partner, bool debug = false)
    {
        EquipmentTypeId slot = equipmentModule.GetEquipmentTypeId(item.EquipmentId);
        EquipmentTypeId partnerSlot = equipmentModule.GetEquipmentTypeId(partner.EquipmentId);
        (_, int grade, bool isSameEquipment) = ItemsRequiredForMerge(item);
        if (debug)
        {
            Log.Info($"a = [{slot}] [{grade}] matchEquipmentType = {slot == partnerSlot}");
            Log.Info($"b = [{partnerSlot}] [{partner.Grade}] ");
        }
        return slot == partnerSlot && partner.Grade == grade && (!isSameEquipment || partner.EquipmentId == item.EquipmentId);
    }
}
