using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Presets;

/// <summary>An obstacle's strength, and the damage that the kart takes from it.</summary>
[JsonType("preset_obstacle_config")]
public class PresetObstacleConfig
{
    [JsonProperty("obstacle_type")] public string ObstacleType = ""; // its code in the obstacle masks of sectors
    [JsonProperty("health")] public int Health;
    [JsonProperty("damage")] public int Damage;
    [JsonProperty("braking")] public int Braking;
}
