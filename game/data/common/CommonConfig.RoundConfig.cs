using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>The rules of a ride and what it pays. Times in seconds, lengths in metres.</summary>
    [JsonType("round_common_config")]
    public class RoundConfig
    {
        [JsonProperty("is_cruise_control_enabled")] public bool IsCruiseControlEnabled;
        [JsonProperty("max_death_count")] public int MaxDeathCount = 1; // how many deaths can be followed by a repair
        [JsonProperty("revive_delay")] public float ReviveDelay = 1f;
        [JsonProperty("victory_delay")] public float VictoryDelay = 1f;
        [JsonProperty("results_delay")] public float ResultsDelay = 0.3f;
        [JsonProperty("revive_price")] public int RevivePrice = 10; // in gems
        [JsonProperty("revive_timer")] public int ReviveTimer = 5;
        [JsonProperty("strafe_time")] public float StrafeTime = 1f;
        [JsonProperty("strafe_speed")] public float StrafeSpeed = 40f;
        [JsonProperty("experience_per_meter")] public float ExperiencePerMeter = 40f;
        [JsonProperty("design_every_meter_cumulative")] public float DesignEveryMeterCumulative = 40f;
        [JsonProperty("equipment_every_meter_cumulative")] public float EquipmentEveryMeterCumulative = 40f;
        // Added for each completed level: a fraction of the coins and the experience, metres for designs and equipment.
        [JsonProperty("coins_profit_level_multiplier")] public float CoinsProfitLevelMultiplier = 40f;
        [JsonProperty("experience_profit_level_multiplier")] public float ExperienceProfitLevelMultiplier = 40f;
        [JsonProperty("design_profit_level_summation")] public float DesignProfitLevelSummation = 40f;
        [JsonProperty("equipment_profit_level_summation")] public float EquipmentProfitLevelSummation = 40f;
        [JsonProperty("design_every_meter_min")] public float DesignEveryMeterMin = 40f;
        [JsonProperty("equipment_every_meter_min")] public float EquipmentEveryMeterMin = 40f;
        [JsonProperty("coins_amount_01")] public int CoinsAmount01;
        [JsonProperty("coins_amount_02")] public int CoinsAmount02;
        [JsonProperty("coins_amount_03")] public int CoinsAmount03;
        [JsonProperty("collectable_coins_count")] public int CollectableCoinsCount = 1;
        [JsonProperty("collectable_coins_spread")] public int CollectableCoinsSpread = 5;
    }
}
