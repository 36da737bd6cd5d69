/*
 * Refreshes config storages in place, one set for the lobby and one for rides. Both methods first
 * check the main switch, then open a sheets session and pass the storages of each enabled group to
 * Update, which reads them one after another. A failure doesn't stop the remaining groups; it only
 * turns the final result to false. LoadingModule calls the lobby method in development, after the
 * ordinary config files have been loaded.
 */
using Core.Client.Configs;
using Core.Client.Configs.Sheets;
using Core.Client.Context;

namespace Game.Client;

/// <summary>Reads the game data anew from the design sheets, for the files that <see cref="DebugSettings"/> chooses.</summary>
public static partial class GlobalContextExtensions
{
    /// <summary>Reads the data that the lobby uses.</summary>
    /// <returns>False when a sheet contains a mistake, which the log explains; its old data stays.</returns>
    public static async Task<bool> UpdateAllLobbyConfig(this IClientContext context)
    {
        DebugSettings settings = DebugSettings.Instance;
        // True here means that nothing failed, not that anything was read.
        if (!settings.IsUpdateConfigs)
            return true;
        // The session is disposed when the method returns or throws, so it has to be declared
        // before the first update and outlive the last.
        using var session = new SheetsSession();
        bool isSound = true;
        if (settings.IsUpdateLevels)
        {
            // The operator &= doesn't short-circuit, so this group is read even after an earlier
            // failure. With && the remaining groups would be skipped.
            isSound &= await Update(
                context.GetLevelDescriptionConfigStorage(), context.GetLevelConfigStorage(), context.GetBossConfigStorage(),
                context.GetLeagueConfigStorage(), context.GetBossAbilityConfigStorage());
            // Has to follow the update, since the campaign is set up from the level storage just
            // read. It runs even if a sheet failed.
            context.GetLevelConfigStorage().InitializeCampaign(context);
        }
        // IsUpdateItems and IsUpdateEquipment both cover the equipment storage, so either switch
        // alone refreshes it.
        if (settings.IsUpdateItems)
            isSound &= await Update(context.GetEquipmentConfigStorage());
        if (settings.IsUpdateCommon)
        {
            isSound &= await Update(
                context.GetCommonConfigStorage(), context.GetRateWindowConfigStorage(), context.GetRateScheduleConfigStorage());
        }
        if (settings.IsUpdateEquipment)
            isSound &= await Update(context.GetEquipmentBonusConfigStorage(), context.GetEquipmentConfigStorage());
        if (settings.IsUpdateRewards)
            isSound &= await Update(
                context.GetSeasonsConfigStorage(), context.GetRewardsConfigStorage(), context.GetDailyRewardsConfigStorage(),
                context.GetQuestTaskConfigStorage(), context.GetCarnivalRewardsConfigStorage());
        if (settings.IsUpdateTalents)
            isSound &= await Update(context.GetTalentsConfigStorage());
        if (settings.IsUpdateShop)
            isSound &= await Update(context.GetShopConfigStorage());
        return isSound;
    }

    /// <summary>Reads the data that rides use.</summary>
    /// <returns>False when a sheet contains a mistake, which the log explains; its old data stays.</returns>
    public static async Task<bool> UpdateAllBattleConfig(this IClientContext context)
    {
        DebugSettings settings = DebugSettings.Instance;
        if (!settings.IsUpdateConfigs)
            return true;
        using var session = new SheetsSession();
        bool isSound = true;
        if (settings.IsUpdateVehicles)
            isSound &= await Update(context.GetVehicleConfigStorage());
        // Levels are shared with the lobby method, so the campaign has to be set up again here as
        // well.
        if (settings.IsUpdateLevels)
        {
            isSound &= await Update(
                context.GetLevelDescriptionConfigStorage(), context.GetLevelConfigStorage(), context.GetLeagueConfigStorage(),
                context.GetBossConfigStorage(), context.GetBossAbilityConfigStorage());
            context.GetLevelConfigStorage().InitializeCampaign(context);
        }
        if (settings.IsUpdateAbilities)
            isSound &= await Update(context.GetAbilityConfigStorage());
        if (settings.IsUpdatePresets)
            isSound &= await Update(context.GetPresetsConfigStorage());
        return isSound;
    }

    /// <summary>
    /// Gives true only if all the storages were updated; one failure doesn't keep the later ones
    /// from being read.
    /// </summary>
    private static async Task<bool> Update(params IConfigStorage[] storages)
    {
        bool isSound = true;
        // The path is looked up by the storage's runtime type, so a new kind of storage needs its
        // own entry in ConfigPath.Configs.
        foreach (IConfigStorage storage in storages)
            isSound &= await ConfigLifeUpdater.UpdateStorage(ConfigPath.Configs[storage.GetType()], storage);
        return isSound;
    }
}
