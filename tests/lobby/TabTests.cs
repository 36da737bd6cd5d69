using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Season;

namespace Tests.Lobby;

public class TabTests : LobbyTest
{
    private static LobbyInterfaceNavigation Navigation => UI.GetWindow<LobbyInterfaceWidget>()!.Navigation;

    [Fact]
    public void The_lobby_opens_on_the_battle_tab_below_its_bars()
    {
        Assert.True(Navigation.IsSelectedBattle);
        Assert.True(UI.IsWindowOpened<LobbyBattleWidget>());
        int battle = UI.GetWindow<LobbyBattleWidget>()!.Object.SiblingIndex;
        Assert.True(UI.GetWindow<LobbyInterfaceWidget>()!.Object.SiblingIndex > battle);
        Assert.True(UI.GetWindow<LobbyResourcesWidget>()!.Object.SiblingIndex > battle);
        Assert.False(UI.Creator.Blocker.IsActive);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void It_is_ready_only_while_nothing_lies_over_it()
    {
        Seconds(1);
        Assert.True(Lobby.IsLobbyInterfaceReadyForShowing());
        UI.Show<LobbyLevelsWindow>();
        Assert.False(Lobby.IsLobbyInterfaceReadyForShowing());
        UI.DirectlyHide<LobbyLevelsWindow>();
        Assert.True(Lobby.IsLobbyInterfaceReadyForShowing());
    }

    [Fact]
    public void A_new_level_does_not_push_its_window_under_a_finger_that_presses()
    {
        Seconds(1);
        Input.SetTouch(1, ((UIObject)Find<LobbyInterfaceWidget>("garage")).Rect.ScreenCenter);
        Give(InventoryItemId.CurrencyExperience, 300);
        Seconds(1.5f);
        Input.EndTouch(1);
        Frames(2);
        Assert.True(UI.IsWindowOpened<LobbyEquipmentWidget>(), "the press was lost");
        UntilTrue(() => UI.IsWindowOpened<LobbyExperienceRewardsWindow>());
    }

    [Fact]
    public void A_skills_hint_gives_way_to_a_reward()
    {
        Seconds(1);
        Navigation.OnTalents();
        Seconds(1);
        SceneObject rung = Find<TalentsWindow>("talent_0"), hint = rung.Parent!.Find("hint")!;
        rung.Get<Button>()!.Click();
        Seconds(1);
        Assert.True(hint.IsActive);
        Lobby.ShowLevelReward(2, new() { [InventoryItemId.CurrencyCoins] = 10 });
        Frames(2);
        Assert.False(hint.IsActive);
    }

    [Fact]
    public void A_tab_that_opens_by_itself_does_not_bury_a_reward()
    {
        Seconds(1);
        Lobby.ShowLevelReward(2, new() { [InventoryItemId.CurrencyCoins] = 10 });
        Lobby.SwitchToEquipment();
        Seconds(5);
        // A tap anywhere closes it, also where the tab bar is.
        Touch("flag");
        Assert.True(UI.IsWindowOpened<LobbyEquipmentWidget>());
        Assert.False(UI.IsWindowOpened<LobbyExperienceRewardsWindow>(), "nothing closes it");
    }

    [Theory]
    [InlineData("shop", typeof(ShopWindow))]
    [InlineData("garage", typeof(LobbyEquipmentWidget))]
    [InlineData("season", typeof(SeasonWindow))]
    [InlineData("talents", typeof(TalentsWindow))]
    public void Each_tab_opens_its_screen_and_closes_the_last(string tab, Type screen)
    {
        Seconds(0.5f);
        UI.Show<PatrolWindow>();
        UI.Show<LobbyRoundRewardsWindow>();
        UI.Show<LobbyHangarWindow>();
        Seconds(0.5f);
        Press<LobbyInterfaceWidget>(tab);
        Seconds(0.5f);
        Assert.True(UI.Manager.IsWindowOpened(screen));
        Assert.False(UI.IsWindowOpened<LobbyBattleWidget>());
        Press<LobbyInterfaceWidget>("flag");
        Seconds(0.5f);
        Assert.False(UI.Manager.IsWindowOpened(screen));
        Assert.True(Lobby.IsLobbyInterfaceReadyForShowing(), "something still counts as open");
    }

    [Fact]
    public void A_tab_that_fails_does_not_lock_the_player_in()
    {
        Seconds(0.7f);
        Game.GlobalContext.GetShopConfigStorage().Data["coins_hubcap"].ReceiveItems = null!;
        Touch("shop");
        Assert.NotEmpty(Exceptions);
        Touch("garage");
        Assert.True(UI.IsWindowOpened<LobbyEquipmentWidget>());
        Assert.False(UI.IsWindowOpened<ShopWindow>());
    }

    [Fact]
    public void A_bar_that_changes_its_width_while_it_moves_stays_usable()
    {
        Seconds(0.5f);
        LobbyBattleWidget battle = UI.GetWindow<LobbyBattleWidget>()!;
        Press<LobbyInterfaceWidget>("flag");
        var bar = (UIObject)Navigation.Object;
        bar.Inset = new Edges(100, 0);
        Seconds(0.5f);
        Assert.Equal(bar.Width, bar.Children.Sum(tab => tab.Get<LobbyInterfaceNavigationButton>()?.Rect.Width ?? 0), 1);

        UI.DirectlyHide<LobbyBattleWidget>();
        Press<LobbyInterfaceWidget>("flag");
        Assert.True(battle.IsShowing());
    }

    /// <summary>Taps where a tab is; whatever lies over it catches the finger.</summary>
    private void Touch(string tab)
    {
        Input.SetTouch(1, ((UIObject)Find<LobbyInterfaceWidget>(tab)).Rect.ScreenCenter);
        Frames(2);
        Input.EndTouch(1);
        Seconds(1);
    }
}
