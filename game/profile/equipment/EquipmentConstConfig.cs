using Engine;
using static Game.Client.GradeId;

namespace Game.Client.Items;

/// <summary>What chests can hold and what a merge takes.</summary>
public static class EquipmentConstConfig
{
    /// <summary>The grades of a common chest; the best alone when it is to be the best.</summary>
    public static GradeId[] CommonChest(bool isMax) => isMax ? [Uncommon] : [Common, Uncommon];

    /// <summary>The grades of an epic chest; the best alone when it is to be the best.</summary>
    public static GradeId[] EpicChest(bool isMax) => isMax ? [Epic] : [Uncommon, Rare, Epic];

    /// <summary>How many other items of the same slot lift this one by a grade, of which grade, and whether of its own kind.</summary>
    public static (int count, int grade, bool isSameEquipment) ItemsRequiredForMerge(EquipmentItem item) => checked((GradeId)item.Grade) switch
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

    /// <summary>The partner is one of those that lift the item by a grade.</summary>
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
