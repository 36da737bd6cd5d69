/*
 * Drives a running lobby with taps, presses and simulated time, then checks which windows are
 * open, which tab is selected and what the player owns. Some steps take the player's way through
 * the tab bar, others call Lobby or a game module directly to bring up a reward or to change what
 * a tab reports. The UI follows over later frames, so Seconds or Frames usually stands between an
 * action and the assertions that read its effect. The game state carries over from step to step
 * within a test, so the order of the steps in the longer tests matters.
 */
using Core.Client.UI;
using Desktop.Services;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Season;
using Game.Client.UI;

namespace Tests.Lobby;

public class TabTests : HangarTest
{
    /// <summary>
    /// Looked up again at each use, so it belongs to the window that exists at that moment; without
    /// a LobbyInterfaceWidget the access throws.
    /// </summary>
    private static LobbyInterfaceNavigation Navigation => UI.GetWindow<LobbyInterfaceWidget>()!.Navigation;

    [Fact]
    public void The_lobby_opens_on_the_battle_tab_below_its_bars()
    {
        Assert.True(Navigation.IsSelectedBattle);
        Assert.True(UI.IsWindowOpened<LobbyBattleWidget>());
        // The sibling index stands for the stacking order: both bars need a larger one than the
        // battle tab to lie above it.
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
        // Show and DirectlyHide take effect on readiness at once, so no time passes between these
        // calls and the checks.
        UI.Show<LobbyLevelsWindow>();
        Assert.False(Lobby.IsLobbyInterfaceReadyForShowing());
        UI.DirectlyHide<LobbyLevelsWindow>();
        Assert.True(Lobby.IsLobbyInterfaceReadyForShowing());
    }

