using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>A task that can appear in a quest list.</summary>
[JsonType("quest_task_config")]
public class QuestTaskConfig
{
    [JsonProperty("id")] public string QuestId = "";
    [JsonProperty("condition_min")] public int ConditionMin; // the goal is a random number from here …
    [JsonProperty("condition_max")] public int ConditionMax; // … up to, but not including, this one
    [JsonProperty("category")] public QuestCategoryId Category;
    [JsonProperty("task_type")] public QuestTaskType Type;
    [JsonProperty("player_level_min")] public float PlayerLevelMin; // the task appears only after so many completed levels
    [JsonProperty("player_level_max")] public float PlayerLevelMax; // the task appears only below so many completed levels; 0 for no limit
    [JsonProperty("points")] public int Points;
    [JsonProperty("round")] public int Round; // the number of the list within its period, from 1; 0 for any
    [JsonProperty("currency")] public InventoryItemId Currency; // the currency of Points
    [JsonProperty("reward_item")] public InventoryItemId RewardItem; // an additional reward
    [JsonProperty("reward_count")] public int RewardCount;
}
