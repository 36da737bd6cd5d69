/*
 * Gives every context the same short way to the loaded game data. Each public method names one
 * storage type and passes it to GetStorage, which goes from the context to its application's
 * global context and asks the ConfigModule there. It therefore doesn't matter whether the caller
 * holds the global context or another one of the same application. The types asked for are those
 * listed in ConfigPath.Files, and GetCommonConfig goes one step further, to the record inside its
 * storage.
 */
using Core.Client.Configs;
using Core.Client.Context;
using Game.Client.Ability;
using Game.Client.Boss;
using Game.Client.Items;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Rate;

namespace Game.Client;

/// <summary>Access to the game data from any context, possible after <see cref="ConfigLoadedEvent"/>.</summary>
public static partial class GlobalContextExtensions
{
    /// <summary>
    /// Takes the config out of its storage. The "!" only silences the compiler, so call this once
    /// the data is loaded, as NotificationModule does in its handler of ConfigLoadedEvent.
    /// </summary>
    public static CommonConfig GetCommonConfig(this IClientContext context) => context.GetCommonConfigStorage().GetConfig()!;

    public static CommonConfigStorage GetCommonConfigStorage(this IClientContext context) =>
        context.GetStorage<CommonConfigStorage>();

    public static ShopConfigStorage GetShopConfigStorage(this IClientContext context) =>
        context.GetStorage<ShopConfigStorage>();

    public static VehicleConfigStorage GetVehicleConfigStorage(this IClientContext context) =>
        context.GetStorage<VehicleConfigStorage>();

    public static LevelConfigStorage GetLevelConfigStorage(this IClientContext context) =>
        context.GetStorage<LevelConfigStorage>();

    /// <summary>
    /// Descriptions come from a file of their own, "config_level_descriptions", apart from the
    /// levels in "config_levels".
    /// </summary>
    public static LevelDescriptionConfigStorage GetLevelDescriptionConfigStorage(this IClientContext context) =>
        context.GetStorage<LevelDescriptionConfigStorage>();

    public static AbilityConfigStorage GetAbilityConfigStorage(this IClientContext context) =>
        context.GetStorage<AbilityConfigStorage>();

    public static EquipmentConfigStorage GetEquipmentConfigStorage(this IClientContext context) =>
        context.GetStorage<EquipmentConfigStorage>();

    public static EquipmentBonusConfigStorage GetEquipmentBonusConfigStorage(this IClientContext context) =>
        context.GetStorage<EquipmentBonusConfigStorage>();

    public static RewardsConfigStorage GetRewardsConfigStorage(this IClientContext context) =>
        context.GetStorage<RewardsConfigStorage>();

    public static TalentsConfigStorage GetTalentsConfigStorage(this IClientContext context) =>
        context.GetStorage<TalentsConfigStorage>();

    public static PresetsConfigStorage GetPresetsConfigStorage(this IClientContext context) =>
        context.GetStorage<PresetsConfigStorage>();

    public static DailyRewardsConfigStorage GetDailyRewardsConfigStorage(this IClientContext context) =>
        context.GetStorage<DailyRewardsConfigStorage>();

    public static QuestTaskConfigStorage GetQuestTaskConfigStorage(this IClientContext context) =>
        context.GetStorage<QuestTaskConfigStorage>();

    public static SeasonsConfigStorage GetSeasonsConfigStorage(this IClientContext context) =>
        context.GetStorage<SeasonsConfigStorage>();

    public static LeagueConfigStorage GetLeagueConfigStorage(this IClientContext context) =>
        context.GetStorage<LeagueConfigStorage>();

    public static BossConfigStorage GetBossConfigStorage(this IClientContext context) =>
        context.GetStorage<BossConfigStorage>();

    public static BossAbilityConfigStorage GetBossAbilityConfigStorage(this IClientContext context) =>
        context.GetStorage<BossAbilityConfigStorage>();

    public static RateWindowConfigStorage GetRateWindowConfigStorage(this IClientContext context) =>
        context.GetStorage<RateWindowConfigStorage>();

    public static RateScheduleConfigStorage GetRateScheduleConfigStorage(this IClientContext context) =>
        context.GetStorage<RateScheduleConfigStorage>();

    public static CarnivalRewardsConfigStorage GetCarnivalRewardsConfigStorage(this IClientContext context) =>
        context.GetStorage<CarnivalRewardsConfigStorage>();

    /// <summary>
    /// Looks in the global context, not in the one that was passed. Neither "!" checks anything at
    /// run time: without a ConfigModule this line throws a NullReferenceException, while a null
    /// storage would be handed on and fail only where the caller uses it. A new accessor needs a
    /// type that ConfigPath.Files also lists.
    /// </summary>
    private static T GetStorage<T>(this IClientContext context) where T : class =>
        context.Application.GlobalContext.Get<ConfigModule>()!.GetConfigStorage<T>()!;
}
