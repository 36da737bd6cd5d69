namespace Game.Client.Season;

/// <summary>A stretch of the chest track: the days it spans and the chests on it.</summary>
public sealed record DailyRewardChestProgress(int DayStart, int DayEnd, IReadOnlyList<DailyRewardsChestConfig> Rewards);
