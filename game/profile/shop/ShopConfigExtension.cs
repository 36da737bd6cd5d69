/*
 * Turns an offer's config into what the player gets: a chest colour, a count for each item and
 * newly created equipment. Counts and grades belong to the entry with the same index in their item
 * list, and a default is used where these lists are shorter.
 */
using Core.Client.Context;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Calculates what an offer gives to this player.</summary>
public static class ShopConfigExtension
{
    /// <summary>
    /// Case matters, and "epic" is tested first, so it wins if a group id contains both words.
    /// </summary>
    public static ChestBoxWidget.Color GetChestColor(this ShopConfig config) =>
        config.ShopGroupId.Contains("epic") ? ChestBoxWidget.Color.Epic
        : config.ShopGroupId.Contains("rare") ? ChestBoxWidget.Color.Rare
        : ChestBoxWidget.Color.Common;

    /// <summary>The items of the offer. Coins increase with the player's progress.</summary>
    public static Dictionary<InventoryItemId, int> GetItems(this ShopConfig config, bool withBonus, ShopModule shopModule)
    {
        Dictionary<InventoryItemId, int> items = [];
        for (int i = 0; i < config.ReceiveItems.Count; i++)
        {
            // With two items and the counts [5], the second item gets 1.
            int count = i < config.ReceiveCount.Count ? config.ReceiveCount[i] : 1;
            // The cast drops the fraction: 5 with a factor of 0.5 gives 5 + 2 = 7.
            if (withBonus)
                count += (int)(config.BonusFactor * count);
            // The bonus is already in the count when coins are scaled by progress.
            items[config.ReceiveItems[i]] = config.ReceiveItems[i] == InventoryItemId.CurrencyCoins
                ? shopModule.GetCoinsWithCompletedLevelsProfit(count)
                : count;
        }
        return items;
    }

    /// <summary>Creates the equipment of the offer. Unknown kinds are left out.</summary>
    public static List<EquipmentItem> GetEquipment(this ShopConfig config, IClientContext context)
    {
        var inventory = context.GetGlobal<InventoryModule>();
        List<EquipmentItem> equipment = [];
        for (int i = 0; i < config.ReceiveEquipment.Count; i++)
        {
            // A missing grade counts as 0.
            int grade = i < config.ReceiveGrade.Count ? config.ReceiveGrade[i] : 0;
            if (inventory.CreateEquipment(config.ReceiveEquipment[i], (GradeId)grade) is { } item)
                equipment.Add(item);
        }
        return equipment;
    }
}
