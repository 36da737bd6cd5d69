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
        while (Daily.CurrentDay <= 7) // until the second week
            Daily.NextDay();
        Open(tab);
        Press<LobbyInterfaceWidget>("flag");
        Seconds(1);
        Assert.Equal((isTaken, !isTaken), (UI.IsWindowOpened<LobbyItemsRewardsWindow>(), Daily.IsCalendarAvailable()));
    }

    [Fact]
    public void The_present_does_not_come_between_a_finger_and_what_it_presses()
    {
        Open(SeasonTab.Daily);
        Press<LobbyInterfaceWidget>("flag");
        Input.SetTouch(1, ((UIObject)Find<LobbyInterfaceWidget>("garage")).Rect.ScreenCenter);
        Seconds(0.5f);
        Input.EndTouch(1);
        Frames(2);
        Assert.True(UI.IsWindowOpened<LobbyEquipmentWidget>(), "the press was lost");
        UntilTrue(() => UI.IsWindowOpened<LobbyItemsRewardsWindow>());
    }

    [Fact]
    public void Who_quits_on_the_page_of_presents_finds_todays_again()
    {
        Open(SeasonTab.Daily);
        Global<ProfileModule>().Season.IncrementDailyRewardCollected(); // as who has taken one before
        QuitGame();
        StartGame();
        ReachLobby();
        Assert.True(Daily.IsCalendarAvailable());
        UntilTrue(() => UI.IsWindowOpened<SeasonWindow>());
        Seconds(1);
        Press<LobbyInterfaceWidget>("flag");
        UntilTrue(() => UI.IsWindowOpened<LobbyItemsRewardsWindow>());
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        UntilTrue(Lobby.IsLobbyInterfaceReadyForShowing);
    }

    [Fact]
    public void A_chest_of_past_weeks_can_still_be_opened_before_the_next_ones()
    {
        while (Daily.CurrentDay < 36)
            Daily.NextDay();
        foreach (int day in new[] { 3, 7, 14, 21 })
            Global<ProfileModule>().Season.CollectChest(day);
        Open(SeasonTab.Daily);
        Press<SeasonWindow>("chest_28");
        Assert.True(Daily.IsChestCollected(28));
        Assert.True(Find<SeasonWindow>("chest_35").IsActiveInHierarchy);
    }

    [Fact]
    public void Finished_missions_are_paid_at_once_and_raise_the_level()
    {
        Global<QuestModule>().CheatProgressAnyQuests(100_000);
        Open(SeasonTab.Missions);
        foreach (QuestCategoryId list in (QuestCategoryId[])[QuestCategoryId.Daily, QuestCategoryId.Weakly, QuestCategoryId.Season])
            Assert.All(Global<QuestModule>().GetCategory(list).Tasks, task => Assert.NotNull(Find<SeasonWindow>(task.QuestId)));
        QuestCategory daily = Global<QuestModule>().GetCategory(QuestCategoryId.Daily);
        int points = daily.Tasks.Sum(task => task.Points);
        Assert.True(Find<SeasonWindow>("claim").IsActiveInHierarchy);
        Press<SeasonWindow>("claim");
        Assert.False(Find<SeasonWindow>("claim").IsActiveInHierarchy);
        Assert.True(Find<SeasonWindow>("next_round").IsActiveInHierarchy);
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        Seconds(4);
        Assert.Equal(points, Count(SeasonModule.InventoryItem));

        Press<SeasonWindow>("next_round");
        Assert.Equal(1, daily.TasksRoundIndex);
        Assert.Equal(0, daily.IsAnyNotification(true));
        Assert.Empty(Exceptions);
    }

    [Theory]
    [InlineData("free", 1, 0)]
    [InlineData("premium", 0, 1)]
    public void Each_side_of_the_track_gives_its_own_reward(string side, int free, int premium)
    {
        Give(SeasonModule.InventoryItem, 1_000_000);
        Global<SeasonModule>().ActivatePremium(Global<SeasonModule>().CurrentSeasonId);
        Open(SeasonTab.Rewards);
        SceneObject row = UI.GetWindow<SeasonWindow>()!.Object.GetInChildren<SeasonRewardsRowWidget>()!.Object;
        row.Find(side)!.Find("claim")!.Get<Button>()!.Click();
        SeasonData season = Global<ProfileModule>().Season;
        Assert.Equal((free, premium), (season.ClaimedFreeRewards.Count, season.ClaimedPremiumRewards.Count));
    }

    [Fact]
    public void The_gems_beyond_the_last_level_are_taken_at_the_top_of_the_track()
    {
        Give(SeasonModule.InventoryItem, 1_000_000);
        Open(SeasonTab.Rewards);
        Find<SeasonWindow>("rewards").GetInChildren<RecyclingList>()!.Jump(0);
        Frames(2);
        Tap(Find<SeasonWindow>("bonus").Find("claim")!);
        Assert.True(UI.IsWindowOpened<LobbyItemsRewardsWindow>());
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
            Assert.Equal((3, isPromised), (cards.Children.Count, cards.Find(row.PremiumVehicle.GetMemberDescription()) != null));
            UI.DirectlyHide<SeasonPurchaseWindow>();
            return isPromised;
        }
    }

    [Theory]
    [InlineData(QuestTaskType.TaskLobbyOpenCommonChest, typeof(ShopWindow))]
    [InlineData(QuestTaskType.TaskLobbyEquipmentMerge, typeof(LobbyMergeWindow))]
    [InlineData(QuestTaskType.TaskLobbyPatrolReward, typeof(PatrolWindow))]
    [InlineData(QuestTaskType.TaskRoundKillEnemy, typeof(LobbyBattleWidget))]
    public void A_missions_picture_leads_to_where_it_is_done(QuestTaskType type, Type screen)
    {
        Global<CampaignModule>().SetProgress("level_01", true, 1, 1);
        QuestTaskConfig task = Game.GlobalContext.GetQuestTaskConfigStorage().Data.Values
            .First(task => task.Type == type && task.Category <= QuestCategoryId.Season);
        Global<QuestModule>().GetCategory(task.Category).AddTask(task.QuestId);
        Open(SeasonTab.Missions);
        Find<SeasonWindow>(task.QuestId).Find("go")!.Get<Button>()!.Click();
        Seconds(1);
        Assert.True(UI.Manager.IsWindowOpened(screen));
        Assert.False(UI.IsWindowOpened<SeasonWindow>());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_double_tap_on_a_missions_exchange_does_not_answer_the_question_that_it_opens()
    {
        Open(SeasonTab.Missions);
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));
        string mission = Global<QuestModule>().GetCategory(QuestCategoryId.Daily).Tasks[0].QuestId;
        SceneObject swap = Find<SeasonWindow>(mission).Find("swap")!;
        DoubleTap(swap);
        Assert.False(UI.IsWindowOpened<PendingWindow>(), "an advert begins");
        Seconds(0.5f);
        Tap(swap); // the answer lies in the same place
        Assert.True(UI.IsWindowOpened<PendingWindow>(), "the answer was lost");
    }

    private void Open(SeasonTab tab)
    {
        Seconds(1);
        Lobby.SwitchToSeason(tab);
        Seconds(1);
        Assert.True(UI.IsWindowOpened<SeasonWindow>());
    }
}
