namespace Game.Client;

/// <summary>Reads and changes the saved progress in the campaign.</summary>
public class CampaignData(LocalProfile.Campaign data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Campaign _data = data;

    public string? LastSelectedLevelId => _data.LastSelectedLevelId;

    public int TotalAttempts => _data.TotalAttempts;

    public IReadOnlyList<string> CollectedRewards => _data.CollectedRewards;

    public void SetSelectedLevel(string levelId)
    {
        _data.LastSelectedLevelId = levelId;
        Save(true);
    }

    /// <summary>The saved results of a level, created if there are none yet.</summary>
    public LocalProfile.CampaignItem GetLevelData(string levelId)
    {
        if (!_data.Levels.TryGetValue(levelId, out LocalProfile.CampaignItem? item))
            _data.Levels.Add(levelId, item = new LocalProfile.CampaignItem());
        return item;
    }

    public LocalProfile.CampaignItem GetLevelProgress(string levelId) => GetLevelData(levelId);

    public int GetAttempts(string levelId) => GetLevelData(levelId).Attempts;

    public bool IsLevelCompleted(string levelId) =>
        _data.Levels.TryGetValue(levelId, out LocalProfile.CampaignItem? item) && item.IsCompleted;

    public int GetCompletedLevelsCount()
    {
        int count = 0;
        foreach (LocalProfile.CampaignItem item in _data.Levels.Values)
            count += item.IsCompleted ? 1 : 0;
        return count;
    }

    /// <summary>Counts an attempt. Doesn't cause a save but is written with the next one.</summary>
    public void IncrementAttempts(string levelId)
    {
        _data.TotalAttempts++;
        GetLevelData(levelId).Attempts++;
    }

    /// <summary>Saves the results that are better than before.</summary>
    public void SetProgress(string levelId, bool isCompleted, float path, float time)
    {
        LocalProfile.CampaignItem item = GetLevelData(levelId);
        item.IsCompleted = isCompleted;
        item.MaxDistance = Math.Max(path, item.MaxDistance);
        item.MaxTime = Math.Max(time, item.MaxTime);
        Save(true);
    }

    public void SetCollectedReward(string rewardId)
    {
        AddOnce(_data.CollectedRewards, rewardId);
        Save(true);
    }

    /// <summary>Sorts the claimed rewards like the given ones; those not given come first. Written with the next save.</summary>
    public void ResortCollectedRewards(IReadOnlyList<RewardsConfig> rewards)
    {
        var positions = new Dictionary<string, int>();
        for (int i = 0; i < rewards.Count; i++)
            positions.TryAdd(rewards[i].RewardId, i);
        _data.CollectedRewards = [.. _data.CollectedRewards.OrderBy(id => positions.GetValueOrDefault(id, -1))];
    }
}
