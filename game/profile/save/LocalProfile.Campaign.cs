using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>The player's progress in the campaign.</summary>
    public class Campaign
    {
        [JsonProperty("last_selected_level")] public string? LastSelectedLevelId;
        [JsonProperty("total_attempts")] public int TotalAttempts;
        [JsonProperty("levels")] public Dictionary<string, CampaignItem> Levels = [];
        [JsonProperty("collected_rewards")] public List<string> CollectedRewards = []; // ids of rewards for distances in levels
    }

    /// <summary>The player's results on one level.</summary>
    public class CampaignItem
    {
        [JsonProperty("is_completed")] public bool IsCompleted;
        [JsonProperty("max_time")] public float MaxTime; // seconds
        [JsonProperty("max_distance")] public float MaxDistance; // metres
        [JsonProperty("attempts")] public int Attempts;
    }
}
