using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Analytics;
using Game.Client.Season;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Brings up the lobby's interface, and is the one door to its tabs.</summary>
public sealed class LobbyLifecycleModule : IClientContextModule, ILobby
{
    /// <summary>What may be open while the lobby counts as idle.</summary>
    public readonly Type[] LobbyCommonWindows =
    [
        typeof(LobbyInterfaceWidget), typeof(LobbyResourcesWidget), typeof(LobbyEquipmentWidget), typeof(ShopWindow), typeof(TalentsWindow),
        typeof(LobbyBattleWidget),
    ];

    /// <summary>The same above all contexts.</summary>
    public readonly Type[] GlobalCommonWindows = [typeof(BlinkWindow), typeof(CurrencyWidget), typeof(TutorialShadingWidget)];

    [FromContext(IsGlobal = true)] private readonly UIModule _globalUIModule = null!;
    [FromContext] private readonly UIModule _localUIModule = null!;
    [FromContext] private readonly GamePerformanceModule _gamePerformanceModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly SeasonModule _seasonsModule = null!;
    [FromContext] private readonly DailyRewardsModule _dailyRewardsModule = null!;
    [FromContext] private readonly LobbyTutorialModule _tutorialModule = null!;
    private bool _isPresentDue;

    /// <summary>For the tab bar alone; everybody else asks the bar.</summary>
    public LobbyMenuTransition MenuTransition { get; private set; } = null!;

    private LobbyInterfaceNavigation Navigation => _localUIModule.GetWindow<LobbyInterfaceWidget>()!.Navigation;

    public void Setup(IClientContext context) => MenuTransition = new LobbyMenuTransition(context);

    public async Task Load()
    {
        // What moves on the curtain shall not stand still for all of it together.
        await Wait.NextFrame();
        // A large collection takes its time, so its cards are made behind the curtain.
        _localUIModule.Preload<LobbyEquipmentWidget>(withOpen: true);
        if (_equipmentModule.HasAnyMerge())
        {
            _localUIModule.Preload<LobbyMergeWindow>(withOpen: true);
            _localUIModule.Preload<MergeBatchAnimationWindow>();
        }
        await Wait.NextFrame();
        // Showing the tab bar opens the battle tab.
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
            // The lesson leads to the same window.
            if (_tutorialModule.CanStart<LobbyTutorialScenarioSeasons>())
                Log.Info("!! skip daily present");
            else
                ScheduleDailyPresent().Forget();
        }
        _tutorialModule.Enable();
    }

    // All of these go through the tab bar, so that it shows where the player is.

    public void SwitchToSeason(SeasonTab tab) => Navigation.ShowSeason(tab);

    public void SwitchToEquipment() => Navigation.ShowEquipment();

    public void SwitchToBattle() => Navigation.ShowBattle();

    public void SwitchToShop(InventoryItemId itemId) => Navigation.ShowShop(itemId);

    public void SwitchToShop(ShopConfig config) => Navigation.ShowShop(config);

    /// <summary>Nothing is in the player's way: something may open by itself. A finger that is about to press something goes first.</summary>
    public bool IsLobbyInterfaceReadyForShowing() =>
        Input.TouchCount == 0 && _localUIModule.IsOnlyWindowsOpened(LobbyCommonWindows) && _globalUIModule.IsOnlyWindowsOpened(GlobalCommonWindows)
        && !_tutorialModule.IsScenarioHandling && !_isPresentDue && !_dailyRewardsModule.IsOpening;

    public void ShowRewards(RewardArgs rewards) => _localUIModule.Show<LobbyItemsRewardsWindow>(rewards);

    public void ShowRewards(Source source, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items) =>
        ShowRewards(new RewardArgs(source, equipment, items));

    public void ShowChest(ChestBoxWidget.Color color, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items) =>
        _localUIModule.Show<ChestWindow>(new ChestWindowArgs(color, equipment, items));

    public void ShowLevelReward(int level, Dictionary<InventoryItemId, int> items) =>
        _localUIModule.Show<LobbyExperienceRewardsWindow>(new LobbyExperienceRewardsWindowArgs(level, items));

    /// <summary>The day begins with a present.</summary>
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
