using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>A chest on the carnival's track.</summary>
[JsonType("carnival_reward_config")]
public class CarnivalRewardConfig
{
    [JsonProperty("reward_id")] public string RewardId = "";
    [JsonProperty("points")] public int Points; // also how the profile remembers the chest
    [JsonProperty("equipments")] public List<string> Equipments = [];
    [JsonProperty("items")] public List<InventoryItemId> Items = [];
    [JsonProperty("count")] public List<int> RewardCount = []; // by position
}
