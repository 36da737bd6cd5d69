using Core.Client;
using Core.Client.Configs;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;
using Game.Client.Analytics;
using Game.Client.Boss;
using Game.Client.Items;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Rate;

namespace Game.Client;

/// <summary>Brings the game from its start to the lobby, or to the tutorial ride. Nothing online can hold it up for good.</summary>
public sealed class LoadingModule : IClientContextModule
{
    /// <summary>The files in their order, each with the progress that the bar shows meanwhile.</summary>
    private static readonly (float Progress, ConfigStorageDescription File)[] ConfigFiles =
    [
        (0.4f, ConfigPath.GetDescription<AbilityConfigStorage>()),
        (0.45f, ConfigPath.GetDescription<VehicleConfigStorage>()),
        (0.5f, ConfigPath.GetDescription<CommonConfigStorage>()),
        (0.52f, ConfigPath.GetDescription<RateWindowConfigStorage>()),
        (0.535f, ConfigPath.GetDescription<RateScheduleConfigStorage>()),
        (0.55f, ConfigPath.GetDescription<PresetsConfigStorage>()),
        (0.6f, ConfigPath.GetDescription<LevelConfigStorage>()),
        (0.6f, ConfigPath.GetDescription<LevelDescriptionConfigStorage>()),
        (0.612f, ConfigPath.GetDescription<LeagueConfigStorage>()),
        (0.625f, ConfigPath.GetDescription<BossConfigStorage>()),
        (0.635f, ConfigPath.GetDescription<BossAbilityConfigStorage>()),
        (0.65f, ConfigPath.GetDescription<EquipmentConfigStorage>()),
        (0.65f, ConfigPath.GetDescription<EquipmentBonusConfigStorage>()),
        (0.7f, ConfigPath.GetDescription<RewardsConfigStorage>()),
        (0.75f, ConfigPath.GetDescription<TalentsConfigStorage>()),
        (0.8f, ConfigPath.GetDescription<ShopConfigStorage>()),
        (0.82f, ConfigPath.GetDescription<DailyRewardsConfigStorage>()),
        (0.84f, ConfigPath.GetDescription<QuestTaskConfigStorage>()),
        (0.86f, ConfigPath.GetDescription<SeasonsConfigStorage>()),
        (0.88f, ConfigPath.GetDescription<CarnivalRewardsConfigStorage>()),
    ];

    private IClientContext _context = null!;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load()
    {
        new AnalyticsEvent.ConfigsStartLoad().Launch();
        await LoadConfigs();
        new ConfigLoadedEvent().Launch();
        new AnalyticsEvent.ConfigsFinishLoad().Launch();
        await _context.GetApplication().SwitchToLobby();
    }

    public Task Unload() => Wait.NextFrame();

    private async Task LoadConfigs()
    {
        var configModule = _context.GetGlobal<ConfigModule>();
        bool isPersistent = await ConfigCloudVersioning.IsCanLoadPersistentConfig();
        foreach ((_, ConfigStorageDescription file) in ConfigFiles)
            await configModule.LoadConfigAsync(file, isPersistent);

        LevelConfigStorage levels = _context.GetLevelConfigStorage();
        levels.InitializeCampaign(_context);
        levels.Validate(_context);
    }
}