    /// <summary>
    /// The finger goes down on the garage tab before the experience arrives and stays there for 1.5
    /// seconds. The reward window has to wait until the release has opened the garage, and only
    /// then may it appear. If it opened earlier, it would take the press away.
    /// </summary>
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
        // The hint is a sibling of the rungs, not a child of one, so it is reached through the
        // parent.
        SceneObject rung = Find<TalentsWindow>("talent_0"), hint = rung.Parent!.Find("hint")!;
        rung.Get<Button>()!.Click();
        Seconds(1);
        Assert.True(hint.IsActive);
        Tap(hint.Find("paper")!);
        Assert.True(hint.IsActive, "a tap on itself closes it");
        Tap(Find<TalentsWindow>("talent_3"));
        Assert.False(hint.IsActive, "a tap beside it leaves it open");
        // The tap on the other rung has closed the hint, so it is opened again; otherwise the
        // reward would have nothing to displace.
        rung.Get<Button>()!.Click();
        Seconds(1);
        Lobby.ShowLevelReward(2, new() { [InventoryItemId.CurrencyCoins] = 10 });
        Frames(2);
        Assert.False(hint.IsActive);
        Assert.Equal("2", Text<LobbyExperienceRewardsWindow>("emblem"));
    }

    /// <summary>
    /// Covers three reward windows that compete with a switch to the equipment tab requested in the
    /// same moment. The tab must open, the reward must stay closable on top of it, and its contents
    /// must arrive exactly once.
    /// </summary>
    [Theory]
    [InlineData(typeof(LobbyExperienceRewardsWindow))]
    [InlineData(typeof(ChestWindow))]
    [InlineData(typeof(LobbyItemsRewardsWindow))]
    public void A_tab_that_opens_by_itself_does_not_bury_a_reward(Type window)
    {
        Seconds(1);
        int coins = Count(InventoryItemId.CurrencyCoins);
        var reward = new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyCoins] = 10 };
        // A level reward carries no equipment, so its list stays empty and the final count has to
        // be 0; the other two windows hand over one gun and expect 1.
        List<EquipmentItem> parts = window == typeof(LobbyExperienceRewardsWindow) ? [] : [Inventory.CreateEquipment(Gun)];
        if (window == typeof(ChestWindow))
            Lobby.ShowChest(ChestBoxWidget.Color.Epic, parts, reward);
        else if (window == typeof(LobbyItemsRewardsWindow))
            Lobby.ShowRewards(Source.Cheats, parts, reward);
        else
            Lobby.ShowLevelReward(2, reward);
        Lobby.SwitchToEquipment();
        Seconds(5);
        // A tap anywhere closes it, also where the tab bar is.
        Touch("flag");
        Assert.True(UI.IsWindowOpened<LobbyEquipmentWidget>());
        Assert.False(UI.Manager.IsWindowOpened(window), "nothing closes it");
        Seconds(3);
        // Both numbers are exact, so a reward that is lost and one that is paid twice fail alike:
        // from 200 coins, only 210 would pass.
        Assert.Equal((coins + 10, parts.Count), (Count(InventoryItemId.CurrencyCoins), Inventory.EquipmentCount));
    }

    [Theory]
    [InlineData("shop", typeof(ShopWindow), "crates")]
    [InlineData("garage", typeof(LobbyEquipmentWidget), "vehicles")]
    [InlineData("season", typeof(SeasonWindow), "missions")]
    [InlineData("talents", typeof(TalentsWindow), "talent_0")]
    public void Each_tab_opens_its_screen_and_closes_the_last(string tab, Type screen, string first)
    {
        Seconds(0.5f);
        // Three windows are left open on purpose. Choosing a tab has to clear them too, or the
        // lobby would not count as ready after the return to the battle tab at the end.
        UI.Show<PatrolWindow>();
        UI.Show<LobbyRoundRewardsWindow>();
        UI.Show<LobbyHangarWindow>();
        Seconds(0.5f);
        Press<LobbyInterfaceWidget>(tab);
        Seconds(0.5f);
        Assert.True(UI.Manager.IsWindowOpened(screen));
        // Looks for one object inside the screen, because an opened window alone does not prove
        // that its content is shown.
        Assert.True(UI.Manager.GetWindow(screen)!.Object.Find(first)!.IsActiveInHierarchy);
        Assert.True(Find<LobbyInterfaceWidget>(tab).Find("selection")!.IsActive);
        Assert.False(Find<LobbyInterfaceWidget>("flag").Find("selection")!.IsActive);
        Assert.False(UI.IsWindowOpened<LobbyBattleWidget>());
        Press<LobbyInterfaceWidget>("flag");
        Seconds(0.5f);
        Assert.False(UI.Manager.IsWindowOpened(screen));
        Assert.True(Lobby.IsLobbyInterfaceReadyForShowing(), "something still counts as open");
    }

    [Fact]
    public void Each_button_of_the_first_tab_and_of_the_upper_bar_opens_its_window()
    {
        Seconds(1);
        // These three doors start hidden; the five won levels and the finished league tutorial
        // below have to bring them out before they can be tapped.
        Assert.All((string[])["patrol", "trophy", "carnival"], door => Assert.False(Find<LobbyBattleWidget>(door).IsActive, door));
        foreach (string level in Global<CampaignModule>().Levels.Keys.Take(5))
            Global<CampaignModule>().SetProgress(level, true, 1, 1);
        Global<ProfileModule>().Tutorial.CompleteLeague();
        Seconds(2);
        Press<LobbyInterfaceWidget>("flag");
        Seconds(1);
        Check<LobbyBattleWidget, LobbyLevelsWindow>("levels");
        Check<LobbyBattleWidget, LobbyRoundRewardsWindow>("gift");
        Check<LobbyBattleWidget, PatrolWindow>("patrol");
        Check<LobbyBattleWidget, LeagueWindow>("trophy");
        Check<LobbyBattleWidget, CarnivalWindow>("carnival");
        Check<LobbyBattleWidget, SettingsWindow>("settings");
        Check<LobbyResourcesWidget, NameWindow>("player", "save");
        Check<LobbyResourcesWidget, LobbyEnergyWindow>("energy");
        // The gem counter is tapped while the shop is already open and the coin counter from the
        // battle tab, so both ways to a shop section are covered.
        Press<LobbyInterfaceWidget>("shop");
        Seconds(1);
        Tap(Find<LobbyResourcesWidget>("gem"));
        AssertShopShows(ShopSectionId.Gems);
        Press<LobbyInterfaceWidget>("flag");
        Seconds(1);
        Tap(Find<LobbyResourcesWidget>("coin"));
        AssertShopShows(ShopSectionId.Coins);
        Assert.Empty(Exceptions);

        // Opens a window by its button and closes it by the object named in close. NameWindow
        // needs "save" there, as that is the button which closes it.
        void Check<TFrom, TOpened>(string button, string close = "close") where TFrom : Window where TOpened : Window
        {
            Tap(Find<TFrom>(button));
            Seconds(1);
            Assert.True(UI.IsWindowOpened<TOpened>(), button);
            Tap(Find<TOpened>(close));
            Seconds(1);
            Assert.False(UI.IsWindowOpened<TOpened>(), $"{button} stays");
        }
    }

    [Fact]
    public void An_offer_above_START_leads_to_itself_and_goes_when_it_is_sold()
    {
        Seconds(1);
        Assert.Equal(2, Offers().Length);
        // The last of the two offers has to lead to the section where progress_week is sold, which
        // is then bought with the gems given below.
        Offers()[^1].Get<Button>()!.Click();
        AssertShopShows(ShopSectionId.Progress);
        Give(InventoryItemId.CurrencyGems, 1000);
        Press<ShopWindow>("progress_week");
        Seconds(2);
        // The purchase shows its reward in a window of its own, which is closed before the way
        // back to the battle tab.
        Press<LobbyItemsRewardsWindow>("close");
        Press<LobbyInterfaceWidget>("flag");
        Assert.Single(Offers());
        Assert.True(Offers()[0].IsActiveInHierarchy);

        // Reads the children afresh at each call, so the count after the purchase is the current
        // one; children with another name are left out.
        static SceneObject[] Offers() => [.. Find<LobbyBattleWidget>("offers").Children.Where(thing => thing.Name == "offer")];
    }

    [Fact]
    public void A_tab_is_lit_while_something_can_be_done_there()
    {
        // The numbers are positions in ObjectsNotification, and None is what Array.FindIndex
        // returns when no lamp is active.
        const int Red = 0, Yellow = 1, Green = 2, None = -1;
        Seconds(2);
        Give(InventoryItemId.CurrencyCoins, 0);
        Check("talents", None);
        Check("garage", None);
        // A gun for an empty slot lights green, and fitting it puts the lamp out. Taking it off
        // and fitting it again must do the same.
        EquipmentItem gun = Add(Gun);
        Check("garage", Green);
        Equipment.GearOnEquipment(gun);
        Check("garage", None);
        Equipment.GearOutEquipment(gun);
        Check("garage", Green);
        Equipment.GearOnEquipment(gun);
        // With plenty of designs and exactly the coins for one upgrade of the fitted gun, the lamp
        // turns yellow.
        Give(InventoryItemId.DesignWeapon, 1000);
        Give(InventoryItemId.CurrencyCoins, Equipment.GetPriceCoins(gun));
        Check("garage", Yellow);
        Give(InventoryItemId.CurrencyCoins, 0);
        // Two guns are not enough for a merge, so the tab stays dark; the third one lights red.
        Add(Gun);
        Check("garage", None);
        Add(Gun);
        Check("garage", Red);
        // The three guns can still be merged, yet the tab shows green: a better item to fit goes
        // before a merge.
        Add(Shotgun, grade: 1);
        Check("garage", Green);
        Give(InventoryItemId.CurrencyCoins, Global<TalentsModule>().GetPrice(0));
        Check("talents", Red);

        // Without a key and the free gems, and until the next advert has been loaded, the shop has nothing to give.
        Give(InventoryItemId.KeyCommon, 0);
        ((PracticeAdverts)GameServices.Ads).Play = () => Task.FromResult(AdsCompletion.Completed);
        Global<AdsModule>().Show(AdsType.Reward, Source.Cheats, null).Forget();
        Check("shop", Red);
        // Taking the free gems removes the last reason for the lamp, as the advert just played has
        // no successor until some time has passed.
        Global<ShopModule>().ProcessComplete(Game.GlobalContext.GetShopConfigStorage().Data["gems_handful"], Game.LocalContext);
        Check("shop", None);
        Seconds(1.5f);
        Check("shop", Red);

        var days = Global<DailyRewardsModule>();
        var season = Global<SeasonModule>();
        // Two things wait here, the calendar's first day and the first season item. Collecting the
        // day must leave the lamp on, and only claiming the item as well puts it out.
        Check("season", Red);
        days.CollectCalendar(days.GetCalendar(1, 7)[0], withDelay: false);
        Check("season", Red);
        season.Claim(season.Config!.Items[0], isPremium: false);
        Check("season", None);
        days.NextDay();
        Check("season", Red);
        // The second day is at index 1 of the calendar, which begins with the day already
        // collected.
        days.CollectCalendar(days.GetCalendar(2, 7)[1], withDelay: false);
        Check("season", None);
        Global<QuestModule>().CheatProgressAnyQuests(100_000);
        new QuestUpdatedEvent().Launch();
        Check("season", Red);

        void Check(string tab, int lamp)
        {
            Frames(2);
            // The tab name stands on both sides so that a failure message tells which tab was
            // wrong. FindIndex takes the first active lamp.
            Assert.Equal((tab, lamp), (tab, Array.FindIndex(
                Find<LobbyInterfaceWidget>(tab).Get<LobbyInterfaceNavigationButton>()!.ObjectsNotification, shown => shown.IsActive)));
        }
    }

    [Fact]
    public void A_tab_that_fails_does_not_lock_the_player_in()
    {
        Seconds(0.7f);
        // Without its items this shop entry makes opening the shop throw. The failed screen must
        // not remain open, and the next tab must still respond.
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
        // The inset changes right after the press, while the bar is still moving to its new
        // layout. Half a second later the tab widths must add up to the new bar width, compared to
        // one decimal place; children that are not tabs count as 0.
        bar.Inset = new Edges(100, 0);
        Seconds(0.5f);
        Assert.Equal(bar.Width, bar.Children.Sum(tab => tab.Get<LobbyInterfaceNavigationButton>()?.Rect.Width ?? 0), 1);

        // Hides the screen without telling the navigation, which still regards the battle tab as
        // selected. A press on that same tab has to show the screen again, not be ignored as a
        // repetition.
        UI.DirectlyHide<LobbyBattleWidget>();
        Press<LobbyInterfaceWidget>("flag");
        Assert.True(battle.IsShowing());
    }

    /// <summary>
    /// Taps the place of a tab and gives the result a second. Whatever lies on top receives the
    /// tap, so with a reward open it closes the reward and leaves the tab as it was.
    /// </summary>
    private void Touch(string tab)
    {
        Tap(Find<LobbyInterfaceWidget>(tab));
        Seconds(1);
    }
}
