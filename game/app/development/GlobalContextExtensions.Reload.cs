using Core.Client.Configs;
using Core.Client.Configs.Sheets;
using Core.Client.Context;

namespace Game.Client;

/// <summary>Reads the game data anew from the design sheets, group by group, while the switchboard says so.</summary>
public static partial class GlobalContextExtensions
{
    public static async Task UpdateAllLobbyConfig(this IClientContext context)
    {
        DebugSettings settings = DebugSettings.Instance;
        if (!settings.IsUpdateConfigs)
            return;
        if (settings.IsUpdateLevels)
        {
            await Update(context.GetLevelDescriptionConfigStorage(), context.GetLevelConfigStorage(), context.GetBossConfigStorage(),
                context.GetLeagueConfigStorage(), context.GetBossAbilityConfigStorage());
            context.GetLevelConfigStorage().InitializeCampaign(context);
        }
        if (settings.IsUpdateItems)
            await Update(context.GetEquipmentConfigStorage());
        if (settings.IsUpdateCommon)
            await Update(context.GetCommonConfigStorage(), context.GetRateWindowConfigStorage(), context.GetRateScheduleConfigStorage());
        if (settings.IsUpdateEquipment)
            await Update(context.GetEquipmentBonusConfigStorage(), context.GetEquipmentConfigStorage());
        if (settings.IsUpdateRewards)
            await Update(context.GetSeasonsConfigStorage(), context.GetRewardsConfigStorage(), context.GetDailyRewardsConfigStorage(),
                context.GetQuestTaskConfigStorage(), context.GetCarnivalRewardsConfigStorage());
        if (settings.IsUpdateTalents)
            await Update(context.GetTalentsConfigStorage());
        if (settings.IsUpdateShop)
            await Update(context.GetShopConfigStorage());
    }

    public static async Task UpdateAllBattleConfig(this IClientContext context)
    {
        DebugSettings settings = DebugSettings.Instance;
        if (!settings.IsUpdateConfigs)
            return;
        if (settings.IsUpdateVehicles)
            await Update(context.GetVehicleConfigStorage());
        if (settings.IsUpdateLevels)
        {
            await Update(context.GetLevelDescriptionConfigStorage(), context.GetLevelConfigStorage(), context.GetLeagueConfigStorage(),
                context.GetBossConfigStorage(), context.GetBossAbilityConfigStorage());
            context.GetLevelConfigStorage().InitializeCampaign(context);
        }
        if (settings.IsUpdateAbilities)
            await Update(context.GetAbilityConfigStorage());
        if (settings.IsUpdatePresets)
            await Update(context.GetPresetsConfigStorage());
    }

    private static async Task Update(params IConfigStorage[] storages)
    {
        foreach (IConfigStorage storage in storages)
            await ConfigLifeUpdater.UpdateStorage(ConfigPath.Configs[storage.GetType()], storage);
    }
}
