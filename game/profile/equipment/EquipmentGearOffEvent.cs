using Core;

namespace Game.Client;

/// <summary>An item has been taken off the kart.</summary>
public class EquipmentGearOffEvent(EquipmentItem item, EquipmentTypeId type) : Event
{
    public readonly EquipmentItem Item = item;
    public readonly EquipmentTypeId Type = type;
}
