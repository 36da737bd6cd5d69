using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Game.Client.Level;
using Game.Client.UI;

namespace Game.Client;

/// <summary>The levels in their order, the player's progress, and the rewards for it.</summary>
public class CampaignModule : IClientContextModule
{
    private const int VictoryCondition = 1_000_000;

    [FromContext] private readonly ProfileModule _profile = null!;
    [FromContext] private readonly QuestModule _questModule = null!;
    private readonly OrderedDictionary<string, LevelCampaignConfig> _levels = [];
    private IClientContext _context = null!;
    private CampaignData _campaignData = null!;
    private RewardsConfigStorage _configStorage = null!;

    public int TotalAttempts => _campaignData.TotalAttempts;

    /// <summary>The number of completed levels, by which rewards, prices and unlocks are measured.</summary>
    public int CompletedLevelsCount => _campaignData.GetCompletedLevelsCount();

    /// <summary>The level of the next round; empty if there are no levels.</summary>
    public string CurrentLevelId { get; private set; } = "";

    public LevelCampaignConfig CurrentLevel => _levels[CurrentLevelId];

    public IReadOnlyDictionary<string, LevelCampaignConfig> Levels => _levels;

    public IReadOnlyList<string> CollectedRewards => _campaignData.CollectedRewards;

    public void Setup(IClientContext context)
    {
        _context = context;
        _questModule.SetGetPlayerLevelCallback(() => CompletedLevelsCount);
    }

    public Task Load()
    {
        _campaignData = _profile.Campaign;
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(Initialize));
        return Task.CompletedTask;
    }

    public LevelCampaignConfig GetConfig(string levelId) => _levels[levelId];

    public LevelCampaignConfig GetLevelConfig(string levelId) => _levels[levelId];

    public LevelCampaignConfig GetLevelConfig(RewardsConfig config) => _levels[config.LevelId];

    public LocalProfile.CampaignItem GetProgress(string levelId) => _campaignData.GetLevelProgress(levelId);

    /// <summary>The levels before and after.</summary>
    public (LevelCampaignConfig? Previous, LevelCampaignConfig? Next) GetLinkedConfig(string levelId)
    {
        int index = _levels.IndexOf(levelId);
        return index < 0 ? (null, null) : (At(index - 1), At(index + 1));

        LevelCampaignConfig? At(int i) => i >= 0 && i < _levels.Count ? _levels.GetAt(i).Value : null;
    }

    /// <summary>The player's results on the levels before and after this one.</summary>
    public (LocalProfile.CampaignItem? Previous, LocalProfile.CampaignItem? Next) GetLinkedProgress(string levelId)
    {
        var (previous, next) = GetLinkedConfig(levelId);
        return (previous == null ? null : GetProgress(previous.LevelId), next == null ? null : GetProgress(next.LevelId));
    }

    /// <summary>The level to play next: the first unlocked one that hasn't been won, or the last one when all have been.</summary>
    public string GetLastAvailableLevel()
    {
        string last = "";
        foreach (var (levelId, level) in _levels)
        {
            last = levelId;
            if (!level.IsDemo && !GetProgress(levelId).IsCompleted && GetLinkedProgress(levelId).Next is not { IsCompleted: true })
                break;
        }
        return last;
    }

    public void SelectLastAvailableLevel() => SetSelectedLevelId(GetLastAvailableLevel());

    public void SetSelectedLevelId(string levelId)
    {
        if (!_levels.ContainsKey(levelId))
            return;
        CurrentLevelId = levelId;
        _campaignData.SetSelectedLevel(levelId);
    }

    public bool IsLocked(string levelId) =>
        !GetLevelConfig(levelId).IsDemo
        && GetLinkedConfig(levelId).Previous is { IsDemo: false } previous
        && !GetProgress(previous.LevelId).IsCompleted;

    /// <summary>Increases an income by the same fraction for each completed level.</summary>
    public int AddLevelsProfit(int amount, float multiplier) => (int)(multiplier * ((long)amount * CompletedLevelsCount) + amount);

    /// <summary>Counts one more attempt and returns the new number.</summary>
    public int IncrementAttempts(string levelId)
    {
        _campaignData.IncrementAttempts(levelId);
        return _campaignData.GetAttempts(levelId);
    }

    /// <summary>Saves the result of a round. Winning the newest level selects the next one.</summary>
    public void SetProgress(string levelId, bool isCompleted, float path, float time)
    {
        bool isLast = levelId == GetLastAvailableLevel();
        bool isDemo = _levels.TryGetValue(levelId, out LevelCampaignConfig? level) && level.IsDemo;
        _campaignData.SetProgress(levelId, !isDemo && (isCompleted || GetProgress(levelId).IsCompleted), path, time);
        if (isCompleted && isLast)
            SelectLastAvailableLevel();
    }

    public RewardsConfig? GetRoundReward(string? rewardId) => _configStorage.GetRoundReward(rewardId);

    public bool CanClaimReward(RewardsConfig? config)
    {
        if (config == null || IsClaimed(config))
            return false;
        LocalProfile.CampaignItem progress = GetProgress(config.LevelId);
        return progress.IsCompleted || (!IsRoundRewardForVictory(config) && progress.MaxDistance >= config.Condition);
    }

    public bool IsRoundRewardForVictory(RewardsConfig? config) => config is { Condition: < 0 or >= VictoryCondition };

    public bool IsClaimed(RewardsConfig config) => CollectedRewards.Contains(config.RewardId);

    /// <summary>Gives the player a reward if it has been earned and not yet taken.</summary>
    public void ClaimReward(RewardsConfig reward)
    {
        if (!CanClaimReward(reward))
            return;
        _context.Application.LocalContext.Get<ILobby>()!.ShowRewards(new RewardArgs(Source.RoundReward, null, reward.GetRewards()));
        SetCollectedReward(reward.RewardId);
    }

    public void SetCollectedReward(string rewardId)
    {
        _campaignData.SetCollectedReward(rewardId);
        new RoundRewardCollectedEvent(rewardId).Launch();
    }

    public int GetUncollectedRewardsCount() => _configStorage.RoundRewards.Count(CanClaimReward);

    /// <summary>The level's index; the number of levels for an unknown one.</summary>
    public int GetLevelIndex(string levelId) => _levels.IndexOf(levelId) is var index and >= 0 ? index : _levels.Count;

    private void Initialize(ConfigLoadedEvent e)
    {
        bool hasDemoLevels = _context.IsDevelopment() && !DebugSettings.Instance.IsNoDemoLevel;
        _levels.Clear();
        foreach (var (levelId, level) in _context.GetLevelConfigStorage().Campaign)
        {
            if (!level.IsDemo || hasDemoLevels)
                _levels.Add(levelId, level);
        }

        CurrentLevelId = _campaignData.LastSelectedLevelId ?? "";
        if (!_levels.ContainsKey(CurrentLevelId))
            SelectLastAvailableLevel();

        _configStorage = _context.GetRewardsConfigStorage();
        _campaignData.ResortCollectedRewards(_configStorage.RoundRewards);
        _configStorage.ResortRoundRewards(_campaignData.CollectedRewards);
    }
}
