/*
 * Plays through the season window in a running lobby: missions, track rewards, daily presents with
 * their chests, and the purchase of the pass. Tests set up quests, days and configs through the
 * global modules, then call Open, which switches the lobby to a tab and checks that a single page
 * is active. From there they press objects by their scene names and compare labels, opened windows
 * and the profile. A config changed after Open needs a reload of the list that has drawn it.
 */
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Season;
using Game.Client.UI;
using Tests.Lobby;

namespace Tests.Live;

public class SeasonWindowTests : LobbyTest
{
    private static DailyRewardsModule Daily => Global<DailyRewardsModule>();

    [Theory]
    [InlineData(SeasonTab.Missions, false)]
    [InlineData(SeasonTab.Daily, true)]
    public void Who_leaves_the_presents_by_any_door_takes_todays_along(SeasonTab tab, bool isTaken)
    {
        // Stops at day 8, the first of the second week.
        while (Daily.CurrentDay <= 7) // until the second week
            Daily.NextDay();
        Open(tab);
        Press<LobbyInterfaceWidget>("flag");
        Seconds(1);
        // The two values are opposites: once today's present is handed over, the rewards window is
        // open and the calendar has nothing left for today.
        Assert.Equal((isTaken, !isTaken), (UI.IsWindowOpened<LobbyItemsRewardsWindow>(), Daily.IsCalendarAvailable()));
    }

    [Fact]
    public void The_present_does_not_come_between_a_finger_and_what_it_presses()
    {
        Daily.NextDay();
        // Day 2 stands at index 1 of its week. A known item put there lets the end of the test
        // tell this present from another reward.
        Daily.GetCalendar(2, 7)[1].Items[0] = InventoryItemId.KeyEpic;
        Open(SeasonTab.Daily);
        Press<LobbyInterfaceWidget>("flag");
        // The finger goes down straight after the page is left and stays for half a second, just
        // when the present is on its way. The rewards window must wait until the press has done
        // its work; if it opened under the finger, the garage would not open.
        Input.SetTouch(1, ((UIObject)Find<LobbyInterfaceWidget>("garage")).Rect.ScreenCenter);
        Seconds(0.5f);
        Input.EndTouch(1);
        Frames(2);
        Assert.True(UI.IsWindowOpened<LobbyEquipmentWidget>(), "the press was lost");
        // The present is delayed, not dropped, so it still has to come after the press.
        UntilTrue(() => UI.IsWindowOpened<LobbyItemsRewardsWindow>());
        InventoryItemWidget present = UI.GetWindow<LobbyItemsRewardsWindow>()!.Object.GetInChildren<InventoryItemWidget>()!;
        Assert.Equal(InventoryItemId.KeyEpic, present.ItemId);
    }

    [Fact]
    public void Who_quits_on_the_page_of_presents_finds_todays_again()
    {
        Open(SeasonTab.Daily);
        Global<ProfileModule>().Season.IncrementDailyRewardCollected(); // as who has taken one before
        // The game ends with the page of presents still open. Quitting is not leaving by a door,
        // so today's present must not count as taken.
        QuitGame();
        StartGame();
        ReachLobby();
        Assert.True(Daily.IsCalendarAvailable());
        // Nothing here asks for the season window after the restart; the lobby has to open it by
        // itself.
        UntilTrue(() => UI.IsWindowOpened<SeasonWindow>());
        Seconds(1);
        Press<LobbyInterfaceWidget>("flag");
        UntilTrue(() => UI.IsWindowOpened<LobbyItemsRewardsWindow>());
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        // Closing the present must hand control back to the lobby, or the player would be stuck.
        UntilTrue(Lobby.IsLobbyInterfaceReadyForShowing);
    }

