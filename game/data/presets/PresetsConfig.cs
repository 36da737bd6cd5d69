/*
 * Gathers the presets of all four kinds. PresetsConfigParser finds the lists by reflection and
 * drops records whose list is null, so each starts out empty rather than null.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Presets;

/// <summary>Settings that sectors refer to by id.</summary>
[JsonType("presets_config")]
public class PresetsConfig
{
    /// <summary>
    /// The order matters: the first entry is the fallback when GetCamera finds no preset for a
    /// condition.
    /// </summary>
    [JsonProperty("preset_camera")] public List<PresetCameraConfig> PresetCameraConfigs = [];
    [JsonProperty("preset_road")] public List<PresetRoadConfig> PresetRoadConfigs = [];
    [JsonProperty("preset_enemy")] public List<PresetEnemyConfig> PresetEnemyConfigs = [];
    [JsonProperty("preset_obstacle")] public List<PresetObstacleConfig> PresetObstacleConfigs = [];
}
