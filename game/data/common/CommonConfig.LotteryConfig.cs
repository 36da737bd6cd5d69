using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>The wheels of fortune of a ride. Minimum and maximum values are both possible.</summary>
    [JsonType("lottery_config")]
    public class LotteryConfig
    {
        [JsonProperty("coins_grade")] public List<int> CoinsGrade = []; // the number of coins for each grade
        [JsonProperty("limit_grade_count")] public List<int> LimitGradeCount = []; // for each grade, how many slots of a wheel may have it
        [JsonProperty("bonus_coins_min")] public int BonusCoinsMin;
        [JsonProperty("bonus_coins_max")] public int BonusCoinsMax;
        [JsonProperty("rewards_coins_min")] public int RewardsCoinsMin = 1;
        [JsonProperty("rewards_coins_max")] public int RewardsCoinsMax = 3;
        [JsonProperty("rewards_abilities_min")] public int RewardsAbilitiesMin = 1;
        [JsonProperty("rewards_abilities_max")] public int RewardsAbilitiesMax = 3;
    }
}
