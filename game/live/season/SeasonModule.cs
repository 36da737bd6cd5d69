using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.UI;

namespace Game.Client.Season;

/// <summary>
/// The season pass: points raise the season's level, and each level unlocks a free reward and one for owners of the premium pass.
/// Above the last level with rewards, each further level gives gems.
/// </summary>
public sealed class SeasonModule : IClientContextModule
{
    public const InventoryItemId InventoryItem = InventoryItemId.CurrencySeason;

    private const string Season = "season_01";

    private readonly Stopwatch _timer = Stopwatch.StartNew();
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;
    private SeasonData _seasonData = null!;

    /// <summary>The season's id, which is also that of the shop's offer for its premium pass.</summary>
    public string CurrentSeasonId => Season;

    public bool IsSeasonsAvailable => true;

    public bool HasPremium { get; private set; }

    /// <summary>The season's level; −1 until the data is loaded.</summary>
    public int Level { get; private set; } = -1;

    public int Points { get; private set; } = -1;

    public ExperienceModel PointsModel { get; } = new();

    /// <summary>The season's rewards; null until the data is loaded or if it contains no season.</summary>
    public SeasonConfig? Config { get; private set; }

    /// <summary>The season's end in local time. Rewards earned before can be claimed afterwards too.</summary>
    public DateTime CurrentSeasonEnd { get; private set; }

    /// <summary>The time left until the season's end; never negative.</summary>
    public TimeSpan TimeLeft => TimeInfo.Until(CurrentSeasonEnd);

    private IReadOnlyList<SeasonItemConfig> Rows => Config?.Items ?? [];

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _seasonData = _profileModule.Season;
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    public bool IsFreeClaimed(SeasonItemConfig row) => _seasonData.ClaimedFreeRewards.Contains(row.Index);

    public bool IsPremiumClaimed(SeasonItemConfig row) => _seasonData.ClaimedPremiumRewards.Contains(row.Index);

    public bool IsClaimed(SeasonItemConfig row, bool isPremium) => isPremium ? IsPremiumClaimed(row) : IsFreeClaimed(row);

    public bool IsAvailable(SeasonItemConfig row, bool isPremium) => IsAvailable(row.Index) && (!isPremium || HasPremium);

    public bool IsAvailable(int index) => Level >= index + 1;

    public bool IsCurrent(SeasonItemConfig row) => Level == row.Index + 1;

    public bool CanClaim(SeasonItemConfig row, bool isPremium) => IsAvailable(row, isPremium) && !IsClaimed(row, isPremium);

    /// <summary>Gives the player a reward. Callers must check before that it <see cref="CanClaim">can be claimed</see>.</summary>
    public void Claim(SeasonItemConfig row, bool isPremium)
    {
        Grant(GetRewardArgs(row, isPremium));
        if (isPremium)
            _seasonData.SetPremiumClaimed(row.Index);
        else
            _seasonData.SetFreeClaimed(row.Index);
        new SeasonUpdatedEvent().Launch();
    }

