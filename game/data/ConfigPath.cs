using Core.Client;
using Core.Client.Configs;
using Game.Client.Ability;
using Game.Client.Boss;
using Game.Client.Items;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Rate;

namespace Game.Client;

/// <summary>The list of all config files, with their ids and places.</summary>
public static class ConfigPath
{
    /// <summary>The folder with config files, both among the built-in resources and in the player's data folder.</summary>
    public const string LocalPath = "Configs";

    /// <summary>The address of the server with newer game data, such as "https://example.org". If empty, nothing is downloaded.</summary>
    public static string RemotePath { get; set; } = "";

    public static int BundleVersion => AssemblyInfo.BundleCode;

    /// <summary>All files, in the order in which they are downloaded.</summary>
    public static ConfigFile[] Files { get; } =
    [
        ConfigFile.Of<ShopConfigStorage>("config_shop", 0.8f),
        ConfigFile.Of<VehicleConfigStorage>("config_vehicles", 0.45f),
        ConfigFile.Of<LevelConfigStorage>("config_levels", 0.6f),
        ConfigFile.Of<LevelDescriptionConfigStorage>("config_level_descriptions", 0.6f),
        ConfigFile.Of<AbilityConfigStorage>("config_abilities", 0.4f),
        ConfigFile.Of<CommonConfigStorage>("config_common", 0.5f),
        ConfigFile.Of<EquipmentConfigStorage>("config_equipment", 0.65f),
        ConfigFile.Of<EquipmentBonusConfigStorage>("config_equipment_bonus", 0.65f),
        ConfigFile.Of<RewardsConfigStorage>("config_rewards", 0.7f),
        ConfigFile.Of<TalentsConfigStorage>("config_talents", 0.75f),
        ConfigFile.Of<PresetsConfigStorage>("config_presets", 0.55f),
        ConfigFile.Of<DailyRewardsConfigStorage>("config_daily_rewards", 0.82f),
        ConfigFile.Of<QuestTaskConfigStorage>("config_quest_tasks", 0.84f),
        ConfigFile.Of<SeasonsConfigStorage>("config_seasons", 0.86f),
        ConfigFile.Of<LeagueConfigStorage>("config_leagues", 0.612f),
        ConfigFile.Of<BossConfigStorage>("config_bosses", 0.625f),
        ConfigFile.Of<BossAbilityConfigStorage>("config_boss_abilities", 0.635f),
        ConfigFile.Of<RateWindowConfigStorage>("config_rate_windows", 0.52f),
        ConfigFile.Of<RateScheduleConfigStorage>("config_rate_schedules", 0.535f),
        ConfigFile.Of<CarnivalRewardsConfigStorage>("config_carnival_rewards", 0.88f),
    ];

    /// <summary>The id of each storage's file.</summary>
    public static OrderedDictionary<Type, string> Configs { get; } =
        new(Files.Select(file => KeyValuePair.Create(file.Storage, file.Description.Identifier)));

    /// <summary>The languages that the player can choose.</summary>
    public static Language[] AvailableLanguages { get; } = [Language.English];

    public static string GetIdentifier<T>() => Configs[typeof(T)];

    /// <summary>What <see cref="ConfigModule"/> needs to load the file of this storage.</summary>
    public static ConfigStorageDescription GetDescription<T>() => Files.First(file => file.Storage == typeof(T)).Description;

    public static string GetLocalConfigPath<T>() => GetLocalConfigPath(GetIdentifier<T>());

    public static string GetLocalConfigPath(string id) => $"{LocalPath}/{id}";

    public static string GetLocalizationIdentifier(Language language) => $"config_localization_{language.GetIsoCode()}";

    public static string GetLocalizationConfigPath(Language language) => GetLocalConfigPath(GetLocalizationIdentifier(language));

    public static string GetLocalVersionPath() => GetLocalConfigPath("version");

    public static string GetRemoteConfigPath(string id) => $"{RemotePath}/{BundleVersion}/configs/{id}.json";

    public static string GetRemoteVersionPath() => GetRemoteConfigPath("version");
}
