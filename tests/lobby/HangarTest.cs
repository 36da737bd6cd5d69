/*
 * Gives equipment to the player and opens the lobby tabs where it shows. A test calls Add to get a
 * part, Open to reach a tab, and Press with that part to open its window; Shown then reads the
 * list back in its order.
 */
using Core.Client.UI;
using Game.Client;
using Game.Client.Lobby;

namespace Tests.Lobby;

/// <summary>Base of tests that give the player equipment and press its cards.</summary>
public abstract class HangarTest : LobbyTest
{
    protected const string Gun = "equipment_weapon_machine_gun", Shotgun = "equipment_weapon_shotgun", Dice = "equipment_talisman_dice";

    protected static EquipmentModule Equipment => Global<EquipmentModule>();

    protected static InventoryModule Inventory => Global<InventoryModule>();

    protected static EquipmentItem Add(string id, int grade = 0, int level = 1)
    {
        EquipmentItem item = Inventory.CreateEquipment(id, (GradeId)grade)!;
        // The level is set before the part enters the inventory, so whatever reacts to its arrival
        // sees the right one.
        item.Level = level;
        return Inventory.AddEquipment(item, Source.Cheats);
    }

    protected void Open<T>(string tab) where T : Window
    {
        Seconds(0.5f);
        Press<LobbyInterfaceWidget>(tab);
        Seconds(0.5f);
        // A tab name that does not lead to T fails here and not at some later press.
        Assert.True(UI.IsWindowOpened<T>());
    }

    protected void Press<T>(EquipmentItem item) where T : Window
    {
        // Cards are named after the id of the single part, so two guns can be told apart.
        Press<T>($"equipment_item_{item.ItemId}");
        Seconds(0.5f);
    }

    /// <summary>The equipment shown in a window's list, in its order.</summary>
    protected static IReadOnlyList<EquipmentItem> Shown<T>() where T : Window =>
        UI.GetWindow<T>()!.Object.GetInChildren<EquipmentList>()!.Items;
}
