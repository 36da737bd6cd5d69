/*
 * Checks when the player is asked to rate the game and what his answer leads to. Each test first
 * replaces the schedules through Use, then launches the game events that they count. Rate.Pending
 * tells which occasion waits to be shown, and User.IsRateShown which ones are used up. The window
 * test goes on to press the stars and an answer, then reaches a second occasion to see whether he
 * is asked again.
 */
using Game.Client;
using Game.Client.Rate;
using Game.Client.UI;
using Tests.Lobby;

namespace Tests.Live;

public class RateTests : LobbyTest
{
    private static RateModule Rate => Global<RateModule>();

    private static UserData User => Global<ProfileModule>().User;

    [Fact]
    public void The_occasion_that_took_longest_wins_and_waits_for_its_own_moment()
    {
        // The talent counts once here, before there is enough playtime. At 40 minutes the third
        // merge completes "merge" (10), while "talent" (30) is due as well and "later" (50) is
        // not. So "merge" is marked as shown with nothing pending, and "talent" waits for the next
        // talent event.
        Use(
            Occasion("merge", RateConditionType.EquipmentMerge, 3, 10),
            Occasion("talent", RateConditionType.TalentLearned, 1, 30),
            Occasion("later", RateConditionType.TalentLearned, 1, 50));
        new TalentLearnedEvent().Launch();
        Merge(2);
        // Playtime is kept in seconds while the schedules give minutes, hence the factor of 60.
        Global<ProfileModule>().Analytics.Playtime = 40 * 60;
        Frames(2);
        Merge(1);
        Assert.Equal((true, null), (User.IsRateShown("merge"), Rate.Pending));
        new TalentLearnedEvent().Launch();
        Assert.Equal("talent", Rate.Pending?.RateId);
    }

    [Fact]
    public void Patrols_and_new_levels_are_occasions_too()
    {
        // The patrol schedule wants a count of 2 and gets one claim and one rewind, so both events
        // must feed the same condition. The new level then takes the place of the patrol that was
        // still pending.
        Use(Occasion("level", RateConditionType.ExperienceLevel, 1, 0), Occasion("patrol", RateConditionType.PatrolReward, 2, 0));
        new PatrolClaimEvent().Launch();
        new PatrolRewindEvent().Launch();
        Assert.Equal("patrol", Rate.Pending?.RateId);
        new PlayerNewLevelEvent().Launch();
        Assert.Equal("level", Rate.Pending?.RateId);
    }

    [Theory]
    [InlineData("star_3", "support", false)]
    [InlineData("star_4", "rate", false)]
    [InlineData("star_5", "later", true)]
    [InlineData("continue", "rate", false)]
    [InlineData("star_2", "never", false)]
    [InlineData("star_1", "close", true)]
    public void The_player_is_asked_once_and_no_more_when_he_has_said_enough(string star, string answer, bool isAskedAgain)
    {
        // Both schedules count merges. The first merge makes "first" due, and the one at the end
        // of the test brings the count to 2 for "second".
        Use(Occasion("first", RateConditionType.EquipmentMerge, 1, 0), Occasion("second", RateConditionType.EquipmentMerge, 2, 0));
        // Another open window holds the question back; it has to appear once that window is
        // hidden.
        UI.Show<PendingWindow>();
        Merge(1);
        Seconds(2);
        Assert.False(UI.IsWindowOpened<RateWindow>());
        UI.DirectlyHide<PendingWindow>();
        Seconds(2);
        Assert.True(UI.IsWindowOpened<RateWindow>());
        Press<RateWindow>(star);
        // The last character gives the number, so star_3 means 3. The "continue" button changes no
        // star and leaves the 5 of DefaultStars.
        Assert.Equal(star == "continue" ? 5 : star[^1] - '0', ((RateWindowStars)Find<RateWindow>("stars")).GetStarsCount());
        Assert.True(Find<RateWindow>(answer).IsActiveInHierarchy);
        Press<RateWindow>(answer);
        Assert.Equal((false, true), (UI.IsWindowOpened<RateWindow>(), User.IsRateShown("first")));
        Assert.Equal(answer == "support", UI.IsWindowOpened<UserReportWindow>());
        Merge(1);
        Assert.Equal(isAskedAgain, Rate.Pending != null);
    }

    private static RateScheduleConfig Occasion(string id, RateConditionType condition, int count, int minutes) => new()
    {
        RateId = id, Condition = condition, ConditionParam = count, PlaytimeMinutes = minutes, DefaultStars = 5,
        StartWindowConfigId = "rate_start", PositiveWindowConfigId = "rate_positive", NegativeWindowConfigId = "rate_negative",
    };

    private static void Use(params RateScheduleConfig[] schedules)
    {
        RateScheduleConfigStorage storage = Game.GlobalContext.GetRateScheduleConfigStorage();
        // Without clearing, schedules already in the storage could become due and win over the
        // test's own.
        storage.Clear();
        foreach (RateScheduleConfig schedule in schedules)
            storage.Replace(schedule.RateId, schedule);
    }

    private static void Merge(int count)
    {
        for (int i = 0; i < count; i++)
            new InventoryMergeEvent().Launch();
    }
}
