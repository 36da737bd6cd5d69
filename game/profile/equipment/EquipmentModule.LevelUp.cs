using Game.Client.Analytics;

namespace Game.Client;

/// <summary>Levels for coins and the designs of the slot.</summary>
public partial class EquipmentModule
{
    private const int MaxLevelsAtOnce = 100;

    public int GetMaxLevel(EquipmentItem item) => AtOrLast(_economyConfig.MaxLevelForGrade, item.Grade);

    /// <summary>The price of the step from the item's present level.</summary>
    public int GetPriceCoins(EquipmentItem item) =>
        (int)(AtOrLast(_economyConfig.UpgradeCostCoins, item.Level) * AtOrLast(_economyConfig.UpgradeCostCoinsGradeFactor, item.Grade));

    /// <summary>The price of the step from the item's present level.</summary>
    public int GetPriceDesigns(EquipmentItem item) =>
        (int)(AtOrLast(_economyConfig.UpgradeCostDesigns, item.Level) * AtOrLast(_economyConfig.UpgradeCostDesignsGradeFactor, item.Grade));

    /// <summary>There is a next level, and both prices can be paid.</summary>
    public bool CanLevelUp(EquipmentItem item) =>
        item.Level < GetMaxLevel(item)
        && _inventory.GetItem(InventoryItemId.CurrencyCoins) >= GetPriceCoins(item)
        && _inventory.GetItem(GetEquipmentTypeId(item.EquipmentId)) >= GetPriceDesigns(item);

    /// <param name="isMax">As many levels as can be paid.</param>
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
