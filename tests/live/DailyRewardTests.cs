/*
 * Covers the daily presents and the chests that come with the count of days. Time based tests
 * shift the clock and call Step or Restart so that DailyRewardsModule looks at it again, while the
 * tests of calendar and chest groups load a small config through UseDays and ask for days
 * directly. The tests of delayed presents watch the frames between the tap and the opening, when
 * the present looks taken but isn't yet saved as taken.
 */
using Engine;
using Game.Client;
using Game.Client.Season;
using Newtonsoft.Json;
using Tests.Profile;

namespace Tests.Live;

public class DailyRewardTests : EconomyTest
{
    private DailyRewardsModule Daily => Game.Daily;

    [Fact]
    public void Days_away_do_not_count_and_a_day_ends_at_nine()
    {
        Start();
        Assert.Equal((1, true), (Daily.CurrentDay, Daily.IsCalendarAvailable()));
        Collect(false);
        // The test begins at noon, so this is a minute before nine in the evening and still day 1.
        // Two minutes later day 2 begins with a new present.
        Clock.Shift(TimeSpan.FromHours(9) - TimeSpan.FromMinutes(1));
        Restart();
        Step();
        Assert.Equal((1, false), (Daily.CurrentDay, Daily.IsCalendarAvailable()));
        Clock.Shift(TimeSpan.FromMinutes(2));
        Step();
        Assert.Equal((2, true), (Daily.CurrentDay, Daily.IsCalendarAvailable()));

        // Five days pass but the count goes up by one only, from 2 to 3, so a player who stays
        // away misses no present.
        Clock.Shift(TimeSpan.FromDays(5));
        Restart();
        Assert.Equal(3, Daily.CurrentDay);
    }

    [Fact]
    public void A_clock_set_back_stops_no_day()
    {
        Clock.Shift(TimeSpan.FromDays(100));
        Start();
        Collect(false);
        // The present was taken 100 days ahead of the time that now holds. It must not be given
        // again, yet the day has to end within 24 hours and not after 100 days.
        Clock.Shift(TimeSpan.FromDays(-100));
        Step();
        Assert.Equal((1, false), (Daily.CurrentDay, Daily.IsCalendarAvailable()));
        Assert.InRange(Daily.CurrentDayEnd - Clock.Now, TimeSpan.Zero, TimeSpan.FromDays(1));
        Clock.Shift(TimeSpan.FromDays(1));
        Step();
        Assert.Equal(2, Daily.CurrentDay);
    }

    /// <summary>
    /// The entries are numbered from 0, and a week begins at days 1, 8, 15 and so on. Day 8
    /// therefore starts at entry 7. With 28 entries day 29 is back at entry 0, and with only ten
    /// the week of day 8 runs 7, 8, 9 and goes on with 0.
    /// </summary>
    [Theory]
    [InlineData(28, 7, "0 1 2 3 4 5 6")]
    [InlineData(28, 8, "7 8 9 10 11 12 13")]
    [InlineData(28, 29, "0 1 2 3 4 5 6")]
    [InlineData(10, 8, "7 8 9 0 1 2 3")]
    public void The_calendar_shows_a_week_and_begins_anew(int length, int day, string entries)
    {
        UseDays(Enumerable.Range(0, length));
        Assert.Equal(entries, string.Join(' ', Daily.GetCalendar(day, 7).Select(entry => entry.Day)));
    }

    /// <summary>
    /// Chests are shown in fives, and a group starts at the day of the chest before it: 35 to 63
    /// starts at 28. Of twelve chests the third group would have only 70 and 77, so it is filled
    /// backwards to 49 to 77 and starts at 42. It stays for all later days.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 28)]
    [InlineData(28, 0, 28)]
    [InlineData(29, 28, 63)]
    [InlineData(64, 42, 77)]
    [InlineData(500, 42, 77)]
    public void Chests_come_in_groups_and_the_last_one_stays(int day, int start, int end)
    {
        UseDays([3, 7, 14, 21, 28, 35, 42, 49, 56, 63, 70, 77]);
        DailyRewardChestProgress group = Daily.GetChestProgress(day, 5)!;
        Assert.Equal((start, end, 5), (group.DayStart, group.DayEnd, group.Rewards.Count));
        // There are twelve chests, so a group of 13 can't be made and the result is null.
        Assert.Null(Daily.GetChestProgress(day, 13));
    }

