/*
 * Checks that a ride's distance or time alone can end the ride tutorial, and that both survive a
 * restart and are added to the profile's totals once.
 */
namespace Tests.Profile;

public class TutorialTests : EconomyTest
{
    /// <summary>
    /// The limits are 1000 and 120: 999 and 119 miss both, while 400 and 130 pass by time alone.
    /// </summary>
    [Theory]
    [InlineData(999, 119, false)]
    [InlineData(1000, 0, true)]
    [InlineData(400, 130, true)]
    public void Driving_far_or_long_ends_the_tutorial_rides(int path, int time, bool isCompleted)
    {
        (Common.Tutorial.RoundConditionTraveledPath, Common.Tutorial.RoundConditionTraveledTime) = (1000, 120);
        Game.Tutorial.CommitRound();
        Game.Tutorial.SetCurrentRidePath(path);
        Game.Tutorial.SetCurrentRideTime(time);
        Assert.Equal(isCompleted, Game.Tutorial.IsRoundTutorialCompleted());
        // Set before the restart and expected to be gone at the end, unlike the path and the time.
        Game.Tutorial.SetDefeatTrigger(true);

        // The round was interrupted; its time is added once, at the next start.
        Restart();
        Game.Tutorial.CommitRound();
        // The second call has nothing left to add; otherwise the totals would double.
        Game.Tutorial.CommitRound();
        Assert.Equal((path, time, false),
            (Game.Profile.Tutorial.RoundTotalRidePath, Game.Profile.Tutorial.RoundTotalRideTime, Game.Tutorial.IsTriggerDefeat));
    }
}
