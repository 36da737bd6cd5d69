namespace Game.Client.Season;

/// <summary>A group of chests shown together on a bar, with the days at its ends.</summary>
public sealed record DailyRewardChestProgress(int DayStart, int DayEnd, IReadOnlyList<DailyRewardsChestConfig> Rewards);
