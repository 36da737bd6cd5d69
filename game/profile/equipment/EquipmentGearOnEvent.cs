using Core;

namespace Game.Client;

/// <summary>An item has been put on the kart.</summary>
public class EquipmentGearOnEvent(EquipmentItem item, EquipmentTypeId type) : Event
{
    public readonly EquipmentItem Item = item;
    public readonly EquipmentTypeId Type = type;
}
