using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Analytics;
using Game.Client.Season;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Creates the lobby's interface and switches between its tabs.</summary>
public sealed class LobbyLifecycleModule : IClientContextModule, ILobby
{
    /// <summary>The windows of the lobby that may be open while it can show something by itself.</summary>
    public readonly Type[] LobbyCommonWindows =
    [
        typeof(LobbyInterfaceWidget), typeof(LobbyResourcesWidget), typeof(LobbyEquipmentWidget), typeof(ShopWindow), typeof(TalentsWindow),
        typeof(LobbyBattleWidget),
    ];

    /// <summary>The global windows that may be open while the lobby can show something by itself.</summary>
    public readonly Type[] GlobalCommonWindows = [typeof(BlinkWindow), typeof(CurrencyWidget), typeof(TutorialShadingWidget)];

    [FromContext(IsGlobal = true)] private readonly UIModule _globalUIModule = null!;
    [FromContext] private readonly UIModule _localUIModule = null!;
    [FromContext] private readonly GamePerformanceModule _gamePerformanceModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly SeasonModule _seasonsModule = null!;
    [FromContext] private readonly DailyRewardsModule _dailyRewardsModule = null!;
    [FromContext] private readonly LobbyTutorialModule _tutorialModule = null!;
    private bool _isPresentDue;

    /// <summary>Only for the tab bar. All other code must use the tab bar to switch tabs.</summary>
    public LobbyMenuTransition MenuTransition { get; private set; } = null!;

    private LobbyInterfaceNavigation Navigation => _localUIModule.GetWindow<LobbyInterfaceWidget>()!.Navigation;

    public void Setup(IClientContext context) => MenuTransition = new LobbyMenuTransition(context);

    public async Task Load()
    {
        // A frame in between lets the loading screen's animation continue.
        await Wait.NextFrame();
        // Creates the cards for a large collection now, because that takes long.
        _localUIModule.Preload<LobbyEquipmentWidget>(withOpen: true);
        if (_equipmentModule.HasAnyMerge())
        {
            _localUIModule.Preload<LobbyMergeWindow>(withOpen: true);
            _localUIModule.Preload<MergeBatchAnimationWindow>();
        }
        await Wait.NextFrame();
        // The tab bar opens the battle tab when it is shown.
        await _localUIModule.AwaitShow<LobbyInterfaceWidget>();
        await _localUIModule.AwaitShow<LobbyResourcesWidget>();
        await Wait.NextFrame();
        _localUIModule.Preload<SeasonWindow>();
        new LobbyLoadedEvent().Launch();
        new AnalyticsEvent.LobbyReady().Launch();
        _gamePerformanceModule.OnRoundLoadingEnd();
        _gamePerformanceModule.Flush();
        if (_seasonsModule.IsSeasonsAvailable && _dailyRewardsModule.CanForcePresentShow() && _dailyRewardsModule.IsCalendarAvailable())
        {
            // Don't show the reward if the tutorial is about to open the same window.
            if (_tutorialModule.CanStart<LobbyTutorialScenarioSeasons>())
                Log.Info("!! skip daily present");
            else
                ScheduleDailyPresent().Forget();
        }
        _tutorialModule.Enable();
    }

    // These all use the tab bar, so that it always shows the right tab.

    public void SwitchToSeason(SeasonTab tab) => Navigation.ShowSeason(tab);

    public void SwitchToEquipment() => Navigation.ShowEquipment();

    public void SwitchToBattle() => Navigation.ShowBattle();

    public void SwitchToShop(InventoryItemId itemId) => Navigation.ShowShop(itemId);

    public void SwitchToShop(ShopConfig config) => Navigation.ShowShop(config);

    /// <summary>
    /// Whether the lobby can open a window by itself. Not while a finger is on the screen, because it could press something in
    /// that window.
    /// </summary>
    public bool IsLobbyInterfaceReadyForShowing() =>
        Input.TouchCount == 0
        && _localUIModule.IsOnlyWindowsOpened(LobbyCommonWindows) && _globalUIModule.IsOnlyWindowsOpened(GlobalCommonWindows)
        && !_tutorialModule.IsScenarioHandling && !_isPresentDue && !_dailyRewardsModule.IsOpening;

    public void ShowRewards(RewardArgs rewards) => _localUIModule.Show<LobbyItemsRewardsWindow>(rewards);

    public void ShowRewards(Source source, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items) =>
        ShowRewards(new RewardArgs(source, equipment, items));

    public void ShowChest(ChestBoxWidget.Color color, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items) =>
        _localUIModule.Show<ChestWindow>(new ChestWindowArgs(color, equipment, items));

    public void ShowLevelReward(int level, Dictionary<InventoryItemId, int> items) =>
        _localUIModule.Show<LobbyExperienceRewardsWindow>(new LobbyExperienceRewardsWindowArgs(level, items));

    /// <summary>Shows the daily reward when the lobby is ready.</summary>
    private async Task ScheduleDailyPresent()
    {
        _isPresentDue = true;
        _localUIModule.SwitchManualBlocker(true);
        try
        {
            await Wait.Seconds(1);
            SwitchToSeason(SeasonTab.Daily);
        }
        finally
        {
            _localUIModule.SwitchManualBlocker(false);
            _isPresentDue = false;
        }
    }
}
