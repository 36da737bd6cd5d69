namespace Game.Client;

/// <summary>A chest on the track of the daily rewards.</summary>
public record DailyRewardsChestConfig(int Day, List<InventoryItemId> Items, List<int> Count, List<string> Equipment);
