using Core.Client.Configs;
using Engine;

namespace Game.Client.Presets;

/// <summary>Finds presets by their ids. For an unknown id the first preset of that kind is used.</summary>
public class PresetsConfigStorage : SingleConfigStorage<PresetsConfig>
{
    private List<float> _conditionsCamera = [];
    private Dictionary<float, PresetCameraConfig> _indexCamera = [];
    private Dictionary<string, PresetRoadConfig> _indexRoads = [];
    private Dictionary<string, PresetEnemyConfig> _indexEnemies = [];
    private Dictionary<string, PresetObstacleConfig> _indexObstacles = [];

    /// <summary>The progress at which each camera preset ends, in ascending order.</summary>
    public IReadOnlyList<float> ConditionsCamera => _conditionsCamera;

    public PresetCameraConfig GetCamera(float condition)
    {
        if (_indexCamera.TryGetValue(condition, out var preset))
            return preset;

        Log.Error($"no camera with condition = {condition}");
        return GetConfig()?.PresetCameraConfigs.FirstOrDefault() ?? new PresetCameraConfig();
    }

    public PresetRoadConfig GetRoadConfig(string presetId)
    {
        if (_indexRoads.TryGetValue(presetId, out var preset))
            return preset;

        Log.Error($"no road with preset = {presetId}");
        return GetConfig()?.PresetRoadConfigs.FirstOrDefault() ?? new PresetRoadConfig();
    }

    public PresetEnemyConfig GetEnemyConfig(string presetId)
    {
        if (_indexEnemies.TryGetValue(presetId, out var preset))
            return preset;

        Log.Error($"no enemy with preset = {presetId}");
        return GetConfig()?.PresetEnemyConfigs.FirstOrDefault() ?? new PresetEnemyConfig();
    }

    public PresetObstacleConfig? GetObstacleConfig(string? obstacleType) =>
        string.IsNullOrEmpty(obstacleType) ? null : _indexObstacles.GetValueOrDefault(obstacleType);

    protected override void OnConfigInitialized(PresetsConfig? config)
    {
        config ??= new PresetsConfig();
        // All are made before the first is replaced: if one of them fails, all former ones stay.
        var cameras = Index(config.PresetCameraConfigs, preset => preset.Condition);
        var roads = Index(config.PresetRoadConfigs, preset => preset.PresetId);
        var enemies = Index(config.PresetEnemyConfigs, preset => preset.PresetId);
        var obstacles = Index(config.PresetObstacleConfigs, preset => preset.ObstacleType);
        _conditionsCamera = [.. config.PresetCameraConfigs.Select(preset => preset.Condition)];
        _indexCamera = cameras;
        _indexRoads = roads;
        _indexEnemies = enemies;
        _indexObstacles = obstacles;
    }

    /// <summary>Sorts presets by a key. If two have the same one, the last counts.</summary>
    private static Dictionary<TKey, T> Index<TKey, T>(List<T> presets, Func<T, TKey> key) where TKey : notnull
    {
        var index = new Dictionary<TKey, T>();
        foreach (var preset in presets)
            index[key(preset)] = preset;
        return index;
    }
}