    [Fact]
    public void A_chest_of_past_weeks_can_still_be_opened_before_the_next_ones()
    {
        // Day 36 is the first day of the sixth week, so the chests up to 35 lie in the past and 42
        // is still ahead.
        while (Daily.CurrentDay < 36)
            Daily.NextDay();
        foreach (int day in new[] { 3, 7, 14, 21 })
            Global<ProfileModule>().Season.CollectChest(day);
        Open(SeasonTab.Daily);
        // This chest is marked as collected above, so its press must change nothing. The next one,
        // 28, is the first that can be opened, and a total above 1 would show that more than that
        // was counted.
        Press<SeasonWindow>("chest_21");
        Press<SeasonWindow>("chest_28");
        Assert.Equal((true, 1), (Daily.IsChestCollected(28), Global<ProfileModule>().Season.DailyRewardTotalCollected));
        Assert.True(Find<SeasonWindow>("chest_35").IsActiveInHierarchy);
        // Day 42 has not come yet, so the press must leave the chest closed.
        Press<SeasonWindow>("chest_42");
        Assert.False(Daily.IsChestCollected(42));
    }

    [Theory]
    [InlineData("claim")]
    [InlineData("presents")]
    [InlineData("")]
    public void Todays_present_is_taken_by_a_press_on_any_part_of_its_day(string part)
    {
        while (Daily.CurrentDay < 12)
            Daily.NextDay();
        // Day 12 is the fifth day of the week from 8 to 14, which gives index 4 here and the name
        // day_5 in the window. Seven epic keys make the reward easy to recognise.
        DailyRewardCalendarConfig config = Daily.GetCalendar(12, 7)[4];
        (config.Items[0], config.Count[0]) = (InventoryItemId.KeyEpic, 7);
        Open(SeasonTab.Daily);
        SceneObject today = Find<SeasonWindow>("day_5"), tomorrow = Find<SeasonWindow>("day_6");
        Assert.Equal((true, false), (CanClaim(today), CanClaim(tomorrow)));
        Assert.Equal(7, today.GetInChildren<InventoryItemWidget>()!.Count);
        (part == "" ? today : today.Find(part)!).GetInChildren<Button>()!.Click();
        Seconds(2);
        Assert.False(CanClaim(today));
        Press<LobbyItemsRewardsWindow>("close");
        Seconds(4);
        // Exactly 7 shows that the present was given once, though taking it involved a press, a
        // window and its closing.
        Assert.Equal(7, Count(InventoryItemId.KeyEpic));
        // Leaving the daily page hands over a present that is still waiting. Today's is already
        // taken, so no second rewards window may follow.
        Press<SeasonWindow>("[season_tab_missions]");
        Seconds(1);
        Assert.False(UI.IsWindowOpened<LobbyItemsRewardsWindow>(), "it comes again");
        Press<SeasonWindow>("[season_tab_daily]");
        // The page is already open when the day changes and nothing reopens it, so it has to
        // notice the new day by itself within the wait.
        Clock.Shift(TimeSpan.FromDays(1));
        Seconds(1.1f);
        Assert.True(CanClaim(tomorrow));

        static bool CanClaim(SceneObject day) => day.Find("claim")!.IsActive;
    }

    [Fact]
    public void Each_tab_tells_how_much_waits_there()
    {
        // Finished missions give the first lamp something to count. The rewards lamp shows 1
        // without points because the first free row is open from the start.
        Global<QuestModule>().CheatProgressAnyQuests(100_000);
        Open(SeasonTab.Missions);
        string[] counts = [.. new[] { "missions", "rewards", "daily" }.Select(tab => Lamp($"[season_tab_{tab}]"))];
        Assert.Equal([$"{Global<QuestModule>().IsAnySeasonNotification(true)}", "1", "1"], counts);
        // Claimed through the module and not by a press, so the open window must follow the change
        // of state. The daily lamp must stay as it was.
        Global<SeasonModule>().Claim(Global<SeasonModule>().Config!.Items[0], false);
        Assert.Equal(("none", "1"), (Lamp("[season_tab_rewards]"), Lamp("[season_tab_daily]")));

        // A lamp that is missing and one that is switched off both read as "none".
        static string Lamp(string tab) =>
            Find<SeasonWindow>(tab).Find("lamp") is { IsActive: true } lamp ? lamp.GetInChildren<Label>()!.Text : "none";
    }

