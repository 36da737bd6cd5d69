using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Presets;

/// <summary>What an obstacle withstands and what hitting it costs.</summary>
[JsonType("preset_obstacle_config")]
public class PresetObstacleConfig
{
    [JsonProperty("obstacle_type")] public string ObstacleType = ""; // its code in the sectors' markings
    [JsonProperty("health")] public int Health;
    [JsonProperty("damage")] public int Damage;
    [JsonProperty("braking")] public int Braking;
}
