using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>The progress in the season and in the daily rewards. Times are milliseconds since 1970.</summary>
    public class Season
    {
        [JsonProperty("daily_reward_total_collected")] public int DailyRewardTotalCollected;
        [JsonProperty("daily_reward_day_index")] public int DailyRewardDayIndex;
        [JsonProperty("daily_reward_timestamp")] public long DailyRewardTimestamp; // when the day last changed
        // The day whose reward was collected last.
        [JsonProperty("daily_reward_collected_calendar_index")] public int DailyRewardCollectedCalendarDay;
        [JsonProperty("daily_reward_collected_chest_days")] public List<int> DailyRewardCollectedChestDays = [];
        [JsonProperty("timestamp")] public long Timestamp; // start of the season; 0 before it has started
        [JsonProperty("claimed_free_rewards")] public List<int> ClaimedFreeRewards = [];
        [JsonProperty("claimed_premium_rewards")] public List<int> ClaimedPremiumRewards = [];
        [JsonProperty("converter_claims_count")] public int ConverterClaimsCount;
        [JsonProperty("purchased_premium_seasons")] public List<string> PurchasedPremiumSeasons = [];
    }
}
