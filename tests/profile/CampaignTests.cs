/*
 * Checks how the campaign records results, chooses the next level and releases rewards. The
 * constructor puts the real levels in playing order, so neighbours in _levels follow each other in
 * the game, and the tests feed results through SetProgress or set a level's progress directly.
 */
using Game.Client;
using Game.Client.Level;

namespace Tests.Profile;

public class CampaignTests : EconomyTest
{
    private readonly string[] _levels;

    public CampaignTests()
    {
        LevelDescriptionConfigStorage descriptions = Storage<LevelDescriptionConfigStorage>();
        // Levels for development are left out, as they would shift the neighbours the tests rely
        // on.
        _levels = [.. descriptions.GetSortedLevels().Where(level => !descriptions.GetConfig(level)!.IsDemo)];
    }

    private CampaignModule Campaign => Game.Campaign;

    [Fact]
    public void Winning_the_newest_level_opens_and_chooses_the_next()
    {
        Assert.Equal((_levels[0], false, true), (Campaign.CurrentLevelId, Campaign.IsLocked(_levels[0]), Campaign.IsLocked(_levels[1])));
        Campaign.SetProgress(_levels[0], false, 320, 20);
        // Distance and time keep their own best values: 320 comes from the first attempt and 30
        // from the second.
        Campaign.SetProgress(_levels[0], false, 200, 30);
        LocalProfile.CampaignItem progress = Campaign.GetProgress(_levels[0]);
        Assert.Equal((320f, 30f, _levels[0]), (progress.MaxDistance, progress.MaxTime, Campaign.CurrentLevelId));
        Campaign.SetProgress(_levels[0], true, 900, 10);
        Assert.Equal((_levels[1], 1, false), (Campaign.CurrentLevelId, Campaign.CompletedLevelsCount, Campaign.IsLocked(_levels[1])));
        Campaign.SetProgress(_levels[0], false, 1, 1);
        // Restart runs first, so the second value is also read from the restarted game; the later
        // defeat has not undone the victory.
        Assert.Equal((_levels[1], 1), (Restart().Campaign.CurrentLevelId, Campaign.CompletedLevelsCount));
    }

    /// <summary>
    /// With levels 0 and 2 won, level 1 is open but a won level follows it, so the answer is 3.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("0", 1)]
    [InlineData("0 2", 3)]
    [InlineData("1", 2)]
    public void The_next_level_is_the_first_open_one_that_no_won_level_follows(string won, int next)
    {
        foreach (string index in won.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Campaign.GetProgress(_levels[int.Parse(index)]).IsCompleted = true;
        Assert.Equal(_levels[next], Campaign.GetLastAvailableLevel());
    }

    [Fact]
    public void A_level_for_development_is_never_won_and_locks_nothing()
    {
        Storage<LevelDescriptionConfigStorage>().GetConfig(_levels[1])!.IsDemo = true;
        Campaign.SetProgress(_levels[1], true, 10, 10);
        // Level 2 is open although level 0 has not been won, because the level before it is for
        // development.
        Assert.Equal((0, false), (Campaign.CompletedLevelsCount, Campaign.IsLocked(_levels[2])));
        Campaign.SetProgress(_levels[0], true, 10, 10);
        Assert.Equal(_levels[2], Campaign.CurrentLevelId);
    }

    /// <summary>
    /// A victory releases the reward whatever the distance. The conditions 1,000,000 and -1 can be
    /// met only that way: even 2,000,000 driven does not satisfy the first.
    /// </summary>
    [Theory]
    [InlineData(500, 499, false, false)]
    [InlineData(500, 500, false, true)]
    [InlineData(500, 0, true, true)]
    [InlineData(1_000_000, 2_000_000, false, false)]
    [InlineData(1_000_000, 0, true, true)]
    [InlineData(-1, 100, false, false)]
    [InlineData(-1, 0, true, true)]
    public void A_reward_waits_at_its_distance_or_at_the_finish(int condition, float distance, bool isWon, bool canClaim)
    {
        RewardsConfig reward = new() { RewardId = "r", LevelId = _levels[0], Condition = condition };
        Campaign.SetProgress(_levels[0], isWon, distance, 1);
        Assert.Equal(canClaim, Campaign.CanClaimReward(reward));
        Campaign.SetCollectedReward("r");
        Assert.False(Campaign.CanClaimReward(reward));
    }
}
