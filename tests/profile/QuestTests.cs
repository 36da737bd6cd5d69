/*
 * Checks how quest lists are drawn, advanced, claimed and renewed. Tests of the draw first put
 * their own tasks into the quest storage with UseTasks and then reset the daily list, so that they
 * know which tasks it can choose from. Progress comes in through launched events, AddProgress or
 * the stored profile, and is read back through the category. Tests of the calendar move the clock,
 * run frames and compare CurrentDayEnd with nine in the evening.
 */
using Engine;
using Game.Client;
using Newtonsoft.Json;

namespace Tests.Profile;

public class QuestTests : EconomyTest
{
    /// <summary>A time zone whose clock goes from 2:00 to 3:00 in the night after the test begins.</summary>
    public static readonly TimeZoneInfo ZoneWithSummerTime = TimeZoneInfo.CreateCustomTimeZone(
        "test", TimeSpan.FromHours(1), "test", "test", "summer",
        [
            TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(new DateTime(2000, 1, 1), new DateTime(2100, 1, 1), TimeSpan.FromHours(1),
                TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 2, 0, 0), 5, 7),
                TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 3, 0, 0), 10, 27)),
        ]);

    /// <summary>
    /// Looked up anew on each use, so it follows the current game after a Start or Restart instead
    /// of holding on to a category of the previous one.
    /// </summary>
    private QuestCategory Daily => Game.Quests.GetCategory(QuestCategoryId.Daily);

    /// <summary>
    /// The hour itself already belongs to the next period: 20:59 ends a minute later, 21:00 a day
    /// later. The first evening counts as day one, so seven days from the 6th end on the 12th, and
    /// 0 days give the same end as 1 would.
    /// </summary>
    [Theory]
    [InlineData("2030-05-06 20:59", 1, "2030-05-06 21:00")]
    [InlineData("2030-05-06 21:00", 1, "2030-05-07 21:00")]
    [InlineData("2030-05-06 10:00", 0, "2030-05-06 21:00")]
    [InlineData("2030-05-06 10:00", 7, "2030-05-12 21:00")]
    public void A_period_ends_at_nine_in_the_evening(string start, int days, string end) =>
        Assert.Equal(DateTime.Parse(end), QuestTools.GetDayEndOf(DateTime.Parse(start), 21, days));

    /// <summary>
    /// Days are counted from the game day in which the start lies, not from midnight or in spans of
    /// 24 hours: 10:00 to 6:00 the next morning is only 20 hours but already day 1. A start at
    /// 3:00, before the hour, is still day 0.
    /// </summary>
    [Theory]
    [InlineData("2030-05-06 10:00", "2030-05-07 05:59", 0)]
    [InlineData("2030-05-06 10:00", "2030-05-07 06:00", 1)]
    [InlineData("2030-05-06 03:00", "2030-05-06 03:00", 0)]
    public void A_game_day_begins_at_its_hour(string start, string now, int day) =>
        Assert.Equal(day, QuestTools.GetCurrentGameDay(DateTime.Parse(start), DateTime.Parse(now), 6));

    /// <summary>
    /// Small goals go in steps of one and leave out the upper bound: 3 to 8 gives 3 up to 7. The
    /// larger ones are multiples of five inside the bounds, and there the upper bound can come up:
    /// 10 to 20 gives 10, 15 and 20, while 12 to 22 must not round down to 10.
    /// </summary>
    [Theory]
    [InlineData(12, 22, new[] { 15, 20 })]
    [InlineData(10, 20, new[] { 10, 15, 20 })]
    [InlineData(3, 8, new[] { 3, 4, 5, 6, 7 })]
    [InlineData(4, 4, new[] { 4 })]
    public void Goals_lie_between_their_bounds(int min, int max, int[] goals)
    {
        UseTasks(Task("t", QuestTaskType.TaskRoundKillEnemy, min, max));
        HashSet<int> drawn = [];
        // The goal is random, so many draws are needed to see every possible one; with three to
        // five candidates, 200 leave practically no chance of missing any.
        for (int i = 0; i < 200; i++)
        {
            Daily.ResetQuests(true);
            drawn.Add(Daily.GetTaskCondition("t"));
        }
        Assert.Equal(goals, drawn.Order());
    }

    [Fact]
    public void A_list_prefers_different_tasks_and_those_for_the_players_level()
    {
        QuestTaskConfig beginner = Task("beginner", QuestTaskType.TaskRoundCollectCoins);
        QuestTaskConfig expert = Task("expert", QuestTaskType.TaskRoundCollectBomb);
        // The lower level bound is included and the upper one is not. With no level completed,
        // beginner fits and expert does not; after one it is the other way round. Round 2 keeps
        // the third task out of the first round.
        QuestTaskConfig later = Task("later", QuestTaskType.TaskRoundCollectHeal);
        (beginner.PlayerLevelMax, expert.PlayerLevelMin, later.Round) = (1, 1, 2);
        UseTasks(
            Task("a", QuestTaskType.TaskRoundKillEnemy), Task("b", QuestTaskType.TaskRoundKillEnemy),
            Task("c", QuestTaskType.TaskRoundKillEnemy), beginner, expert, later);
        Common.Quest.DailyMaxQuests = 3;
        for (int i = 0; i < 20; i++)
        {
            Daily.ResetQuests(true);
            // Only a, b, c and beginner can be drawn here, so three places hold beginner and two
            // tasks of the same type. A type is repeated only when no other is left.
            Assert.Equal((3, 2), (Daily.Tasks.Count, Daily.Tasks.DistinctBy(task => task.Type).Count()));
            Assert.Contains(Daily.Tasks, task => task == beginner);
        }
        Game.Campaign.SetProgress(Game.Campaign.CurrentLevelId, true, 1, 1);
        // With false the list moves on to the next round, whereas the twenty resets with true did
        // not. The index starts at zero, so index 1 is the round in which a task with Round 2 may
        // appear.
        Daily.ResetQuests(false);
        Assert.Equal(1, Daily.TasksRoundIndex);
        Assert.Contains(Daily.Tasks, task => task == later);
        Assert.DoesNotContain(Daily.Tasks, task => task == beginner);

        QuestTaskConfig old = Daily.Tasks.First(task => task.Type == QuestTaskType.TaskRoundKillEnemy);
        Assert.True(Daily.CanChangeTask(old));
        // The list now has expert, later and one of a, b and c, so the replacement has to be
        // another of those three.
        Daily.ChangeTask(old);
        Assert.DoesNotContain(Daily.Tasks, task => task == old);
        // The replacement needs a goal of its own. Task's default bounds of 1 and 6 allow 1 to 5.
        Assert.All(Daily.Tasks, task => Assert.InRange(Daily.GetTaskCondition(task.QuestId), 1, 5));
        Assert.False(Daily.CanChangeTask(old));
    }

    [Fact]
    public void Swapping_a_task_leaves_the_goals_of_those_that_are_begun()
    {
        // The wide range makes the test tell: if the swap drew all goals again, begun would hardly
        // get the same one out of about 180.
        UseTasks([.. Enumerable.Range(0, 10).Select(i => Task($"{i}", QuestTaskType.TaskRoundKillEnemy, 100, 1000))]);
        Daily.ResetQuests(true);
        QuestTaskConfig begun = Daily.Tasks[0], dull = Daily.Tasks[1];
        int goal = Daily.GetTaskCondition(begun.QuestId);
        Game.Profile.Quests[QuestCategoryId.Daily].SetProgressTask(begun.QuestId, goal);
        Game.Profile.Quests[QuestCategoryId.Daily].SetProgressTask(dull.QuestId, 0);
        Daily.ChangeTask(dull);
        Assert.Equal(goal, Daily.GetTaskCondition(begun.QuestId));
        Assert.True(Daily.CanClaim(begun));
    }

    [Fact]
    public void What_the_player_does_in_the_lobby_counts()
    {
        (QuestTaskType Type, int Progress)[] missions =
        [
            (QuestTaskType.TaskLobbyCurrencySpendEnergy, 5),
            (QuestTaskType.TaskLobbyPatrolReward, 2),
            (QuestTaskType.TaskLobbyPatrolRewind, 1),
            (QuestTaskType.TaskLobbyEquipmentLevelUp, 3),
            (QuestTaskType.TaskLobbyEquipmentMerge, 1),
            (QuestTaskType.TaskLobbyShopAnyPurchase, 1),
            (QuestTaskType.TaskLobbyOpenEpicChest, 1),
            (QuestTaskType.TaskLobbyHeroLevelUp, 1),
            (QuestTaskType.TaskLobbyStartGame, 1),
        ];
        // Without room for all of them, the list would leave out some of the tasks whose progress
        // is checked.
        Common.Quest.DailyMaxQuests = missions.Length;
        UseTasks([.. missions.Select(mission => Task($"{mission.Type}", mission.Type))]);
        SetItem(InventoryItemId.CurrencyEnergy, 60);
        Game.Inventory.AddItem(InventoryItemId.CurrencyEnergy, -5, Source.Play);
        Game.Inventory.AddItem(InventoryItemId.CurrencyEnergy, 7, Source.Ads);
        new PatrolRewindEvent().Launch();
        new PatrolClaimEvent().Launch();
        new InventoryLevelUpEvent(3).Launch();
        new InventoryMergeEvent().Launch();
        new ShopPurchasedEvent().Launch();
        new ShopChestPurchasedEvent(new ShopConfig { ReceiveItems = [InventoryItemId.ChestEpic] }).Launch();
        new PlayerNewLevelEvent().Launch();
        Assert.All(missions, mission => Assert.Equal(mission.Progress, Daily.GetTaskProgress($"{mission.Type}")));
        QuestTaskConfig spend = Daily.Tasks.First(task => task.Type == QuestTaskType.TaskLobbyCurrencySpendEnergy);
        // These edits reach the game because UseTasks put the test's own objects into the storage.
        // The task is complete whatever its goal, as that is at most 5 and 5 energy were spent.
        spend.Currency = InventoryItemId.CurrencySeason;
        spend.Points = 10;
        spend.RewardItem = InventoryItemId.KeyEpic;
        spend.RewardCount = 1;
        // As if an advert for double rewards ended during a ride.
        Game.LocalContext = Game.GlobalContext;
        // Without a lobby to show the reward, nothing may be marked as claimed, or the player
        // would lose it.
        Daily.ClaimAll(2);
        Assert.False(Daily.IsTaskClaimed(spend));
        Game.LocalContext = Game.Hangar;
        Daily.ClaimAll(2);
        // A second claim must add nothing: the one open window still has 2 x 10 points and 2 x 1
        // keys.
        Daily.Claim(spend);
        Assert.Equal(new() { [InventoryItemId.CurrencySeason] = 20, [InventoryItemId.KeyEpic] = 2 }, Assert.Single(Game.Lobby.Open).Items);
        Restart();
        Assert.True(Daily.IsTaskClaimed(spend));
    }

    [Fact]
    public void What_the_player_does_counts_in_every_list()
    {
        Daily.AddTask("daily_collect_magnet");
        Game.Quests.AddProgress(QuestTaskType.TaskRoundCollectMagnet, 2);
        QuestCategory carnival = Game.Quests.GetCategory(QuestCategoryId.Carnival01);
        Assert.Equal((2, 2), (Daily.GetTaskProgress("daily_collect_magnet"), carnival.GetTaskProgress("carnival_1_collect_magnet")));
    }

    /// <summary>
    /// Starts at 13:00, eight hours before the list ends, and steps to just before and just after
    /// 21:00. The end must stay at 21:00 on the local clock, even though the night to 7 May has an
    /// hour less.
    /// </summary>
    [Fact]
    public void The_list_turns_over_every_day_at_its_hour_across_summer_time()
    {
        Clock.Zone = ZoneWithSummerTime;
        Clock.Shift(new DateTime(2030, 5, 6, 13, 0, 0) - Clock.Now);
        Start();
        Game.Quests.AddProgress(QuestTaskType.TaskLobbyStartGame, 1);
        DateTime end = new(2030, 5, 6, 21, 0, 0);
        Assert.Equal(end, Daily.CurrentDayEnd);
        Pass(8 * 3600 - 60);
        Frames(2);
        Assert.Equal(end, Daily.CurrentDayEnd);
        Pass(61);
        Frames(2);
        Assert.Equal(end.AddDays(1), Daily.CurrentDayEnd);
        // It is 21:00:01 now. As the clock skips an hour in the night, 23 hours and a second lead
        // to 21:00:02 the next evening; code that added 24 hours to the last end would be an hour
        // late.
        Pass(23 * 3600 + 1);
        Frames(2);
        Assert.Equal(end.AddDays(1).AddSeconds(2), Clock.Now, TimeSpan.FromSeconds(2));
        for (int day = 2; day < 7; day++)
        {
            Assert.Equal(end.AddDays(day), Daily.CurrentDayEnd);
            Pass(24 * 3600);
            Frames(2);
        }
    }

    /// <summary>
    /// The first evening counts, so the ends lie 0, 6 and 27 days after 6 May: the 6th, the 12th
    /// and 2 June.
    /// </summary>
    [Fact]
    public void Each_list_has_its_own_time()
    {
        (Common.Quest.DailyTimerDays, Common.Quest.WeeklyTimerDays, Common.Quest.SeasonsTimerDays) = (1, 7, 28);
        QuestCategoryId[] lists = [QuestCategoryId.Daily, QuestCategoryId.Weakly, QuestCategoryId.Season];
        Assert.Equal(["05-06", "05-12", "06-02"], lists.Select(list => $"{Game.Quests.GetCategory(list).CurrentDayEnd:MM-dd}"));
    }

    [Fact]
    public void A_clock_set_back_does_not_stop_the_days()
    {
        // Starting 400 days ahead leaves the list with an end far in the future. Once the clock is
        // back, waiting for that end would freeze the list for over a year, so it must be set
        // anew. The second half repeats this with a jump of 30 days across a restart.
        Clock.Shift(TimeSpan.FromDays(400));
        Start();
        Clock.Shift(-TimeSpan.FromDays(400));
        Pass(1);
        Frames(2);
        Assert.Equal(Clock.Now.Date.AddHours(21), Daily.CurrentDayEnd);
        Clock.Shift(-TimeSpan.FromDays(30));
        Restart();
        Assert.Equal(Clock.Now.Date.AddHours(21), Daily.CurrentDayEnd);
    }

    private static QuestTaskConfig Task(string id, QuestTaskType type, int min = 1, int max = 6) =>
        new() { QuestId = id, Type = type, Category = QuestCategoryId.Daily, ConditionMin = min, ConditionMax = max };

    /// <summary>Replaces the quests in the data; the game uses these very objects.</summary>
    private void UseTasks(params QuestTaskConfig[] tasks)
    {
        // Reading the JSON makes the storage build its own task objects, so each is then swapped
        // for the test's object, both under its id and in the daily list. Tests can thus compare
        // tasks by reference and edit them later. This relies on GetTasks returning the storage's
        // own List, in the order in which the tasks were passed, and on ids that differ, since
        // ToDictionary throws on a repeated one.
        QuestTaskConfigStorage storage = Storage<QuestTaskConfigStorage>();
        string text = JsonConvert.SerializeObject(new { data = tasks.ToDictionary(task => task.QuestId) });
        Until(storage.InitializeAsync(text, 0, "config_quest_tasks"));
        foreach (QuestTaskConfig task in tasks)
        {
            storage.Replace(task.QuestId, task);
            ((List<QuestTaskConfig>)storage.GetTasks(QuestCategoryId.Daily))[Array.IndexOf(tasks, task)] = task;
        }
    }
}
