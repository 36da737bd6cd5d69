using Game.Client.Rate;
using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>The player's identity, his equipped items, and how often this profile was saved.</summary>
    public class User
    {
        [JsonProperty("save_counter")] public long SaveCounter; // of two copies, the one with the greater number is used
        [JsonProperty("save_timestamp")] public long SaveTimestamp; // milliseconds since 1970
        [JsonProperty("carnival_timestamp")] public long CarnivalTimestamp; // start of the carnival, in milliseconds since 1970
        [JsonProperty("is_carnival_stopped")] public bool IsCarnivalStopped;
        [JsonProperty("is_carnival_refunded")] public bool IsCarnivalRefunded;
        [JsonProperty("carnival_collected_chest_points")] public List<int> CarnivalCollectedChestPoints = [];
        [JsonProperty("local_id")] public int LocalId;
        [JsonProperty("name")] public string? Name;
        [JsonProperty("current_vehicle_id")] public VehicleId CurrentVehicleId;
        // The id of the item in each slot; 0 for an empty one.
        [JsonProperty("equipment")] public Dictionary<EquipmentTypeId, int> Equipment = [];
        [JsonProperty("vehicles")] public Dictionary<VehicleId, int> Vehicles = []; // the unlocked vehicles; the values are always 0
        [JsonProperty("talents_count")] public int TalentsCount;
        [JsonProperty("collected_rewards")] public List<string> CollectedRewards = []; // ids of rewards for levels of the account
        [JsonProperty("total_ride_path")] public float TotalRidePath; // metres
        [JsonProperty("reward_equipment_ride_path")] public float RewardEquipmentRidePath; // metres for which equipment was already given
        [JsonProperty("reward_design_ride_path")] public float RewardDesignRidePath; // metres for which designs were already given
        [JsonProperty("rate_results")] public List<RateGameResultItem> RateResults = [];
        [JsonProperty("rate_conditions")] public Dictionary<RateConditionType, int> RateConditions = [];
        [JsonProperty("is_rate_disabled")] public bool IsRateDisabled;
    }

    /// <summary>The player's answer when asked whether he likes the game.</summary>
    public class RateGameResultItem
    {
        [JsonProperty("rate_id")] public string? RateId;
        [JsonProperty("result")] public RateResultType Result;
    }
}
