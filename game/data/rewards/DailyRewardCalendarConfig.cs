namespace Game.Client;

/// <summary>A day on the calendar of the daily rewards.</summary>
public record DailyRewardCalendarConfig(int Day, List<InventoryItemId> Items, List<int> Count, List<string> Equipment);
