using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>A bonus that equipment can have.</summary>
[JsonType("equipment_bonus_config")]
public class EquipmentBonusConfig
{
    [JsonProperty("equipment_bonus_id")] public string BonusId = "";
    [JsonProperty("equipment_bonus_type")] public EquipmentBonusType BonusType;
    [JsonProperty("value")] public float Value; // a fraction; for repairs and for enemies that a bullet passes through, their number
}
