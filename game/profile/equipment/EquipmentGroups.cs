namespace Game.Client;

/// <summary>Whether a slot's equipment raises the attack or the health.</summary>
public static class EquipmentGroups
{
    public static readonly IReadOnlyList<EquipmentTypeId> EquipmentHealth =
        [EquipmentTypeId.EquipmentEngine, EquipmentTypeId.EquipmentExhaust, EquipmentTypeId.EquipmentWheels];

    public static readonly IReadOnlyList<EquipmentTypeId> EquipmentAttack =
        [EquipmentTypeId.EquipmentWeapon, EquipmentTypeId.EquipmentTalisman, EquipmentTypeId.EquipmentSteeringWheel];
}
