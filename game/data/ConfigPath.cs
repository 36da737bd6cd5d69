using Core.Client;
using Core.Client.Configs;
using Game.Client.Ability;
using Game.Client.Boss;
using Game.Client.Items;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Rate;

namespace Game.Client;

/// <summary>The config files: their ids, and where their copies lie.</summary>
public static class ConfigPath
{
    /// <summary>The folder of the built-in copies and of the downloaded ones.</summary>
    public const string LocalPath = "Configs";

    /// <summary>Scheme and host of the content server. Without one nothing is ever fetched.</summary>
    public static string RemotePath { get; set; } = "";

    public static int BundleVersion => AssemblyInfo.BundleCode;

    /// <summary>Storage to file id, in the order in which they are downloaded.</summary>
    public static OrderedDictionary<Type, string> Configs { get; } = new()
    {
        [typeof(ShopConfigStorage)] = "config_shop",
        [typeof(VehicleConfigStorage)] = "config_vehicles",
        [typeof(LevelConfigStorage)] = "config_levels",
        [typeof(LevelDescriptionConfigStorage)] = "config_level_descriptions",
        [typeof(AbilityConfigStorage)] = "config_abilities",
        [typeof(CommonConfigStorage)] = "config_common",
        [typeof(EquipmentConfigStorage)] = "config_equipment",
        [typeof(EquipmentBonusConfigStorage)] = "config_equipment_bonus",
        [typeof(RewardsConfigStorage)] = "config_rewards",
        [typeof(TalentsConfigStorage)] = "config_talents",
        [typeof(PresetsConfigStorage)] = "config_presets",
        [typeof(DailyRewardsConfigStorage)] = "config_daily_rewards",
        [typeof(QuestTaskConfigStorage)] = "config_quest_tasks",
        [typeof(SeasonsConfigStorage)] = "config_seasons",
        [typeof(LeagueConfigStorage)] = "config_leagues",
        [typeof(BossConfigStorage)] = "config_bosses",
        [typeof(BossAbilityConfigStorage)] = "config_boss_abilities",
        [typeof(RateWindowConfigStorage)] = "config_rate_windows",
        [typeof(RateScheduleConfigStorage)] = "config_rate_schedules",
        [typeof(CarnivalRewardsConfigStorage)] = "config_carnival_rewards",
    };

    /// <summary>What the player can choose from.</summary>
    public static Language[] AvailableLanguages { get; } = [Language.English];

    public static string GetIdentifier<T>() => Configs[typeof(T)];

    /// <summary>What the config module needs to load the file of a storage.</summary>
    public static ConfigStorageDescription GetDescription<T>() where T : IConfigStorage, new() =>
        new(() => new T(), GetIdentifier<T>(), GetLocalConfigPath<T>());

    public static string GetLocalConfigPath<T>() => GetLocalConfigPath(GetIdentifier<T>());

    public static string GetLocalConfigPath(string id) => $"{LocalPath}/{id}";

    public static string GetLocalizationIdentifier(Language language) => $"config_localization_{language.GetIsoCode()}";

    public static string GetLocalizationConfigPath(Language language) => GetLocalConfigPath(GetLocalizationIdentifier(language));

    public static string GetLocalVersionPath() => GetLocalConfigPath("version");

    public static string GetRemoteConfigPath(string id) => $"{RemotePath}/{BundleVersion}/configs/{id}.json";

    public static string GetRemoteVersionPath() => GetRemoteConfigPath("version");
}
