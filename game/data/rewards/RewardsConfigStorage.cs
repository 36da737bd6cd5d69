using Core.Client.Configs;

namespace Game.Client;

/// <summary>The rewards of the campaign and of the account levels.</summary>
public class RewardsConfigStorage : DictionaryConfigStorage<string, RewardsConfig>
{
    private List<RewardsConfig> _roundRewards = [];
    private readonly List<RewardsConfig> _experienceRewards = [];

    public IReadOnlyList<RewardsConfig> RoundRewards => _roundRewards;

    public IReadOnlyList<RewardsConfig> ExperienceRewards => _experienceRewards;

    public RewardsConfig? GetRoundReward(string? rewardId) =>
        string.IsNullOrEmpty(rewardId) ? null : _roundRewards.Find(reward => reward.RewardId == rewardId);

    /// <summary>A reward and the ones after it. If it is unknown, the first place is empty, followed by the first rewards.</summary>
    public RewardsConfig?[] GetRoundSequence(string? rewardId, int count)
    {
        var sequence = new RewardsConfig?[count];
        sequence[0] = GetRoundReward(rewardId);

        int next = sequence[0] == null ? 0 : _roundRewards.IndexOf(sequence[0]!) + 1;
        for (int i = 1; i < count && next < _roundRewards.Count; i++)
            sequence[i] = _roundRewards[next++];
        return sequence;
    }

    /// <summary>Moves the collected rewards to the front and keeps the order otherwise.</summary>
    public void ResortRoundRewards(IReadOnlyList<string> collectedRewards) =>
        _roundRewards = [.. _roundRewards.OrderByDescending(reward => collectedRewards.Contains(reward.RewardId))];

    protected override void OnConfigsInitialized(CollectionModel<string, RewardsConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        _roundRewards = [.. Data.Values.Where(reward => reward.RewardType == RewardTypeId.Round)];
        _experienceRewards.Clear();
        _experienceRewards.AddRange(Data.Values.Where(reward => reward.RewardType == RewardTypeId.Experience));
    }
}
