using Game.Client.Rate;
using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>Who the player is, what his kart carries, and how often this profile was saved.</summary>
    public class User
    {
        [JsonProperty("save_counter")] public long SaveCounter; // the copy with the greater one wins
        [JsonProperty("save_timestamp")] public long SaveTimestamp; // Unix ms
        [JsonProperty("carnival_timestamp")] public long CarnivalTimestamp; // Unix ms of its start
        [JsonProperty("is_carnival_stopped")] public bool IsCarnivalStopped;
        [JsonProperty("is_carnival_refunded")] public bool IsCarnivalRefunded;
        [JsonProperty("carnival_collected_chest_points")] public List<int> CarnivalCollectedChestPoints = [];
        [JsonProperty("local_id")] public int LocalId;
        [JsonProperty("name")] public string? Name;
        [JsonProperty("current_vehicle_id")] public VehicleId CurrentVehicleId;
        [JsonProperty("equipment")] public Dictionary<EquipmentTypeId, int> Equipment = []; // slot to item id; 0: empty
        [JsonProperty("vehicles")] public Dictionary<VehicleId, int> Vehicles = []; // a key is an unlocked vehicle, its value always 0
        [JsonProperty("talents_count")] public int TalentsCount;
        [JsonProperty("collected_rewards")] public List<string> CollectedRewards = []; // of account levels
        [JsonProperty("total_ride_path")] public float TotalRidePath; // metres
        [JsonProperty("reward_equipment_ride_path")] public float RewardEquipmentRidePath; // the part already paid out in equipment
        [JsonProperty("reward_design_ride_path")] public float RewardDesignRidePath; // the part already paid out in designs
        [JsonProperty("rate_results")] public List<RateGameResultItem> RateResults = [];
        [JsonProperty("rate_conditions")] public Dictionary<RateConditionType, int> RateConditions = [];
        [JsonProperty("is_rate_disabled")] public bool IsRateDisabled;
    }

    /// <summary>One answer to "do you like the game?".</summary>
    public class RateGameResultItem
    {
        [JsonProperty("rate_id")] public string? RateId;
        [JsonProperty("result")] public RateResultType Result;
    }
}
