using Core.Client;
using Core.Client.Configs;
using Engine;
using Game.Client.Boss;
using Game.Client.Level;
using Game.Client.Presets;
using Newtonsoft.Json.Linq;

namespace Game.Client;

/// <summary>Checks whether the game can run with downloaded data. If not, it keeps the old data.</summary>
public static class ConfigSetCheck
{
    /// <summary>The most enemies of a kind that a sector may have. A typing mistake beyond this could freeze the game.</summary>
    private const int MostAtOnce = 200;

    /// <summary>Checks a set of game data.</summary>
    /// <param name="read">Returns the text of a file by its id.</param>
    /// <param name="readBuiltIn">Returns the built-in text of a file by its id.</param>
    /// <returns>What is wrong; null if the set can be used.</returns>
    public static async Task<string?> FindProblem(Func<string, string> read, Func<string, string> readBuiltIn)
    {
        string texts = ConfigPath.GetLocalizationIdentifier(LocalizationModule.SettingsLanguage);
        Dictionary<Type, IConfigStorage> storages = [];
        foreach (ConfigFile file in ConfigPath.Files.Append(ConfigFile.Of<LocalizationConfigStorage>(texts, 0)))
        {
            string id = file.Description.Identifier;
            IConfigStorage storage = storages[file.Storage] = file.Description.Creator();
            if (!await storage.InitializeAsync(read(id), 0, id))
                return $"{id} cannot be read";
            if (FindGap(JObject.Parse(read(id)), JObject.Parse(readBuiltIn(id)), IsRecord(storage)) is { } gap)
                return $"{id} has no {gap}";
        }
        return FindCrowd(Get<CommonConfigStorage>().GetConfig()!) ?? FindDeadEnd(
            Get<VehicleConfigStorage>(), Get<LevelConfigStorage>(), Get<LevelDescriptionConfigStorage>(),
            Get<PresetsConfigStorage>().GetConfig()!, Get<BossConfigStorage>());

        T Get<T>() => (T)storages[typeof(T)];
    }

    private static bool IsRecord(IConfigStorage storage) =>
        storage.GetType().BaseType is { IsGenericType: true } kind && kind.GetGenericTypeDefinition() == typeof(SingleConfigStorage<>);

    /// <summary>
    /// Finds missing parts. A list of records may change but not be empty; a file with a single record must have all parts.
    /// </summary>
    private static string? FindGap(JObject set, JObject builtIn, bool isRecord)
    {
        if (set["data"] is not JObject { Count: > 0 } data)
            return "data";
        if (!isRecord)
            return null;
        return ((JObject)builtIn["data"]!).Properties()
            .FirstOrDefault(part => part.Value is JContainer { Count: > 0 } && data[part.Name] is not JContainer { Count: > 0 })?.Name;
    }

    private static string? FindCrowd(CommonConfig common)
    {
        int mostOfChunk = Math.Max(common.Tutorial.RoundChunkEnemyCount, common.Tutorial.RoundChunkExperienceCount);
        int most = Math.Max(common.RoundCommon.CollectableCoinsCount, mostOfChunk);
        return most > MostAtOnce ? $"no road can hold {most} things" : null;
    }

    /// <summary>Checks that the records which every player needs exist.</summary>
    private static string? FindDeadEnd(
        VehicleConfigStorage vehicles, LevelConfigStorage levels, LevelDescriptionConfigStorage descriptions,
        PresetsConfig presets, BossConfigStorage bosses)
    {
        VehicleId first = new CommonConfig.DefaultConfig().DefaultVehicleId;
        if (vehicles.GetConfig(first) == null)
            return $"there is no {first}";
        var skies = JObject.Parse(Resources.ReadText("Models/sky")!);
        foreach (var (level, description) in descriptions.Data)
        {
            if (!skies.ContainsKey($"hangar_{description.ColoringId}"))
                return $"{level} needs the sky \"{description.ColoringId}\"";
            if (levels.GetSectors(level) is not { Count: > 0 } sectors)
                return $"{level} has no road";
            foreach (LevelConfig sector in sectors)
            {
                if (Resources.Locate($"Scenes/{sector.SceneName}", ".json") == null)
                    return $"{level} needs the piece of road \"{sector.SceneName}\"";
                if (!presets.PresetRoadConfigs.Exists(road => road.PresetId == sector.RoadPresetId))
                    return $"{level} needs the road \"{sector.RoadPresetId}\"";
                string? missing = (sector.EnemyPresets ?? []).Find(enemy =>
                    !string.IsNullOrEmpty(enemy) && !presets.PresetEnemyConfigs.Exists(preset => preset.PresetId == enemy));
                if (missing != null)
                    return $"{level} needs the enemy \"{missing}\"";
                if (sector.EnemyCounts?.Exists(count => count > MostAtOnce) == true)
                    return $"{level} has more enemies than a road can hold";
                foreach (string boss in (ReadOnlySpan<string>)[sector.BossId, sector.MiniBossId])
                {
                    if (boss != "" && bosses.GetConfig(boss) == null)
                        return $"{level} needs the boss \"{boss}\"";
                }
            }
        }
        return null;
    }
}
