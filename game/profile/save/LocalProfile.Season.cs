using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>The season's track and the daily rewards. Times in Unix ms.</summary>
    public class Season
    {
        [JsonProperty("daily_reward_total_collected")] public int DailyRewardTotalCollected;
        [JsonProperty("daily_reward_day_index")] public int DailyRewardDayIndex;
        [JsonProperty("daily_reward_timestamp")] public long DailyRewardTimestamp; // when the day index last moved
        [JsonProperty("daily_reward_collected_calendar_index")] public int DailyRewardCollectedCalendarDay; // the last one collected
        [JsonProperty("daily_reward_collected_chest_days")] public List<int> DailyRewardCollectedChestDays = [];
        [JsonProperty("timestamp")] public long Timestamp; // of the season's start; 0: not started
        [JsonProperty("claimed_free_rewards")] public List<int> ClaimedFreeRewards = [];
        [JsonProperty("claimed_premium_rewards")] public List<int> ClaimedPremiumRewards = [];
        [JsonProperty("converter_claims_count")] public int ConverterClaimsCount;
        [JsonProperty("purchased_premium_seasons")] public List<string> PurchasedPremiumSeasons = [];
    }
}
