/*
 * Recognises keys and designs by their item ids.
 */
namespace Game.Client;

public static class InventoryItemIdExtension
{
    public static bool IsKey(this InventoryItemId id) => id is InventoryItemId.KeyCommon or InventoryItemId.KeyEpic;

    /// <summary>
    /// Relies on the designs' enum values lying together, with these two as the ends.
    /// </summary>
    public static bool IsDesign(this InventoryItemId id) => id is >= InventoryItemId.DesignWeapon and <= InventoryItemId.DesignWheels;
}
