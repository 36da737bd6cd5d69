using Core.Client.Configs;
using Game.Client.Boss;
using Game.Client.Level;
using Game.Client.Presets;
using Newtonsoft.Json.Linq;

namespace Game.Client;

/// <summary>Whether the game could run on a set of downloaded data. Better the old data than half of the new.</summary>
public static class ConfigSetCheck
{
    /// <summary>Of one kind in a sector, far more than any level has. A slip of the keyboard would hold up the game for good.</summary>
    private const int MostAtOnce = 200;

    /// <param name="read">Gives the text of a file by its id.</param>
    /// <param name="readBuiltIn">The same of the set that came with the game.</param>
    /// <returns>What is wrong with it; nothing for a good set.</returns>
    public static async Task<string?> FindProblem(Func<string, string> read, Func<string, string> readBuiltIn)
    {
        Dictionary<Type, IConfigStorage> storages = [];
        foreach (ConfigFile file in ConfigPath.Files)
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

    /// <summary>Records may come and go, but not all of them; the one record of a file keeps its parts.</summary>
    private static string? FindGap(JObject set, JObject builtIn, bool isRecord)
    {
        if (set["data"] is not JObject { Count: > 0 } data)
            return "data";
        return isRecord
            ? ((JObject)builtIn["data"]!).Properties().FirstOrDefault(part => part.Value is JContainer { Count: > 0 } && data[part.Name] is not JContainer { Count: > 0 })?.Name
            : null;
    }

    private static string? FindCrowd(CommonConfig common)
    {
        int most = Math.Max(common.RoundCommon.CollectableCoinsCount, Math.Max(common.Tutorial.RoundChunkEnemyCount, common.Tutorial.RoundChunkExperienceCount));
        return most > MostAtOnce ? $"no road can hold {most} things" : null;
    }

    /// <summary>What every player meets has to lead somewhere.</summary>
    private static string? FindDeadEnd(
        VehicleConfigStorage vehicles, LevelConfigStorage levels, LevelDescriptionConfigStorage descriptions, PresetsConfig presets, BossConfigStorage bosses)
    {
        VehicleId first = new CommonConfig.DefaultConfig().DefaultVehicleId;
        if (vehicles.GetConfig(first) == null)
            return $"there is no {first}";
        foreach (string level in descriptions.Data.Keys)
        {
            if (levels.GetSectors(level) is not { Count: > 0 } sectors)
                return $"{level} has no road";
            foreach (LevelConfig sector in sectors)
            {
                if (!presets.PresetRoadConfigs.Exists(road => road.PresetId == sector.RoadPresetId))
                    return $"{level} needs the road \"{sector.RoadPresetId}\"";
                if ((sector.EnemyPresets ?? []).Find(enemy => !presets.PresetEnemyConfigs.Exists(preset => preset.PresetId == enemy)) is { } missing)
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