    [Fact]
    public void Finished_missions_are_paid_at_once_and_raise_the_level()
    {
        Global<QuestModule>().CheatProgressAnyQuests(100_000);
        Open(SeasonTab.Missions);
        foreach (QuestCategoryId list in (QuestCategoryId[])[QuestCategoryId.Daily, QuestCategoryId.Weakly, QuestCategoryId.Season])
            Assert.All(Global<QuestModule>().GetCategory(list).Tasks, task => Assert.NotNull(Find<SeasonWindow>(task.QuestId)));
        QuestCategory daily = Global<QuestModule>().GetCategory(QuestCategoryId.Daily);
        // Summed before the claim, because the next round puts other missions in the list.
        int points = daily.Tasks.Sum(task => task.Points);
        SceneObject mission = Find<SeasonWindow>(daily.Tasks[0].QuestId);
        // A finished mission that is not yet paid can no longer be exchanged and is not ticked off
        // either.
        Assert.Equal((false, false), (mission.Find("swap")!.IsActive, mission.Find("check")!.IsActive));
        Assert.Equal(
            ($"{daily.GetTaskCondition(mission.Name)}", $"x{daily.Tasks[0].Points}"),
            (mission.Find("bar")!.GetInChildren<Label>()!.Text, mission.Find("price")!.GetInChildren<Label>()!.Text));
        Assert.True(Find<SeasonWindow>("claim").IsActiveInHierarchy);
        Press<SeasonWindow>("claim");
        // The button goes at once, before the rewards window is closed, so the same missions
        // cannot be claimed twice.
        Assert.False(Find<SeasonWindow>("claim").IsActiveInHierarchy);
        Assert.True(Find<SeasonWindow>("next_round").IsActiveInHierarchy);
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        Seconds(4);
        // The points are compared after the rewards window is closed and some seconds have passed.
        Assert.Equal(points, Count(SeasonModule.InventoryItem));

        Press<SeasonWindow>("next_round");
        Assert.Equal(1, daily.TasksRoundIndex);
        Assert.Equal(0, daily.IsAnyNotification(true));
        // The rows must be rebuilt for the new round, in the order of its tasks.
        Assert.Equal(daily.Tasks.Select(task => task.QuestId), Find<SeasonWindow>("tasks").Children.Select(task => task.Name));
        Assert.False(Find<SeasonWindow>("next_round").IsActive);
        // Goes on to the last round, whose index is RoundMax - 1. When its missions are claimed
        // there must be no offer of another list.
        while (daily.TasksRoundIndex < daily.RoundMax - 1)
            daily.ResetQuests(false);
        Global<QuestModule>().CheatProgressAnyQuests(100_000);
        daily.ClaimAll(1);
        Assert.False(Find<SeasonWindow>("next_round").IsActive, "there is no list after the last");

        // Looked up inside the weekly section, since the daily one has a button of the same name.
        // The daily claims must have left it active.
        SceneObject claim = Find<SeasonWindow>("[quests_weekly]").Find("claim")!;
        Assert.True(claim.IsActiveInHierarchy);
        claim.Get<Button>()!.Click();
        Assert.False(claim.IsActiveInHierarchy);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_mission_can_be_exchanged_once()
    {
        QuestCategory daily = Global<QuestModule>().GetCategory(QuestCategoryId.Daily);
        Open(SeasonTab.Missions);
        daily.ChangeTask(daily.Tasks[0]);
        // Tasks[0] is read again after the exchange, so this asks about the mission that stands
        // there now. It offers no further swap, while its neighbour still does.
        Assert.Equal((false, true), (CanSwap(daily.Tasks[0]), CanSwap(daily.Tasks[1])));

        static bool CanSwap(QuestTaskConfig task) => Find<SeasonWindow>(task.QuestId).Find("swap")!.IsActive;
    }

    [Theory]
    [InlineData("free", 1, 0)]
    [InlineData("premium", 0, 1)]
    public void Each_side_of_the_track_gives_its_own_reward(string side, int free, int premium)
    {
        // A price set by the test can be checked on the label and paid to the last gem.
        Global<ShopModule>().GetConfig(Global<SeasonModule>().CurrentSeasonId)!.Price = 700;
        Give(SeasonModule.InventoryItem, 1_000_000);
        Open(SeasonTab.Rewards);
        // Kept from before the purchase, so that the same object can be seen to go inactive
        // afterwards.
        SceneObject offer = Find<SeasonWindow>("premium");
        Press<SeasonWindow>("premium");
        Seconds(1);
        Assert.Equal("700", Text<SeasonPurchaseWindow>("price"));
        // The gems come while the purchase window is already open, so the button has to judge by
        // the balance at the moment of the tap. 700 less 700 leaves 0.
        Give(InventoryItemId.CurrencyGems, 700);
        Tap(Find<SeasonPurchaseWindow>("buy"));
        Assert.False(UI.IsWindowOpened<SeasonPurchaseWindow>());
        Assert.Equal((0, false), (Count(InventoryItemId.CurrencyGems), offer.IsActive));

        List<SeasonRewardsRowWidget> rows = [];
        IReadOnlyList<SeasonItemConfig> rewards = Global<SeasonModule>().Config!.Items;
        rewards[0].FreeCount = rewards[0].PremiumCount = 777; // unlike all others
        // The rows were drawn before the counts changed, so the list is reloaded to show 777 in
        // the first one.
        Find<SeasonWindow>("rewards").GetInChildren<RecyclingList>()!.Reload();
        UI.GetWindow<SeasonWindow>()!.Object.GetInChildren(rows);
        // Rows are reused by the list, so each is checked against the config at its own Index. A
        // side without an item widget counts as 0.
        Assert.All(rows, row => Assert.Equal(
            free > 0 ? rewards[row.Index].FreeCount : rewards[row.Index].PremiumCount,
            row.Object.Find(side)!.GetInChildren<InventoryItemWidget>()?.Count ?? 0));
        SceneObject claim = rows.Single(row => row.Index == 0).Object.Find(side)!.Find("claim")!;
        Assert.True(claim.IsActive);
        claim.Get<Button>()!.Click();
        SeasonData season = Global<ProfileModule>().Season;
        // A claim on one side must be recorded on that side alone: (1, 0) for free and (0, 1) for
        // premium.
        Assert.Equal((free, premium), (season.ClaimedFreeRewards.Count, season.ClaimedPremiumRewards.Count));
        Assert.False(claim.IsActive);
    }

    [Fact]
    public void The_gems_beyond_the_last_level_are_taken_at_the_top_of_the_track()
    {
        Open(SeasonTab.Rewards);
        // The bonus sits at the top of the list, so the list is brought there before it is looked
        // up.
        Find<SeasonWindow>("rewards").GetInChildren<RecyclingList>()!.Jump(0);
        Frames(2);
        SceneObject bonus = Find<SeasonWindow>("bonus"), claim = bonus.Find("claim")!;
        Assert.False(claim.IsActive);
        // The bonus stands for the first level beyond the last row, hence the count of rows plus
        // one.
        Assert.Equal($"{Global<SeasonModule>().Config!.Items.Count + 1}", bonus.Find("badge")!.GetInChildren<Label>()!.Text);
        Give(SeasonModule.InventoryItem, 1_000_000);
        Frames(2);
        Assert.Equal($"{Global<SeasonModule>().Level}", Find<SeasonWindow>("season_level").Find("badge")!.GetInChildren<Label>()!.Text);
        Tap(claim);
        Assert.True(UI.IsWindowOpened<LobbyItemsRewardsWindow>());
        // After the claim the label must already show the amount for the next level.
        Assert.Equal($"x{Global<SeasonModule>().GetConverterCurrentReward()}", bonus.Find("price")!.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void The_pass_promises_a_vehicle_only_to_who_has_not_got_it()
    {
        SeasonItemConfig row = Global<SeasonModule>().Config!.Items.First(row => row.PremiumVehicle != VehicleId.Undefined);
        Assert.True(IsVehiclePromised());
        Global<EquipmentModule>().UnlockVehicle(row.PremiumVehicle);
        Assert.False(IsVehiclePromised());

        bool IsVehiclePromised()
        {
            UI.Show<SeasonPurchaseWindow>();
            Frames(2);
            SceneObject cards = Find<SeasonPurchaseWindow>("cards");
            bool isPromised = Find<SeasonPurchaseWindow>("hangar").IsActive;
            // There are three cards in both cases, so another one fills the place of a vehicle
            // that the player owns. The vehicle's card is there exactly when the hangar is shown.
            Assert.Equal((3, isPromised), (cards.Children.Count, cards.Find(row.PremiumVehicle.GetMemberDescription()) != null));
            // Hidden so that the next call shows the window anew, with its cards chosen for the
            // current state.
            UI.DirectlyHide<SeasonPurchaseWindow>();
            return isPromised;
        }
    }

    [Theory]
    [InlineData(QuestTaskType.TaskLobbyOpenCommonChest, typeof(ShopWindow))]
    [InlineData(QuestTaskType.TaskLobbyShopAnyPurchase, typeof(ShopWindow))]
    [InlineData(QuestTaskType.TaskLobbyEquipmentLevelUp, typeof(LobbyEquipmentWidget))]
    [InlineData(QuestTaskType.TaskLobbyEquipmentMerge, typeof(LobbyMergeWindow))]
    [InlineData(QuestTaskType.TaskLobbyPatrolReward, typeof(PatrolWindow))]
    [InlineData(QuestTaskType.TaskRoundKillEnemy, typeof(LobbyBattleWidget))]
    public void A_missions_picture_leads_to_where_it_is_done(QuestTaskType type, Type screen)
    {
        Global<CampaignModule>().SetProgress("level_01", true, 1, 1);
        // The comparison keeps to categories up to Season in enum order. First throws if the data
        // has no such mission, so a type dropped from the data fails here.
        QuestTaskConfig task = Game.GlobalContext.GetQuestTaskConfigStorage().Data.Values
            .First(task => task.Type == type && task.Category <= QuestCategoryId.Season);
        // Added by hand because the missions dealt to the player need not include this type, and
        // without it the window has no row to press.
        Global<QuestModule>().GetCategory(task.Category).AddTask(task.QuestId);
        Open(SeasonTab.Missions);
        Button go = Find<SeasonWindow>(task.QuestId).Find("go")!.Get<Button>()!;
        Assert.True(go.CanBePressed);
        go.Click();
        Seconds(1);
        // The screen is known only at run time, so the manager is asked by Type instead of through
        // the generic call.
        Assert.True(UI.Manager.IsWindowOpened(screen));
        Assert.False(UI.IsWindowOpened<SeasonWindow>());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_double_tap_on_a_missions_exchange_does_not_answer_the_question_that_it_opens()
    {
        Open(SeasonTab.Missions);
        // The exchange is paid for with a reward advert. Without one ready, the pending window
        // could stay away for the wrong reason and the first check would prove nothing.
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));
        string mission = Global<QuestModule>().GetCategory(QuestCategoryId.Daily).Tasks[0].QuestId;
        SceneObject swap = Find<SeasonWindow>(mission).Find("swap")!;
        // The first tap opens the question and the second falls where its answer lies. That second
        // tap must be ignored, but after half a second the same place has to respond.
        DoubleTap(swap);
        Assert.False(UI.IsWindowOpened<PendingWindow>(), "an advert begins");
        Seconds(0.5f);
        Tap(swap); // the answer lies in the same place
        Assert.True(UI.IsWindowOpened<PendingWindow>(), "the answer was lost");
    }

    private void Open(SeasonTab tab)
    {
        // The wait before the switch lets the lobby finish what the test has just set off, and the
        // one after it lets the page come in.
        Seconds(1);
        Lobby.SwitchToSeason(tab);
        Seconds(1);
        Assert.True(UI.IsWindowOpened<SeasonWindow>());
        Assert.Single(Find<SeasonWindow>("pages").Children, page => page.IsActive);
    }
}