    /// <summary>
    /// An earlier group stays on show while one of its chests is unopened. On day 64 a missing
    /// chest 3 keeps the group that ends at 28, with one to open. Once that group is done, the next
    /// one shows all five of its chests as due.
    /// </summary>
    [Theory]
    [InlineData(2, "", 28, 0)]
    [InlineData(28, "3 7", 28, 3)]
    [InlineData(29, "3 7 14 21", 28, 1)]
    [InlineData(29, "3 7 14 21 28", 63, 0)]
    [InlineData(64, "7 14 21 28 35", 28, 1)]
    [InlineData(64, "3 7 14 21 28", 63, 5)]
    [InlineData(100, "3 7 14 21 28 35 42 49 56 63", 77, 2)]
    [InlineData(100, "3 7 14 21 28 35 42 49 56 63 70 77", 77, 0)]
    public void Chests_wait_until_they_are_opened(int day, string opened, int end, int count)
    {
        UseDays([3, 7, 14, 21, 28, 35, 42, 49, 56, 63, 70, 77]);
        // Moves the days on without taking a present, so the present of the last day is still
        // there to be counted.
        while (Daily.CurrentDay < day)
            Daily.NextDay();
        foreach (string chest in opened.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Daily.CollectChest(Storage<DailyRewardsConfigStorage>().ChestConfigs.Single(config => config.Day == int.Parse(chest)));
        // With true each waiting chest is counted, with false they count as one together. Three
        // chests and the present give 4 and 2.
        Assert.Equal(end, Daily.GetShownChests()!.DayEnd);
        // The day's own present counts too.
        Assert.Equal((count + 1, Math.Min(count, 1) + 1), (Daily.IsAnyCollectable(true), Daily.IsAnyCollectable(false)));
    }

    [Fact]
    public void A_present_that_opens_behind_the_closing_page_is_never_lost_nor_doubled()
    {
        Start();
        UntilWritten();
        Collect(true);
        // The present already counts as taken while its opening is still pending, so a second tap
        // can't take it again.
        Assert.False(Daily.IsCalendarAvailable());
        for (int i = 0; i < 4; i++)
        {
            Frames();
            Files.Flush();
        }
        // Kept after a few frames with everything flushed, but before the present has opened. A
        // start from this state must offer the present again, as the player never received it.
        SavedState killed = Keep();
        Frames(10);
        Game.Lobby.Close();
        // In the game that went on, the same present is counted exactly once.
        Assert.Equal((1, false), (Game.Profile.Season.DailyRewardTotalCollected, Daily.IsCalendarAvailable()));

        Until(Game.Quit());
        Use(killed);
        Start();
        Assert.True(Daily.IsCalendarAvailable());
    }

    [Fact]
    public void A_present_and_a_chest_give_all_that_they_contain()
    {
        UseDays([1]);
        Collect(false);
        Daily.CollectChest(Storage<DailyRewardsConfigStorage>().ChestConfigs[0]);
        Assert.Equal([(1, 1), (1, 1)],
            Game.Lobby.Open.Select(reward => (reward.Items[InventoryItemId.CurrencyCoins], reward.Equipment.Count)));
    }

    /// <summary>
    /// All three conditions must be met, each at its exact limit: one level, 7000 of path and 240
    /// of time. The middle rows each miss one of them. The last row meets none, but a present taken
    /// earlier is enough.
    /// </summary>
    [Theory]
    [InlineData(1, 7000, 240, 0, true)]
    [InlineData(0, 7000, 240, 0, false)]
    [InlineData(1, 6999, 240, 0, false)]
    [InlineData(1, 7000, 239, 0, false)]
    [InlineData(0, 0, 0, 1, true)]
    public void A_beginner_is_spared_the_presents_until_he_has_ridden_a_while(int levels, int path, int time, int taken, bool isShown)
    {
        CommonConfig.TutorialConfig needed = Common.Tutorial;
        (needed.DailyConditionTraveledLevel, needed.DailyConditionTraveledPath, needed.DailyConditionTraveledTime) = (1, 7000, 240);
        Start();
        for (int i = 0; i < levels; i++)
            Game.Profile.Campaign.GetLevelData($"won {i}").IsCompleted = true;
        Game.Profile.Tutorial.SetTotalRidePath(path);
        Game.Profile.Tutorial.SetTotalRideTime(time);
        for (int i = 0; i < taken; i++)
            Game.Profile.Season.IncrementDailyRewardCollected();
        Assert.Equal(isShown, Daily.CanForcePresentShow());
    }

    [Fact]
    public void A_present_waits_when_a_ride_begins_before_it_opens()
    {
        Start();
        Collect(true);
        // Sets a local context while the opening is still pending, as a ride would. The present
        // must then stay available and not be used up unseen.
        Game.LocalContext = Game.GlobalContext;
        Frames(10);
        Assert.True(Daily.IsCalendarAvailable());
    }

    /// <summary>
    /// Takes the first of the seven entries, which belongs to the current day only if that day
    /// begins a week, as day 1 does. With a delay the present opens some frames later.
    /// </summary>
    private void Collect(bool withDelay) => Daily.CollectCalendar(Daily.GetCalendar(Daily.CurrentDay, 7)[0], withDelay);

    /// <summary>Lets the module check once; it does so every second.</summary>
    private void Step()
    {
        Pass(1);
        Frames(2);
    }

    /// <summary>
    /// Replaces the config with one in which each given day has both a calendar entry and a chest,
    /// of one coin and one weapon each. The days are keys, so a repeated day would throw.
    /// </summary>
    private void UseDays(IEnumerable<int> days)
    {
        int[] one = [1];
        string[] coins = ["currency_coins"], guns = ["equipment_weapon_shotgun"];
        string text = JsonConvert.SerializeObject(new
        {
            data = days.ToDictionary(day => day,
                day => new
                {
                    calendar_items = coins, calendar_count = one, calendar_equipment = guns,
                    chest_items = coins, chest_count = one, chest_equipment = guns,
                }),
        });
        Until(Storage<DailyRewardsConfigStorage>().InitializeAsync(text, 0, ""));
    }
}
