using Core.Client.Json;
using Game.Client.Round;
using Newtonsoft.Json;

namespace Game.Client.Level;

/// <summary>
/// One sector of a level: its road and what is on it. Lists with the same beginning of their names belong together, entry by
/// entry. Positions are parts of the sector's path, 0 to 1.
/// </summary>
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

    /// <summary>Whether this is an empty copy of the level's last sector, used behind the finish.</summary>
    [JsonIgnore] public bool IsLast;

    /// <summary>Whether this is the sector in which a new player learns to drive.</summary>
    [JsonIgnore] public bool IsTutorial;

    /// <summary>Fills the caller's dictionary with the number of enemies of each preset.</summary>
    public void SetEnemies(IDictionary<string, int> result)
    {
        result.Clear();
        if (EnemyPresets == null || EnemyCounts == null)
            return;

        foreach (var (preset, count) in EnemyPresets.Zip(EnemyCounts))
            if (!string.IsNullOrEmpty(preset) && count > 0)
                result[preset] = count;
    }

    /// <summary>Fills the caller's list with the rows of obstacles.</summary>
    public void SetObstacles(IList<(string mask, float position)> result)
    {
        result.Clear();
        if (ObstacleMasks == null || ObstaclePositions == null)
            return;

        foreach (var (mask, position) in ObstacleMasks.Zip(ObstaclePositions))
            if (!string.IsNullOrEmpty(mask) && position > 0)
                result.Add((mask, position));
    }

    /// <summary>Fills the caller's list with the pickups.</summary>
    public void SetCollectables(List<(CollectableType type, float position)> result)
    {
        result.Clear();
        if (CollectableTypes == null || CollectablePositions == null)
            return;

        foreach (var (type, position) in CollectableTypes.Zip(CollectablePositions))
            if (position > 0)
                result.Add((type, position));
    }

    /// <summary>The same road with nothing on it, for the way behind the finish.</summary>
    public LevelConfig GetAsLast() =>
        new() { LevelId = LevelId, SceneName = SceneName, RoadPresetId = RoadPresetId, IsLast = true };
}
