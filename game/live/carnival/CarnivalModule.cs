using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.UI;

namespace Game.Client;

/// <summary>
/// An event that happens once for each player, when enough levels are completed. Each day adds a list of tasks, which give
/// tickets, and tickets open chests. Rewards not taken by the end are given to the player then.
/// </summary>
public sealed class CarnivalModule : IClientContextModule
{
    public const InventoryItemId Currency = InventoryItemId.CurrencyCarnival;

    private const int GameDayStartHour = 6;
    private const int SecondsInDay = 86400;

    /// <summary>The carnival's task lists, one for each day.</summary>
    public static readonly IReadOnlyList<QuestCategoryId> Categories =
    [
        QuestCategoryId.Carnival01, QuestCategoryId.Carnival02, QuestCategoryId.Carnival03, QuestCategoryId.Carnival04,
        QuestCategoryId.Carnival05, QuestCategoryId.Carnival06, QuestCategoryId.Carnival07,
    ];

    private readonly Stopwatch _timer = Stopwatch.StartNew();
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly QuestModule _questModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    private IClientContext _context = null!;
    private UserData _userData = null!;
    private CommonConfig.CarnivalConfig _commonConfig = new();
    private LocalizationTools _localizationTools = null!;

    /// <summary>The chests, sorted by the tickets that they need. Empty ones are left out.</summary>
    public IReadOnlyList<CarnivalRewardConfig> Rewards { get; private set; } = [];

    /// <summary>The number of tickets that the last chest needs.</summary>
    public int MaxPoints { get; private set; }

    public bool IsAvailable => _campaignModule.CompletedLevelsCount >= _commonConfig.AvailableAfterCompletedLevel;

    public bool IsActive => _userData != null && _userData.CarnivalTimestamp != 0 && !_userData.IsCarnivalStopped;

    public bool IsTimerEnabled => _commonConfig.IsLifeTimeEnabled;

    /// <summary>The tickets gained so far. They are never spent.</summary>
    public int Points => _inventoryModule.GetItem(Currency);

    private long SecondsPassed => (TimeInfo.LocalTimestamp - _userData.CarnivalTimestamp) / 1000;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    /// <summary>Whether a task list is open: those of the carnival from their day on, all others always.</summary>
    public bool IsCategoryActive(QuestCategoryId id)
    {
        int day = QuestTools.GetCurrentGameDay(TimeInfo.TimeStampToDateTime(_userData.CarnivalTimestamp), Clock.Now, GameDayStartHour);
        for (int i = day + 1; i < Categories.Count; i++)
        {
            if (Categories[i] == id)
                return false;
        }
        return true;
    }

    /// <summary>Whether the player can claim a reward in the carnival.</summary>
    public bool HasAnyNotification() =>
        Categories.Any(id => IsCategoryActive(id) && _questModule.IsAnyNotification(id, false) > 0);

    /// <summary>The time left until the end, as text.</summary>
    public string GetTimerString()
    {
        long left = Math.Clamp(_commonConfig.LifeTime - SecondsPassed, 0, _commonConfig.LifeTime);
        return _localizationTools.ConvertToLocalizedString(TimeSpan.FromSeconds(left));
    }

    public bool IsChestAvailable(int points) => Points >= points;

    public bool IsChestCollected(int points) => _userData.CarnivalCollectedChestPoints.Contains(points);

    /// <summary>Gives the player a chest. Callers must check before that it has been reached and not yet been taken.</summary>
    public void CollectChest(CarnivalRewardConfig config)
    {
        _inventoryModule.Collect(config.Items, config.RewardCount, config.Equipments, 0, true, Source.Carnival).Forget();
        _userData.CollectCarnivalChest(config.Points);
        new CarnivalUpdatedEvent().Launch();
    }

    /// <summary>Gives the player the rewards that he earned but didn't take, once, after the end.</summary>
    public void TryRefund(bool force)
    {
        if (!force && (!_userData.IsCarnivalStopped || _userData.IsCarnivalRefunded))
            return;
        if (_context.Application.LocalContext.Get<ILobby>() is not { } lobby || (!force && !lobby.IsLobbyInterfaceReadyForShowing()))
            return;
        (List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items) = GetAllPendingRewards();
        if (equipment.Count > 0 || items.Count > 0)
            lobby.ShowRewards(new RewardArgs(Source.Carnival, equipment, items));
        else
            Log.Info("nothing to refund");
        _userData.SetRefunded();
    }

    /// <summary>The rewards of all finished tasks and reached chests that the player hasn't taken.</summary>
    public (List<EquipmentItem> Equipment, Dictionary<InventoryItemId, int> Items) GetAllPendingRewards()
    {
        List<EquipmentItem> equipment = [];
        Dictionary<InventoryItemId, int> items = [];
        foreach (CarnivalRewardConfig chest in Rewards.Where(chest => IsChestAvailable(chest.Points) && !IsChestCollected(chest.Points)))
        {
            equipment.AddRange(chest.Equipments.Where(id => !string.IsNullOrEmpty(id)).Select(_inventoryModule.CreateEquipment));
            for (int i = 0; i < chest.Items.Count; i++)
                Add(chest.Items[i], chest.RewardCount.ElementAtOrDefault(i));
        }
        foreach (QuestCategory category in Categories.Select(_questModule.GetCategory))
        {
            foreach (QuestTaskConfig task in category.Tasks.Where(category.CanClaim))
                Add(task.RewardItem, task.RewardCount);
        }
        return (equipment, items);

        void Add(InventoryItemId item, int count)
        {
            if (item != InventoryItemId.Undefined && count > 0)
                items[item] = items.GetValueOrDefault(item) + count;
        }
    }

    /// <summary>Goes on to the next day, for testing.</summary>
    public void SkipDay() => _userData.SkipCarnivalDay();

    /// <summary>Starts a new carnival on its last day, for testing.</summary>
    public void SetLastDay()
    {
        Start();
        for (int day = 1; day < _commonConfig.LifeTime / SecondsInDay; day++)
            SkipDay();
    }

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _userData = _profileModule.User;
        _commonConfig = _context.GetCommonConfig().Carnival;
        _localizationTools = new LocalizationTools(_context);
        Rewards = [.. _context.GetCarnivalRewardsConfigStorage().Data.Values
            .Where(chest => chest.Items.Count + chest.Equipments.Count > 0)];
        MaxPoints = Rewards.Select(chest => chest.Points).DefaultIfEmpty().Max();
        Update();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    private void OnUpdate(float delta)
    {
        if (_timer.IsSecond(true))
            Update();
    }

    private void Update()
    {
        if (_userData.CarnivalTimestamp == 0 && IsAvailable)
            Start();
        if (IsActive)
            CheckEnd();
        else if (_userData.IsCarnivalStopped && !_userData.IsCarnivalRefunded)
            TryRefund(false);
    }

    /// <summary>Begins the carnival with new tasks, because the old ones have been counting since the player's first day.</summary>
    private void Start()
    {
        _userData.StartCarnival();
        foreach (QuestCategoryId id in Categories)
            _questModule.GetCategory(id).ResetQuests(true);
    }

    private void CheckEnd()
    {
        if (SecondsPassed < 0)
            _userData.SetCarnivalTime();
        if (!IsTimerEnabled || SecondsPassed < _commonConfig.LifeTime)
            return;
        Log.Info("stop carnival");
        _userData.StopCarnival();
        new CarnivalUpdatedEvent().Launch();
    }
}
