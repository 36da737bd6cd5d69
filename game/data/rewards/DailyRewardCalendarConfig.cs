namespace Game.Client;

/// <summary>The rewards of one day in the calendar of daily rewards.</summary>
public record DailyRewardCalendarConfig(int Day, List<InventoryItemId> Items, List<int> Count, List<string> Equipment);
