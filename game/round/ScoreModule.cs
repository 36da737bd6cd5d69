using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Tutorial;

namespace Game.Client.Round;

/// <summary>The ride's score: distance, time and kills, and the rewards for them.</summary>
public sealed class ScoreModule : IClientContextModule
{
    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    [FromContext] private readonly TutorialModule _tutorialModule = null!;
    private readonly Dictionary<InventoryItemId, int> _collectedItems = [];
    private readonly List<float> _lotteryAtProgress = [0.66f];

    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;

    private RoundContext _context = null!;
    private UserData _userData = null!;
    private CommonConfig.RoundConfig _config = null!;
    private LocalizationTools? _localizationTools;
    private float _coins;
    private float _timeFloat;
    private int _timeInteger = -1;

    /// <summary>Metres driven since the start.</summary>
    public float Path => _levelModule.Progress.PathTraveled;

    /// <summary>The driven part of the level, 0 to 1; 0 while the road is loading.</summary>
    public float PathProgress => _levelModule.LevelTotalLength > 0 ? Maths.Clamp01(Path / _levelModule.LevelTotalLength) : 0;

    public int Kills => _enemyModule.ScoreKills;

    public int Coins => (int)_coins;

    public float Time => _timeFloat;

    /// <summary>The time driven, in minutes and seconds, such as "02:31".</summary>
    public string Timer => $"{(int)_timeFloat / 60:00}:{(int)_timeFloat % 60:00}";

    /// <summary>How often the player has ridden this level, the present ride included.</summary>
    public int Attempts { get; private set; }

    /// <summary>The player's longest distance on this level before the present ride.</summary>
    public float BestPath { get; private set; }

    public void Setup(IClientContext context)
    {
        _context = (RoundContext)context;
        _userData = _profileModule.User;
        _config = context.GetCommonConfig().RoundCommon;
    }

    public Task Load()
    {
        BestPath = _campaignModule.GetProgress(_context.Config.LevelId).MaxDistance;
        Attempts = _campaignModule.IncrementAttempts(_context.Config.LevelId);
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        _tutorialModule.CommitRound();
        return Task.CompletedTask;
    }

    public Task Unload()
    {
        _tutorialModule.CommitRound();
        return Task.CompletedTask;
    }

    /// <summary>Raised before the ride's rewards are paid, for coins that are still on their way to the kart.</summary>
    public event Action? Paying;

    public void CollectArrivingCoins() => Paying?.Invoke();

    public void AddCoins(float amount) => _coins += _settingsModule.Modifiers.GetCoins(amount);

    public void AddCoinsByBonusGrade(CollectableType type) => AddCoins(GetCoinsWithCompletedLevelsProfit(type switch
    {
        CollectableType.Coins01 => _config.CoinsAmount01,
        CollectableType.Coins02 => _config.CoinsAmount02,
        CollectableType.Coins03 => _config.CoinsAmount03,
        _ => 0,
    }));

    public int GetCoinsWithCompletedLevelsProfit(int coins) => _campaignModule.AddLevelsProfit(coins, _config.CoinsProfitLevelMultiplier);

    public int GetExperienceWithCompletedLevelsProfit(int exp) =>
        _campaignModule.AddLevelsProfit(exp, _config.ExperienceProfitLevelMultiplier);

    /// <summary>Metres, counted over all rides, after which the player gets the next piece of equipment.</summary>
    public int GetEquipmentEveryMeterCumulative() => (int)Math.Max(_config.EquipmentEveryMeterMin,
        _config.EquipmentEveryMeterCumulative + _config.EquipmentProfitLevelSummation * _campaignModule.CompletedLevelsCount);

    public int GetDesignEveryMeterCumulative() => (int)Math.Max(_config.DesignEveryMeterMin,
        _config.DesignEveryMeterCumulative + _config.DesignProfitLevelSummation * _campaignModule.CompletedLevelsCount);

