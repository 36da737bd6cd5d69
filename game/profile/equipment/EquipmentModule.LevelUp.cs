using Game.Client.Analytics;

namespace Game.Client;

/// <summary>Raising the level of equipment, for coins and designs.</summary>
public partial class EquipmentModule
{
    private const int MaxLevelsAtOnce = 100;

    public int GetMaxLevel(EquipmentItem item) => AtOrLast(_economyConfig.MaxLevelForGrade, item.Grade);

    /// <summary>The coins for the item's next level.</summary>
    public int GetPriceCoins(EquipmentItem item) =>
        (int)(AtOrLast(_economyConfig.UpgradeCostCoins, item.Level) * AtOrLast(_economyConfig.UpgradeCostCoinsGradeFactor, item.Grade));

    /// <summary>The designs for the item's next level.</summary>
    public int GetPriceDesigns(EquipmentItem item) =>
        (int)(AtOrLast(_economyConfig.UpgradeCostDesigns, item.Level) * AtOrLast(_economyConfig.UpgradeCostDesignsGradeFactor, item.Grade));

    /// <summary>Whether there is a next level and the player can pay for it.</summary>
    public bool CanLevelUp(EquipmentItem item) =>
        item.Level < GetMaxLevel(item)
        && _inventory.GetItem(InventoryItemId.CurrencyCoins) >= GetPriceCoins(item)
        && _inventory.GetItem(GetEquipmentTypeId(item.EquipmentId)) >= GetPriceDesigns(item);

    /// <summary>Raises the level by one.</summary>
    /// <param name="isMax">Raises it by as many levels as the player can pay for.</param>
    public void LevelUp(EquipmentItem item, bool isMax)
    {
        InventoryItemId design = _inventory.GetDesignItem(GetEquipmentTypeId(item.EquipmentId));
        int levels = 0;
        for (int most = isMax ? MaxLevelsAtOnce : 1; levels < most && CanLevelUp(item); levels++)
        {
            int coins = GetPriceCoins(item), designs = GetPriceDesigns(item);
            item.Level++;
            _inventory.AddItem(InventoryItemId.CurrencyCoins, -coins, Source.LevelUp);
            _inventory.AddItem(design, -designs, Source.LevelUp);
        }
        UpdateTotalSummary();
        new InventoryEquipmentUpdatedEvent().Launch();
        new AnalyticsEvent.EquipmentLevelUp(item).Launch();
        new InventoryLevelUpEvent(levels).Launch();
    }

    private static T AtOrLast<T>(List<T> list, int index) => list[Math.Min(index, list.Count - 1)];
}
