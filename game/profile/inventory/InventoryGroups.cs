namespace Game.Client;

public static class InventoryGroups
{
    /// <summary>The designs, in the order of the slots they belong to.</summary>
    public static readonly IReadOnlyList<InventoryItemId> Designs =
    [
        InventoryItemId.DesignWeapon,
        InventoryItemId.DesignSteeringWheel,
        InventoryItemId.DesignTalisman,
        InventoryItemId.DesignEngine,
        InventoryItemId.DesignExhaust,
        InventoryItemId.DesignWheels,
    ];
}
