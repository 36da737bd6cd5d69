using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Analytics;
using Game.Client.Season;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Brings up the lobby's interface, and is the one door to its tabs.</summary>
public sealed class LobbyLifecycleModule : IClientContextModule, ILobby
{
    /// <summary>What may be open while the lobby counts as idle.</summary>
    public readonly Type[] LobbyCommonWindows = [typeof(LobbyInterfaceWidget), typeof(LobbyResourcesWidget), typeof(LobbyBattleWidget)];

    /// <summary>The same above all contexts.</summary>
    public readonly Type[] GlobalCommonWindows = [typeof(BlinkWindow), typeof(CurrencyWidget), typeof(TutorialShadingWidget)];

    private UIModule _localUIModule = null!;
    private UIModule _globalUIModule = null!;
    private GamePerformanceModule _gamePerformanceModule = null!;
    private LobbyMenuTransition _menuTransition = null!;

    private LobbyInterfaceNavigation Navigation => _localUIModule.GetWindow<LobbyInterfaceWidget>()!.Navigation;

    public void Setup(IClientContext context)
    {
        _localUIModule = context.Get<UIModule>()!;
        _globalUIModule = context.GetGlobal<UIModule>();
        _gamePerformanceModule = context.GetGlobal<GamePerformanceModule>();
        _menuTransition = new LobbyMenuTransition(context);
    }

    public async Task Load()
    {
        // Showing the tab bar opens the battle tab.
        await _localUIModule.AwaitShow<LobbyInterfaceWidget>();
        await _localUIModule.AwaitShow<LobbyResourcesWidget>();
        new LobbyLoadedEvent().Launch();
        new AnalyticsEvent.LobbyReady().Launch();
        _gamePerformanceModule.OnRoundLoadingEnd();
        _gamePerformanceModule.Flush();
    }

    public Task Unload() => Task.CompletedTask;

    // All of these go through the tab bar, so that it shows where the player is.

    public void SwitchToSeason(SeasonTab tab) => Navigation.ShowSeason(tab);

    public void SwitchToEquipment() => Navigation.ShowEquipment();

    public void SwitchToBattle() => Navigation.ShowBattle();

    public void SwitchToShop(InventoryItemId itemId) => Navigation.ShowShop(itemId);

    public void SwitchToShop(ShopConfig config) => Navigation.ShowShop(config);

    // Of the tab bar alone. False when the request was refused.

    public bool ShowTalentsWidget() => _menuTransition.ShowTalents();

    public bool ShowBattleWidget() => _menuTransition.ShowBattle();

    public bool ShowEquipmentWidget() => _menuTransition.ShowEquipment();

    public bool ShowShopWidget(InventoryItemId itemId) => _menuTransition.ShowShop(itemId);

    public bool ShowShopWidget(ShopConfig config) => _menuTransition.ShowShop(config);

    public bool ShowSeasonWidget(SeasonTab tab) => _menuTransition.ShowSeason(tab);

    /// <summary>Nothing is in the player's way: something may open by itself.</summary>
    public bool IsLobbyInterfaceReadyForShowing() =>
        _localUIModule.IsOnlyWindowsOpened(LobbyCommonWindows) && _globalUIModule.IsOnlyWindowsOpened(GlobalCommonWindows);

    public void ShowRewards(Source source, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items) =>
        _localUIModule.Show<LobbyItemsRewardsWindow>(new RewardArgs(source, equipment, items));

    public void ShowChest(ChestBoxWidget.Color color, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items) =>
        ShowRewards(Source.Chest, equipment, items);

    public void ShowLevelReward(int level, Dictionary<InventoryItemId, int> items) => ShowRewards(Source.AccountLevel, [], items);
}
