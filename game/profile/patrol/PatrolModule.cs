using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Game.Client;

/// <summary>The income that the player gets while not playing, for a day at most.</summary>
public class PatrolModule : IClientContextModule
{
    private const long MaxTime = 86400; // seconds
    private const float Hour = 3600;

    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private readonly Dictionary<InventoryItemId, int> _rewards = [];
    private IClientContext _context = null!;
    private InventoryData _inventoryData = null!;
    private CommonConfig.PatrolConfig _patrolConfig = new();
    private long _currentTicks = -1;

    /// <summary>The number of complete intervals for which income has been earned.</summary>
    public int Tick => (int)_currentTicks;

    /// <summary>The coins earned per hour.</summary>
    public int ProfitCoins { get; private set; }

    /// <summary>The experience earned per hour.</summary>
    public int ProfitExperience { get; private set; }

    /// <summary>Seconds until the next interval is complete.</summary>
    public long TimeNextTick { get; private set; }

    /// <summary>Seconds since the last claim; a day at most.</summary>
    public long TimePassed { get; private set; }

    /// <summary>Seconds until the patrol stops earning.</summary>
    public long TimeMaxLeft => MaxTime - TimePassed;

    /// <summary>What the player would get by claiming now.</summary>
    public IReadOnlyDictionary<InventoryItemId, int> Rewards => _rewards;

    public bool IsAvailable => _campaignModule.CompletedLevelsCount >= _patrolConfig.AvailableAfterCompletedLevel;

    private ILobby? Lobby => _context.Application.LocalContext.Get<ILobby>();

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(Start));
        return Task.CompletedTask;
    }

    public bool CanClaim() => _currentTicks > 0;

    /// <summary>Gives the player the income and starts anew.</summary>
    public void Claim()
    {
        if (!CanClaim())
            return;
        new TutorialPatrolClaimedEvent().Launch();
        new PatrolClaimEvent().Launch();
        Pay(_rewards.Clone());
        Reset();
    }

    /// <summary>Gives the player the income of some hours at once, after he has paid for that. The running patrol isn't affected.</summary>
    public void Rewind()
    {
        new PatrolRewindEvent().Launch();
        // An advert can end when a ride has begun already. The rewards then wait for the player's return.
        if (Lobby == null)
            _inventoryData.AddOwedRewinds(1);
        else
            PayRewind();
    }

    /// <summary>Calculates the income for a number of intervals and adds it to the dictionary.</summary>
    public void FillRewards(Dictionary<InventoryItemId, int> reward, float ticks)
    {
        CommonConfig.PatrolConfig config = _patrolConfig;
        float levels = _campaignModule.CompletedLevelsCount;
        float coins = PerHour(config.DefaultCoinsProfit, config.CoinsProfitLevelMultiplier);
        float experience = PerHour(config.DefaultExperienceProfit, config.ExperienceProfitLevelMultiplier);
        ProfitCoins = (int)coins;
        ProfitExperience = (int)experience;

        reward[InventoryItemId.CurrencyCoins] = Earned(coins);
        reward[InventoryItemId.CurrencyExperience] = Earned(experience);
        reward[InventoryItemId.RandomDesign] = Earned(PerHour(config.DefaultDesignProfit, config.DesignProfitLevelMultiplier));
        reward[InventoryItemId.RandomEquipment] = Earned(PerHour(config.DefaultEquipmentProfit, config.EquipmentProfitLevelMultiplier));

        float PerHour(float profit, float levelMultiplier) => profit + profit * levels * levelMultiplier;

        int Earned(float perHour) => (int)(perHour / Hour * config.TickTime * ticks);
    }

    /// <summary>Starts the patrol anew.</summary>
    public void Reset() => SetRewind(0);

    /// <summary>Sets the patrol's start this many seconds into the future; a negative number adds time that counts as passed.</summary>
    public void SetRewind(int seconds)
    {
        _currentTicks = -1;
        _rewards.Clear();
        _inventoryData.SetPatrolTimer(seconds);
        Update();
    }

    private void PayRewind()
    {
        Dictionary<InventoryItemId, int> rewards = [];
        FillRewards(rewards, _patrolConfig.RewindTicks);
        Pay(rewards);
    }

    private void Pay(Dictionary<InventoryItemId, int> rewards) => Lobby!.ShowRewards(new RewardArgs(Source.Patrol, null, rewards));

    private void Start(ConfigLoadedEvent e)
    {
        _patrolConfig = _context.GetCommonConfig().Patrol;
        _inventoryData = _profileModule.Inventory;
        if (!_inventoryData.IsPatrolInitialized)
            _inventoryData.StartPatrolTimer();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    private void OnUpdate(float delta)
    {
        if (!_timer.IsHalfSecond(true))
            return;
        Update();
        if (_inventoryData.OwedRewinds > 0 && Lobby?.IsLobbyInterfaceReadyForShowing() == true)
        {
            _inventoryData.AddOwedRewinds(-1);
            PayRewind();
        }
    }

    private void Update()
    {
        int tickTime = _patrolConfig.TickTime;
        TimePassed = Math.Min(MaxTime, _inventoryData.PatrolChangedPassedTime);
        long ticks = tickTime == 0 ? 0 : TimePassed / tickTime;
        TimeNextTick = Math.Max(0, tickTime * (ticks + 1) - TimePassed);
        if (ticks == _currentTicks)
            return;
        _currentTicks = ticks;
        FillRewards(_rewards, ticks);
    }
}
