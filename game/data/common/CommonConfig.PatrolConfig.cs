/*
 * Holds the settings of the idle income: base rates, their growth with completed levels, and the
 * tick and rewind values. No field has an initialiser, so a key missing from the JSON leaves zero.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>
    /// The income that players get while they aren't playing. Profits are per hour; a multiplier adds that fraction for each
    /// completed level.
    /// </summary>
    [JsonType("patrol_config")]
    public class PatrolConfig
    {
        [JsonProperty("available_after_completed_level")] public int AvailableAfterCompletedLevel;
        [JsonProperty("default_coins_profit")] public float DefaultCoinsProfit;
        [JsonProperty("default_experience_profit")] public float DefaultExperienceProfit;
        [JsonProperty("default_design_profit")] public float DefaultDesignProfit;
        [JsonProperty("default_equipment_profit")] public float DefaultEquipmentProfit;
        /// <summary>
        /// With a multiplier of 0.1 and 5 completed levels, 100 coins an hour grow by 0.5 of that
        /// to 150; zero keeps the rate the same at all levels.
        /// </summary>
        [JsonProperty("coins_profit_level_multiplier")] public float CoinsProfitLevelMultiplier;
        [JsonProperty("experience_profit_level_multiplier")] public float ExperienceProfitLevelMultiplier;
        [JsonProperty("design_profit_level_multiplier")] public float DesignProfitLevelMultiplier;
        [JsonProperty("equipment_profit_level_multiplier")] public float EquipmentProfitLevelMultiplier;
        /// <summary>
        /// Mind the units: at 60 seconds a tick, 120 coins an hour make 2 a tick.
        /// </summary>
        [JsonProperty("tick_time")] public int TickTime; // seconds
        [JsonProperty("rewind_ticks")] public float RewindTicks;
        [JsonProperty("rewind_energy_price")] public int RewindEnergyPrice;
    }
}
