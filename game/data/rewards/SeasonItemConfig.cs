using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>One step of a season's rewards.</summary>
[JsonType("season_item_config")]
public class SeasonItemConfig
{
    [JsonProperty("season_id")] public string SeasonId = "";
    [JsonProperty("points")] public int Points;
    [JsonProperty("free_item")] public InventoryItemId FreeItem;
    [JsonProperty("free_count")] public int FreeCount;
    [JsonProperty("free_vehicle")] public VehicleId FreeVehicle;
    [JsonProperty("free_equipment")] public string FreeEquipment = "";
    [JsonProperty("premium_item")] public InventoryItemId PremiumItem;
    [JsonProperty("premium_count")] public int PremiumCount;
    [JsonProperty("premium_vehicle")] public VehicleId PremiumVehicle;
    [JsonProperty("premium_equipment")] public string PremiumEquipment = "";
    [JsonProperty("is_converter")] public bool IsConverter; // exchanges points for gems instead of giving rewards
    [JsonProperty("convert_count")] public int ConverterCount; // the number of gems for that

    /// <summary>The step's index among all steps of the season.</summary>
    [JsonIgnore] public int Index;
}
