/*
 * Reads the profile's modules from the global context into one JSON object, and puts items or
 * equipment into the inventory on request. Both ways meet in InventoryModule, which State reads
 * and Give changes. State answers null when there is nothing to read, whereas Give expects a
 * running game and throws without one.
 */
using Core.Util;
using Game.Client;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>Reads and changes what the player owns and has reached.</summary>
public static class PlayerPossessions
{
    public static JObject? State()
    {
        // Null while the game loads, and also when the local context is missing or is the entry
        // scene.
        if (Application.Instance?.GlobalContext is not { IsLoaded: true } game || Ride.Context is null or "entry")
            return null;
        InventoryModule inventory = game.Get<InventoryModule>()!;
        EquipmentModule equipment = game.Get<EquipmentModule>()!;
        var items = new JObject();
        foreach (InventoryItemId id in Enum.GetValues<InventoryItemId>())
        {
            // Items with a count of zero are left out, so a missing name means that none is owned.
            if (inventory.GetItem(id) is > 0 and var count)
                items[id.GetMemberDescription()] = count;
        }
        return new JObject
        {
            ["items"] = items,
            ["account_level"] = game.Get<PlayerExperienceModule>()!.Level,
            ["campaign_level"] = game.Get<CampaignModule>()!.CurrentLevelId,
            ["vehicle"] = equipment.CurrentVehicleId.GetMemberDescription(),
            ["equipment"] = inventory.EquipmentCount,
            ["attack"] = equipment.BufferedSummary.Attack,
            ["health"] = equipment.BufferedSummary.Health,
        };
    }

    /// <summary>
    /// Gives the player an item by its name in the data, or equipment, optionally with its grade: "equipment_weapon_shotgun[2]".
    /// </summary>
    public static void Give(string item, int count)
    {
        InventoryModule inventory = Application.Instance!.GlobalContext.Get<InventoryModule>()!;
        if (item.StartsWith("equipment_", StringComparison.Ordinal))
        {
            for (int i = 0; i < count; i++)
                inventory.AddEquipment(inventory.CreateEquipment(item), Source.Cheats);
            return;
        }
        // An unmatched name gives the enum's default value, which the check below relies on being
        // Undefined.
        InventoryItemId id = Enum.GetValues<InventoryItemId>()
            .FirstOrDefault(id => id.GetMemberDescription() == item || id.ToString() == item);
        if (id == InventoryItemId.Undefined)
            throw new ArgumentException($"there is no item \"{item}\"");
        inventory.AddItem(id, count, Source.Cheats);
    }
}
