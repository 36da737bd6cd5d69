using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>Energy, and the price of improving equipment. For values beyond the end of a list, its last entry is used.</summary>
    [JsonType("economy_config")]
    public class EconomyConfig
    {
        [JsonProperty("max_equipment_grade")] public int MaxEquipmentGrade; // the highest grade that merging can reach
        [JsonProperty("max_level_for_grade")] public List<int> MaxLevelForGrade = []; // one entry for each grade
        [JsonProperty("upgrade_cost_coins_grade_factor")] public List<float> UpgradeCostCoinsGradeFactor = []; // one entry for each grade
        // One entry for each grade.
        [JsonProperty("upgrade_cost_designs_grade_factor")] public List<float> UpgradeCostDesignsGradeFactor = [];
        [JsonProperty("upgrade_cost_coins")] public List<int> UpgradeCostCoins = []; // one entry for each level of the equipment
        [JsonProperty("upgrade_cost_designs")] public List<int> UpgradeCostDesigns = []; // one entry for each level of the equipment
        [JsonProperty("energy_price_gems")] public int EnergyPriceGems = 80;
        [JsonProperty("energy_for_gems")] public int EnergyForGems = 15;
        [JsonProperty("energy_for_ads")] public int EnergyForAds = 5;
        [JsonProperty("energy_max")] public int EnergyMax = 50;
        [JsonProperty("energy_restore_time")] public int EnergyRestoreTime = 10; // seconds for each unit
        [JsonProperty("energy_round_price")] public int EnergyRoundPrice = 5;
    }
}
