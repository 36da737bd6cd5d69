using Core;

namespace Game.Client;

public class EquipmentGearOnEvent(EquipmentItem item, EquipmentTypeId type) : Event
{
    public readonly EquipmentItem Item = item;
    public readonly EquipmentTypeId Type = type;
}
