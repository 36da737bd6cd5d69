/*
 * Takes a snapshot of the player's possessions from the game's modules, keyed by item name plus a
 * few totals such as gear levels. Callers take one before and one after an action and compare them
 * with Since, or name by name through Of. NameOf must also be used for what a window shows, or the
 * keys wouldn't match.
 */
using Core.Util;
using Game.Client;

namespace Benchmarks.Days;

/// <summary>The number of each thing that a player owns.</summary>
public sealed class PossessionCounts : Dictionary<string, int>
{
    public const string Designs = "designs", Gear = "gear", GearLevels = "gear_levels", Talents = "talents", Vehicles = "vehicles";

    public static PossessionCounts Now()
    {
        var game = Game.Client.Application.Instance!.GlobalContext;
        InventoryModule inventory = game.Get<InventoryModule>()!;
        EquipmentModule equipment = game.Get<EquipmentModule>()!;
        var purse = new PossessionCounts
        {
            [Gear] = inventory.EquipmentCount,
            [GearLevels] = inventory.EquipmentItems.Sum(item => item.Level),
            [Talents] = game.Get<TalentsModule>()!.LearnedTalents,
            [Vehicles] = Enum.GetValues<VehicleId>().Count(equipment.IsVehicleUnlocked),
        };
        foreach (InventoryItemId id in Enum.GetValues<InventoryItemId>())
        {
            // Several ids can share a name, so counts are added: two designs with 2 and 3 pieces
            // give "designs" 5.
            string name = NameOf(id.GetMemberDescription());
            purse[name] = purse.Of(name) + inventory.GetItem(id);
        }
        return purse;
    }

    /// <summary>The name by which an item is counted. All designs share one, because a window may promise a random one.</summary>
    public static string NameOf(string item) =>
        item.Contains("design", StringComparison.Ordinal) ? Designs : item.StartsWith("equipment_", StringComparison.Ordinal) ? Gear : item;

    /// <summary>
    /// A missing name counts as 0, so snapshots with different keys can be compared.
    /// </summary>
    public int Of(string name) => TryGetValue(name, out int count) ? count : 0;

    /// <summary>
    /// Negative when the player has less than before.
    /// </summary>
    public int Since(PossessionCounts before, string name) => Of(name) - before.Of(name);
}
