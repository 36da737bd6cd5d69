using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Lobby;
using Game.Client.Tutorial;

namespace Game.Client.Season;

/// <summary>
/// A present for each day on which the game is played, and chests on some of these days. Days away do not count, so nobody
/// misses anything.
/// </summary>
public sealed class DailyRewardsModule : IClientContextModule
{
    /// <summary>Local time at which a day ends.</summary>
    public const int DayEndHours = 21;

    private const int ChestGroup = 5;
    private const float ShowDelay = 0.1f;

    private readonly Stopwatch _timer = Stopwatch.StartNew();
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly TutorialModule _tutorialModule = null!;
    private IClientContext _context = null!;
    private SeasonData _seasonData = null!;
    private DailyRewardsConfigStorage _configStorage = null!;
    private CommonConfig.TutorialConfig _tutorialConfig = null!;

    /// <summary>The day whose present is about to open.</summary>
    private int _openingDay = -1;

    /// <summary>How many days the game has been played; 0 until the data is there.</summary>
    public int CurrentDay { get; private set; }

    /// <summary>Local time.</summary>
    public DateTime CurrentDayEnd { get; private set; }

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    /// <summary>The presents of the block of days that holds this one. The calendar begins anew after its last present.</summary>
    public IReadOnlyList<DailyRewardCalendarConfig> GetCalendar(int currentDay, int size)
    {
        IReadOnlyList<DailyRewardCalendarConfig> calendar = _configStorage.CalendarConfig;
        int start = Math.Max(0, currentDay - 1) / size * size;
        return [.. Enumerable.Range(start, size).Select(day => calendar[day % calendar.Count])];
    }

    /// <summary>The chests among which this day lies, nothing when there are too few for one group. The last group stays.</summary>
    public DailyRewardChestProgress? GetChestProgress(int currentDay, int size)
    {
        IReadOnlyList<DailyRewardsChestConfig> chests = _configStorage.ChestConfigs;
        DailyRewardChestProgress? group = null;
        for (int next = 0; next < chests.Count && chests.Count >= size; next += size)
        {
            // What is left over at the end is filled up with chests of the group before.
            int start = Math.Min(next, chests.Count - size), dayStart = start == 0 ? 0 : chests[start - 1].Day;
            if (dayStart >= Math.Max(1, currentDay))
                break;
            group = new DailyRewardChestProgress(dayStart, chests[start + size - 1].Day, [.. chests.Skip(start).Take(size)]);
        }
        return group;
    }

    /// <summary>A present is about to open over the lobby.</summary>
    public bool IsOpening => _openingDay >= 0;

    public bool IsCalendarCollected() => CurrentDay == _seasonData.DailyRewardCollectedCalendarDay || CurrentDay == _openingDay;

    public bool IsCalendarAvailable() => CurrentDay > 0 && !IsCalendarCollected();

    public bool IsChestCollected(int day) => _seasonData.DailyRewardCollectedChestDays.Contains(day);

    public bool IsChestAvailable(int day) => day <= CurrentDay && !IsChestCollected(day);

    /// <summary>How many presents wait; of the chests only whether there is one, unless all are to be counted.</summary>
    public int IsAnyCollectable(bool countAll)
    {
        if (CurrentDay == 0)
            return 0;
        int chests = GetChestProgress(CurrentDay, ChestGroup)?.Rewards.Count(chest => IsChestAvailable(chest.Day)) ?? 0;
        return (IsCalendarAvailable() ? 1 : 0) + (countAll ? chests : Math.Min(chests, 1));
    }

    /// <summary>Callers see to it that it is <see cref="IsCalendarAvailable">there</see>.</summary>
    /// <param name="withDelay">The page is just going; its present opens after it.</param>
    public void CollectCalendar(DailyRewardCalendarConfig entry, bool withDelay) => Collect(entry, CurrentDay, withDelay ? ShowDelay : 0).Forget();

    /// <summary>Callers see to it that it is <see cref="IsChestAvailable">there</see>.</summary>
    public void CollectChest(DailyRewardsChestConfig chest)
    {
        _inventoryModule.Collect(chest.Items, chest.Count, chest.Equipment, 0, true, Source.DailyRewards).Forget();
        _seasonData.IncrementDailyRewardCollected();
        _seasonData.CollectChest(chest.Day);
        new DailyRewardsUpdatedEvent().Launch();
    }

    /// <summary>The lobby may open the presents by itself: the player knows them, or has ridden enough to meet them.</summary>
    public bool CanForcePresentShow() =>
        _seasonData.DailyRewardTotalCollected > 0
        || (_campaignModule.CompletedLevelsCount >= _tutorialConfig.DailyConditionTraveledLevel
            && _tutorialModule.RoundTraveledPath >= _tutorialConfig.DailyConditionTraveledPath
            && _tutorialModule.RoundTraveledTime >= _tutorialConfig.DailyConditionTraveledTime);

    /// <summary>A cheat.</summary>
    public void NextDay()
    {
        _seasonData.IncrementDailyRewardDay();
        Initialize();
    }

    /// <summary>
    /// The present is noted in the frame in which it opens: who leaves the game before that finds it again.
    /// </summary>
    private async Task Collect(DailyRewardCalendarConfig entry, int day, float delay)
    {
        _openingDay = day;
        if (delay > 0)
        {
            await Wait.RealSeconds(delay);
            // It must not come between a finger and what that presses.
            await Wait.Until(() => Input.TouchCount == 0);
        }
        _openingDay = -1;
        if (_context.Application.LocalContext.Get<ILobby>() == null)
            return;
        _inventoryModule.Collect(entry.Items, entry.Count, entry.Equipment, 0, false, Source.DailyRewards).Forget();
        _seasonData.IncrementDailyRewardCollected();
        _seasonData.CollectCalendar(day);
        new DailyRewardsUpdatedEvent().Launch();
    }

    private static DateTime GetDayEndOf(long timestamp) => QuestTools.GetDayEndOf(TimeInfo.TimeStampToDateTime(timestamp), DayEndHours, 1);

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _seasonData = _profileModule.Season;
        _configStorage = _context.GetDailyRewardsConfigStorage();
        _tutorialConfig = _context.GetCommonConfig().Tutorial;
        Initialize();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    /// <summary>One day at most, however long the player was away.</summary>
    private void Initialize()
    {
        FollowClock();
        if (Clock.Now > GetDayEndOf(_seasonData.DailyRewardTimestamp))
            _seasonData.IncrementDailyRewardDay();
        CurrentDayEnd = GetDayEndOf(_seasonData.DailyRewardTimestamp);
        CurrentDay = _seasonData.DailyRewardDayIndex;
        new DailyRewardsUpdatedEvent().Launch();
    }

    /// <summary>After the clock was set back the day would only end when it has caught up.</summary>
    private void FollowClock()
    {
        if (_seasonData.DailyRewardTimestamp > TimeInfo.LocalTimestamp)
            _seasonData.SetDailyRewardTime();
    }

    private void OnUpdate(float delta)
    {
        if (_timer.IsSecond(true) && (Clock.Now > CurrentDayEnd || _seasonData.DailyRewardTimestamp > TimeInfo.LocalTimestamp))
            Initialize();
    }
}
