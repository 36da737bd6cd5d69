using Core.Client.Json;
using Game.Client.Round;
using Newtonsoft.Json;

namespace Game.Client.Level;

/// <summary>One sector of a level: its road and what waits there. Lists belong together in pairs; positions are fractions of the path.</summary>
[JsonType("level_config")]
public class LevelConfig
{
    [JsonProperty("level_id")] public string LevelId = "";
    [JsonProperty("road_preset_id")] public string RoadPresetId = "";
    [JsonProperty("scene_name")] public string SceneName = "";
    [JsonProperty("modifier_health")] public float ModifierHealth = 1f;
    [JsonProperty("modifier_damage")] public float ModifierDamage = 1f;
    [JsonProperty("boss_id")] public string BossId = "";
    [JsonProperty("mini_boss_id")] public string MiniBossId = "";
    [JsonProperty("enemy_preset_id")] public List<string>? EnemyPresets;
    [JsonProperty("enemy_count")] public List<int>? EnemyCounts;
    [JsonProperty("obstacle_mask")] public List<string>? ObstacleMasks;
    [JsonProperty("obstacle_position")] public List<float>? ObstaclePositions;
    [JsonProperty("collectable_type")] public List<CollectableType>? CollectableTypes;
    [JsonProperty("collectable_position")] public List<float>? CollectablePositions;
}
