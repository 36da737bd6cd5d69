namespace Game.Client;

/// <summary>A chest that the player gets on a certain day of the daily rewards.</summary>
public record DailyRewardsChestConfig(int Day, List<InventoryItemId> Items, List<int> Count, List<string> Equipment);
