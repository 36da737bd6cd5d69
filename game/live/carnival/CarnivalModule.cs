using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Lobby;
using Game.Client.UI;

namespace Game.Client;

/// <summary>
/// A festival that comes once, when the player has won enough levels. Each morning opens a further list of tasks; their
/// tickets open chests. What was earned and not fetched is sent after him.
/// </summary>
public sealed class CarnivalModule : IClientContextModule
{
    public const InventoryItemId Currency = InventoryItemId.CurrencyCarnival;

    private const int GameDayStartHour = 6;
    private const int SecondsInDay = 86400;

    /// <summary>One list for each day.</summary>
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

    /// <summary>The chests, from the nearest to the last.</summary>
    public IReadOnlyList<CarnivalRewardConfig> Rewards { get; private set; } = [];

    /// <summary>What the last chest takes.</summary>
    public int MaxPoints { get; private set; }

    public bool IsAvailable => _campaignModule.CompletedLevelsCount >= _commonConfig.AvailableAfterCompletedLevel;

    public bool IsActive => _userData != null && _userData.CarnivalTimestamp != 0 && !_userData.IsCarnivalStopped;

    public bool IsTimerEnabled => _commonConfig.IsLifeTimeEnabled;

    /// <summary>They are never spent.</summary>
    public int Points => _inventoryModule.GetItem(Currency);

    private long SecondsPassed => (TimeInfo.LocalTimestamp - _userData.CarnivalTimestamp) / 1000;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    /// <summary>Its day has come. Other lists than the carnival's are always open.</summary>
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

    /// <summary>A task of an open day can be claimed.</summary>
    public bool HasAnyNotification() =>
        Categories.Any(id => IsCategoryActive(id) && _questModule.IsAnyNotification(id, false) > 0);

    /// <summary>Until the end.</summary>
    public string GetTimerString() =>
        _localizationTools.ConvertToLocalizedString(TimeSpan.FromSeconds(Math.Clamp(_commonConfig.LifeTime - SecondsPassed, 0, _commonConfig.LifeTime)));

    public bool IsChestAvailable(int points) => Points >= points;

    public bool IsChestCollected(int points) => _userData.CarnivalCollectedChestPoints.Contains(points);

    /// <summary>Callers see to it that it is available and not collected.</summary>
    public void CollectChest(CarnivalRewardConfig config)
    {
        _inventoryModule.Collect(config.Items, config.RewardCount, config.Equipments, 0, true, Source.Carnival).Forget();
        _userData.CollectCarnivalChest(config.Points);
        new CarnivalUpdatedEvent().Launch();
    }

    /// <summary>After the end, hands over what the player had earned and not fetched, once.</summary>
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

    /// <summary>What chests within reach and finished tasks still hold.</summary>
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

    /// <summary>A cheat.</summary>
    public void SkipDay() => _userData.SkipCarnivalDay();

    /// <summary>A cheat: a new carnival on its last day.</summary>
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
        Rewards = [.. _context.GetCarnivalRewardsConfigStorage().Data.Values];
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

    /// <summary>Tasks have counted since the player's first day; the festival begins with fresh ones.</summary>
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
