using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>The rewards of one day: those in the calendar, and a chest if that day has one.</summary>
[JsonType("daily_rewards_config")]
public class DailyRewardsConfig
{
    [JsonProperty("index")] public int Index;
    [JsonProperty("calendar_items")] public List<InventoryItemId> CalendarItems = [];
    [JsonProperty("calendar_count")] public List<int> CalendarCount = [];
    [JsonProperty("calendar_equipment")] public List<string> CalendarEquipment = [];
    [JsonProperty("chest_items")] public List<InventoryItemId> ChestItems = [];
    [JsonProperty("chest_count")] public List<int> ChestCount = [];
    [JsonProperty("chest_equipment")] public List<string> ChestEquipment = [];
}
