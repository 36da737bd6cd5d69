using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>A chest that the player gets for points in the carnival.</summary>
[JsonType("carnival_reward_config")]
public class CarnivalRewardConfig
{
    [JsonProperty("reward_id")] public string RewardId = "";
    [JsonProperty("points")] public int Points; // points needed; the profile also identifies the chest by this number
    [JsonProperty("equipments")] public List<string> Equipments = [];
    [JsonProperty("items")] public List<InventoryItemId> Items = [];
    [JsonProperty("count")] public List<int> RewardCount = []; // one count for each item
}
