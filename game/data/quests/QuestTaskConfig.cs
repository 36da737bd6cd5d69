using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>One task that a quest list may draw.</summary>
[JsonType("quest_task_config")]
public class QuestTaskConfig
{
    [JsonProperty("id")] public string QuestId = "";
    [JsonProperty("condition_min")] public int ConditionMin; // the goal is drawn from here ...
    [JsonProperty("condition_max")] public int ConditionMax; // ... up to below this
    [JsonProperty("category")] public QuestCategoryId Category;
    [JsonProperty("task_type")] public QuestTaskType Type;
    [JsonProperty("player_level_min")] public float PlayerLevelMin; // completed levels; 0: no bound
    [JsonProperty("player_level_max")] public float PlayerLevelMax; // below this many; 0: no bound
    [JsonProperty("points")] public int Points;
    [JsonProperty("round")] public int Round; // from 1; 0: any
    [JsonProperty("currency")] public InventoryItemId Currency; // what Points are paid in
    [JsonProperty("reward_item")] public InventoryItemId RewardItem; // an extra present
    [JsonProperty("reward_count")] public int RewardCount;
}
