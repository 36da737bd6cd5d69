namespace Game.Client;

/// <summary>What the equipment of a slot adds to.</summary>
public static class EquipmentGroups
{
    public static readonly IReadOnlyList<EquipmentTypeId> EquipmentHealth =
        [EquipmentTypeId.EquipmentEngine, EquipmentTypeId.EquipmentExhaust, EquipmentTypeId.EquipmentWheels];

    public static readonly IReadOnlyList<EquipmentTypeId> EquipmentAttack =
        [EquipmentTypeId.EquipmentWeapon, EquipmentTypeId.EquipmentTalisman, EquipmentTypeId.EquipmentSteeringWheel];
}