    public void AddCollectable(CollectableType collectableType) => AddItem(collectableType switch
    {
        CollectableType.ItemDesign => InventoryItemId.RandomDesign,
        CollectableType.ItemEquipment => InventoryItemId.RandomEquipment,
        CollectableType.ItemKeyCommon => InventoryItemId.KeyCommon,
        CollectableType.ItemKeyEpic => InventoryItemId.KeyEpic,
        CollectableType.ItemGem => InventoryItemId.CurrencyGems,
        CollectableType.ItemDesignWeapon => InventoryItemId.DesignWeapon,
        CollectableType.ItemDesignSteeringWheel => InventoryItemId.DesignSteeringWheel,
        CollectableType.ItemDesignTalisman => InventoryItemId.DesignTalisman,
        CollectableType.ItemDesignEngine => InventoryItemId.DesignEngine,
        CollectableType.ItemDesignExhaust => InventoryItemId.DesignExhaust,
        CollectableType.ItemDesignWheels => InventoryItemId.DesignWheels,
        _ => throw new ArgumentOutOfRangeException(nameof(collectableType), collectableType, null),
    }, 1);

    public void AddItem(InventoryItemId itemId, int count) => _collectedItems[itemId] = _collectedItems.GetValueOrDefault(itemId) + count;

    /// <summary>Opens the wheel of abilities. False when another window is open: try again later.</summary>
    public bool ShowAbilityLottery()
    {
        if (!_liveModule.IsAlive || _uiModule.IsWindowOpened<RoundLevelUpWindow>())
            return false;
        if (_context.IsRouletteDisabled())
            return true;
        _liveModule.Pause();
        _uiModule.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(LotteryType.Abilities));
        return true;
    }

    /// <summary>A distance as text: kilometres with one decimal and the unit.</summary>
    public string ConvertPathString(float distance) => (_localizationTools ??= new LocalizationTools(_context)).ConvertToDistance(distance);

    public void SaveProgress() => _campaignModule.SetProgress(_context.Config.LevelId, _liveModule.IsCompleted, Path, Time);

    public void CommitRidePath() => _userData.IncrementTotalRidePath(Path);

    /// <summary>
    /// Makes the equipment that this ride has earned from collected items, and removes those. Must be called before <see
    /// cref="GetAndCommitRewardItems"/>, which pays out the remaining ones.
    /// </summary>
    public List<EquipmentItem> GetAndCommitRewardItemEquipment()
    {
        int every = GetEquipmentEveryMeterCumulative(), count = CountRewards(_userData.RewardEquipmentRidePath, every);
        _userData.IncrementRewardEquipmentRidePath(every * count);
        List<EquipmentItem> equipment = [];
        for (int i = 0; i < count; i++)
            equipment.Add(_inventoryModule.CreateRandomEquipment());
        equipment.AddRange(_inventoryModule.Convert(_collectedItems));
        return equipment;
    }

    public Dictionary<InventoryItemId, int> GetAndCommitRewardItems()
    {
        Dictionary<InventoryItemId, int> items = [];
        if (_coins > 0)
            items[InventoryItemId.CurrencyCoins] = Coins;
        int experience = GetExperienceWithCompletedLevelsProfit((int)(_config.ExperiencePerMeter * Path));
        if (experience > 0)
            items[InventoryItemId.CurrencyExperience] = experience;

        int every = GetDesignEveryMeterCumulative(), count = CountRewards(_userData.RewardDesignRidePath, every);
        _userData.IncrementRewardDesignRidePath(every * count);
        if (count > 0)
            items.AddRange(_inventoryModule.GetRandomDesigns(count));
        items.AddRange(_collectedItems);
        return items;
    }

    /// <summary>How many rewards the player gets for the whole distance: one for each interval driven since the last reward.</summary>
    private int CountRewards(float paidPath, int every) => every <= 0 ? 0 : (int)(Math.Max(0, _userData.TotalRidePath - paidPath) / every);

    private void OnUpdate(float dt)
    {
        if (!_liveModule.IsStarted)
            return;
        _timeFloat += dt;
        int seconds = (int)_timeFloat;
        if (seconds != _timeInteger)
        {
            _timeInteger = seconds;
            _tutorialModule.SetCurrentRideTime(seconds);
            _tutorialModule.SetCurrentRidePath((int)Path);
        }
        if (_lotteryAtProgress.Count > 0 && !_context.Config.IsNoLottery && _lotteryAtProgress[0] <= PathProgress && ShowAbilityLottery())
            _lotteryAtProgress.RemoveAt(0);
    }
}