    /// <summary>
    /// The free or the premium reward of a level: a vehicle, equipment, or a number of items. For a vehicle that the player
    /// already has, its price in gems.
    /// </summary>
    public RewardArgs GetRewardArgs(SeasonItemConfig row, bool isPremium)
    {
        (VehicleId vehicle, string equipment, InventoryItemId item, int count) = isPremium
            ? (row.PremiumVehicle, row.PremiumEquipment, row.PremiumItem, row.PremiumCount)
            : (row.FreeVehicle, row.FreeEquipment, row.FreeItem, row.FreeCount);
        if (!IsClaimed(row, isPremium) && _equipmentModule.IsVehicleUnlocked(vehicle)
            && _context.GetVehicleConfigStorage().GetConfig(vehicle) is { } owned)
        {
            var gems = new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyGems] = owned.PriceGems };
            return new RewardArgs(Source.Season, null, gems);
        }
        if (vehicle != VehicleId.Undefined)
            return new RewardArgs(Source.Season, null, null, [vehicle]);
        return string.IsNullOrEmpty(equipment)
            ? new RewardArgs(Source.Season, null, new Dictionary<InventoryItemId, int> { [item] = count })
            : new RewardArgs(Source.Season, [_inventoryModule.CreateEquipment(equipment)], null);
    }

    /// <summary>Whether all levels with rewards have been reached, so that further ones give gems.</summary>
    public bool IsConverterEnabled() => Level >= Rows.Count;

    public int GetConverterMinIndex() => Rows.Count;

    /// <summary>The number of levels reached so far that give gems; negative before the first of them.</summary>
    public int GetConverterRewardCount() => Level - Rows.Count;

    public int GetConverterClaimsCount() => _seasonData.ConverterClaimsCount;

    public bool CanClaimConverter() => GetConverterClaimsCount() < GetConverterRewardCount();

    /// <summary>The gems for the next level. The last amount repeats.</summary>
    public int GetConverterCurrentReward() =>
        Config is { Converter: { Count: > 0 } converter } ? converter[Math.Min(GetConverterClaimsCount(), converter.Count - 1)] : 1;

    /// <summary>
    /// Gives the player the gems. Callers must check before that they <see cref="CanClaimConverter">can be claimed</see>.
    /// </summary>
    public void ClaimConverter()
    {
        var gems = new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyGems] = GetConverterCurrentReward() };
        Grant(new RewardArgs(Source.Season, null, gems));
        _seasonData.IncrementConverterClaims();
        new SeasonUpdatedEvent().Launch();
    }

    /// <summary>The level to show first: the lowest one with something to claim, else the present one.</summary>
    public int GetMinimumUnclaimedIndex() =>
        Rows.TakeWhile(row => IsAvailable(row.Index))
            .FirstOrDefault(row => !IsFreeClaimed(row) || (HasPremium && !IsPremiumClaimed(row)))?.Index
        ?? Level - 1;

    /// <summary>The number of rewards that can be claimed; just 0 or 1 unless all are to be counted.</summary>
    public int IsAnyRewards(bool countAll) =>
        Rows.TakeWhile(row => IsAvailable(row.Index))
            .Sum(row => (IsFreeClaimed(row) ? 0 : 1) + (HasPremium && !IsPremiumClaimed(row) ? 1 : 0));

    public bool IsFirstFreeRewardClaimed() => Rows.Count > 0 && IsFreeClaimed(Rows[0]);

    /// <summary>Unlocks the premium rewards, including those of levels already reached.</summary>
    public void ActivatePremium(string seasonId)
    {
        if (_seasonData.PurchasedPremiumSeasons.Contains(Season))
            return;
        _seasonData.SetPremiumSeasonPurchased(seasonId);
        HasPremium = _seasonData.PurchasedPremiumSeasons.Contains(Season);
        new SeasonUpdatedEvent().Launch();
    }

    private void Grant(RewardArgs reward) => _context.Application.LocalContext.Get<ILobby>()!.ShowRewards(reward);

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        Config = _context.GetSeasonsConfigStorage().GetSeasonConfig(Season);
        if (Config == null)
        {
            Log.Error($"there is no season {Season}");
            return;
        }
        Initialize();
        HasPremium = _seasonData.PurchasedPremiumSeasons.Contains(Season);
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    private void Initialize()
    {
        // A start in the future comes from a clock that was wrong.
        if (_seasonData.Timestamp == 0 || _seasonData.Timestamp > TimeInfo.LocalTimestamp)
        {
            Log.Info("season started");
            _seasonData.StartTimestamp();
        }
        int days = _context.GetCommonConfig().Season.SeasonDurationDays;
        CurrentSeasonEnd = QuestTools.GetDayEndOf(TimeInfo.TimeStampToDateTime(_seasonData.Timestamp), QuestModule.DayEndHours, days);
    }

    private void OnUpdate(float delta)
    {
        int points = _inventoryModule.GetItem(InventoryItem);
        if (points != Points)
        {
            Points = points;
            PointsModel.Recalculate(points, Config!.PointsProgression);
            Level = PointsModel.Level;
        }
        if (_timer.IsSecond(true))
            Initialize();
    }
}
