/*
 * Holds switches that are all false unless the JSON sets them, so a config without these keys
 * removes nothing from a ride; each switch is worded negatively, and true means disabled.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>Switches that remove parts of a ride, for testing.</summary>
    [JsonType("round_debug_config")]
    public class DebugConfig
    {
        [JsonProperty("is_collectables_disabled")] public bool IsCollectablesDisabled;
        [JsonProperty("is_obstacles_disabled")] public bool IsObstaclesDisabled;
        [JsonProperty("is_enemies_disabled")] public bool IsEnemiesDisabled;
        [JsonProperty("is_experience_disabled")] public bool IsExperienceDisabled;
        [JsonProperty("is_debug_disabled")] public bool IsDebugDisabled;
    }
}
