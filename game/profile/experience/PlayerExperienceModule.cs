/*
 * Derives the account's level from the experience item in the inventory and hands out the reward
 * of each level reached. Load only waits for the configs; Start then fetches the storages,
 * schedules OnUpdate and calculates once. OnUpdate compares the item count with the last known
 * one, and UpdateExperience recalculates the level and refills the queue of reward ids.
 * HandlePendingRewards takes one id per call from that queue, so several rewards appear one after
 * another.
 */
using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>The level of the player's account. Shows the reward for each new level when the lobby is ready for it.</summary>
public class PlayerExperienceModule : IClientContextModule
{
    public const InventoryItemId InventoryItem = InventoryItemId.CurrencyExperience;

    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private readonly List<string> _pendingRewards = [];
    private IClientContext _context = null!;
    private CommonConfig.PlayerExperienceConfig _experienceConfig = null!;
    private RewardsConfigStorage _rewardsConfigStorage = null!;
    private UserData _userData = null!;

    /// <summary>
    /// Starts at -1, which the model never returns, so the first calculation counts as a level
    /// change and also queues rewards left uncollected earlier.
    /// </summary>
    public int Level { get; private set; } = -1;

    public int Experience { get; private set; } = -1;

    public ExperienceModel ExperienceModel { get; } = new();

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(Start));
        return Task.CompletedTask;
    }

    public RewardsConfig? GetReward(int level) =>
        _rewardsConfigStorage.ExperienceRewards.FirstOrDefault(reward => reward.Condition == level);

    public void SetCollectedReward(string rewardId) => _userData.SetCollectedReward(rewardId);

    public bool IsRewardCollected(string rewardId) => _userData.CollectedRewards.Contains(rewardId);

    /// <summary>Shows the next waiting reward if the lobby can open a window now.</summary>
    public void HandlePendingRewards()
    {
        if (_pendingRewards.Count == 0
            || _context.Application.LocalContext.Get<ILobby>() is not { } lobby
            || !lobby.IsLobbyInterfaceReadyForShowing())
            return;

        string rewardId = _pendingRewards[0];
        // Removed before the checks, so a collected or unknown id is dropped instead of blocking
        // the ids behind it.
        _pendingRewards.RemoveAt(0);
        if (IsRewardCollected(rewardId) || _rewardsConfigStorage.GetConfig(rewardId) is not { } reward)
            return;
        lobby.ShowLevelReward(reward.Condition, reward.GetRewards());
        // Keeps the reward out of the queue when a later level change rebuilds it.
        SetCollectedReward(rewardId);
        new PlayerNewLevelEvent().Launch();
    }

    private void Start(ConfigLoadedEvent e)
    {
        _userData = _profileModule.User;
        _rewardsConfigStorage = _context.GetRewardsConfigStorage();
        _experienceConfig = _context.GetCommonConfig().PlayerExperience;
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        UpdateExperience();
    }

    private void OnUpdate(float delta)
    {
        if (_inventoryModule.GetItem(InventoryItem) != Experience)
            UpdateExperience();
        // Retries rewards that stayed queued because the lobby wasn't ready.
        if (_timer.IsSecond(true))
            HandlePendingRewards();
    }

    private void UpdateExperience()
    {
        Experience = _inventoryModule.GetItem(InventoryItem);
        ExperienceModel.Recalculate(Experience, _experienceConfig.ExperienceProgression);
        if (ExperienceModel.Level == Level)
            return;
        Level = ExperienceModel.Level;
        // One change can cross several levels.
        _pendingRewards.Clear();
        // Rebuilt from all uncollected rewards up to the level: going from 3 to 6 with 4, 5 and 6
        // uncollected queues three.
        _pendingRewards.AddRange(_rewardsConfigStorage.ExperienceRewards
            .Where(reward => reward.Condition <= Level && !IsRewardCollected(reward.RewardId))
            .Select(reward => reward.RewardId));
        HandlePendingRewards();
    }
}
