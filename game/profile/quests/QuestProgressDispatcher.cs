/*
 * Turns events from the shop, the inventory, the patrol and the player's level into calls of
 * QuestModule.AddProgress, which offers them to all quest lists. The constructor creates the
 * observers, and they stay in place until Dispose, which the context calls because QuestModule
 * registers this object there. The handlers keep no state of their own.
 */
using Core;

namespace Game.Client;

/// <summary>Reports to the quests what the player does outside of rounds.</summary>
public sealed class QuestProgressDispatcher : IDisposable
{
    private readonly QuestModule _module;
    private readonly IDisposable[] _observers;

    public QuestProgressDispatcher(QuestModule module)
    {
        // Set before the observers are created, because their handlers use it.
        _module = module;
        _observers =
        [
            new EventObserver<ShopPurchasedEvent>(OnShopPurchased),
            new EventObserver<ShopChestPurchasedEvent>(OnChestPurchased),
            new EventObserver<InventoryMergeEvent>(OnMerged),
            new EventObserver<InventoryLevelUpEvent>(OnLevelUp),
            new EventObserver<PatrolClaimEvent>(OnPatrolClaimed),
            new EventObserver<PatrolRewindEvent>(OnPatrolRewound),
            new EventObserver<PlayerNewLevelEvent>(OnNewLevel),
            new EventObserver<InventoryItemsUpdatedEvent>(OnItemsUpdated),
        ];
    }

    public void Dispose()
    {
        foreach (IDisposable observer in _observers)
            observer.Dispose();
    }

    private void OnShopPurchased(ShopPurchasedEvent e) => _module.AddProgress(QuestTaskType.TaskLobbyShopAnyPurchase, 1);

    private void OnChestPurchased(ShopChestPurchasedEvent e)
    {
        // Counts purchases, not chests: one with both a rare and a common chest adds 1 to the
        // common task. If it also holds an epic chest, the epic task gets 1 as well.
        List<InventoryItemId> items = e.Config.ReceiveItems;
        if (items.Contains(InventoryItemId.ChestRare) || items.Contains(InventoryItemId.ChestCommon))
            _module.AddProgress(QuestTaskType.TaskLobbyOpenCommonChest, 1);
        if (items.Contains(InventoryItemId.ChestEpic))
            _module.AddProgress(QuestTaskType.TaskLobbyOpenEpicChest, 1);
    }

    private void OnMerged(InventoryMergeEvent e) => _module.AddProgress(QuestTaskType.TaskLobbyEquipmentMerge, 1);

    /// <summary>
    /// Adds the number of levels, so a single event for 3 levels counts as 3.
    /// </summary>
    private void OnLevelUp(InventoryLevelUpEvent e) => _module.AddProgress(QuestTaskType.TaskLobbyEquipmentLevelUp, e.Levels);

    private void OnPatrolClaimed(PatrolClaimEvent e) => _module.AddProgress(QuestTaskType.TaskLobbyPatrolReward, 1);

    /// <summary>
    /// A rewind counts for two tasks, as a reward and as a rewind.
    /// </summary>
    private void OnPatrolRewound(PatrolRewindEvent e)
    {
        _module.AddProgress(QuestTaskType.TaskLobbyPatrolReward, 1);
        _module.AddProgress(QuestTaskType.TaskLobbyPatrolRewind, 1);
    }

    private void OnNewLevel(PlayerNewLevelEvent e) => _module.AddProgress(QuestTaskType.TaskLobbyHeroLevelUp, 1);

    private void OnItemsUpdated(InventoryItemsUpdatedEvent e)
    {
        // Count is the change, so only spending is negative: -5 adds 5 to the task, while gained
        // energy is ignored.
        if (e.ItemId == InventoryItemId.CurrencyEnergy && e.Count < 0)
            _module.AddProgress(QuestTaskType.TaskLobbyCurrencySpendEnergy, -e.Count);
    }
}
