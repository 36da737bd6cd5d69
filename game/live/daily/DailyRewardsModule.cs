using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Tutorial;

namespace Game.Client.Season;

/// <summary>
/// A reward for each day on which the game is played, and chests on some of these days. Days on which it isn't played don't
/// count, so no reward is missed.
/// </summary>
public sealed class DailyRewardsModule : IClientContextModule
{
    /// <summary>The hour, in local time, at which a day ends.</summary>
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

    /// <summary>The day whose reward is about to be shown; -1 for none.</summary>
    private int _openingDay = -1;

    /// <summary>The number of days on which the game was played; 0 until the data is loaded.</summary>
    public int CurrentDay { get; private set; }

    /// <summary>The end of the present day, in local time.</summary>
    public DateTime CurrentDayEnd { get; private set; }

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    /// <summary>The rewards of the week that contains this day. After the calendar's last day it begins again.</summary>
    public IReadOnlyList<DailyRewardCalendarConfig> GetCalendar(int currentDay, int size)
    {
        IReadOnlyList<DailyRewardCalendarConfig> calendar = _configStorage.CalendarConfig;
        int start = Math.Max(0, currentDay - 1) / size * size;
        return [.. Enumerable.Range(start, size).Select(day => calendar[day % calendar.Count])];
    }

    /// <summary>
    /// The group of chests that belongs to this day; null if there are too few chests. After the last group that one stays.
    /// </summary>
    public DailyRewardChestProgress? GetChestProgress(int currentDay, int size)
    {
        IReadOnlyList<DailyRewardsChestConfig> chests = _configStorage.ChestConfigs;
        DailyRewardChestProgress? group = null;
        for (int next = 0; next < chests.Count && chests.Count >= size; next += size)
        {
            // If fewer chests than a group are left, the last ones of the group before are shown too.
            int start = Math.Min(next, chests.Count - size), dayStart = start == 0 ? 0 : chests[start - 1].Day;
            if (dayStart >= Math.Max(1, currentDay))
                break;
            group = new DailyRewardChestProgress(dayStart, chests[start + size - 1].Day, [.. chests.Skip(start).Take(size)]);
        }
        return group;
    }

    /// <summary>The group of the earliest chest that can be opened, so that none is lost; otherwise today's.</summary>
    public DailyRewardChestProgress? GetShownChests() =>
        GetChestProgress(_configStorage.ChestConfigs.FirstOrDefault(chest => IsChestAvailable(chest.Day))?.Day ?? CurrentDay, ChestGroup);

    /// <summary>Whether a reward is about to be shown in the lobby.</summary>
    public bool IsOpening => _openingDay >= 0;

    public bool IsCalendarCollected() => CurrentDay == _seasonData.DailyRewardCollectedCalendarDay || CurrentDay == _openingDay;

    public bool IsCalendarAvailable() => CurrentDay > 0 && !IsCalendarCollected();

    public bool IsChestCollected(int day) => _seasonData.DailyRewardCollectedChestDays.Contains(day);

    public bool IsChestAvailable(int day) => day <= CurrentDay && !IsChestCollected(day);

    /// <summary>The number of rewards that can be taken. All chests count as one unless all are to be counted.</summary>
    public int IsAnyCollectable(bool countAll)
    {
        if (CurrentDay == 0)
            return 0;
        int chests = GetShownChests()?.Rewards.Count(chest => IsChestAvailable(chest.Day)) ?? 0;
        return (IsCalendarAvailable() ? 1 : 0) + (countAll ? chests : Math.Min(chests, 1));
    }

    /// <summary>
    /// Gives the player the reward of a day. Callers must check before that it is <see
    /// cref="IsCalendarAvailable">available</see>.
    /// </summary>
    /// <param name="withDelay">Whether a window is just closing; the reward is shown after that.</param>
    public void CollectCalendar(DailyRewardCalendarConfig entry, bool withDelay) =>
        Collect(entry, CurrentDay, withDelay ? ShowDelay : 0).Forget();

    /// <summary>Gives the player a chest. Callers must check before that it is <see cref="IsChestAvailable">available</see>.</summary>
    public void CollectChest(DailyRewardsChestConfig chest)
    {
        _inventoryModule.Collect(chest.Items, chest.Count, chest.Equipment, 0, true, Source.DailyRewards).Forget();
        _seasonData.IncrementDailyRewardCollected();
        _seasonData.CollectChest(chest.Day);
        new DailyRewardsUpdatedEvent().Launch();
    }

    /// <summary>Whether the lobby may show the reward by itself: only if the player has played long enough to know daily rewards.</summary>
    public bool CanForcePresentShow() =>
        _seasonData.DailyRewardTotalCollected > 0
        || (_campaignModule.CompletedLevelsCount >= _tutorialConfig.DailyConditionTraveledLevel
            && _tutorialModule.RoundTraveledPath >= _tutorialConfig.DailyConditionTraveledPath
            && _tutorialModule.RoundTraveledTime >= _tutorialConfig.DailyConditionTraveledTime);

    /// <summary>Goes on to the next day, for testing.</summary>
    public void NextDay()
    {
        _seasonData.IncrementDailyRewardDay();
        Initialize();
    }

    /// <summary>Shows a reward. It counts as taken only when it is shown, so a player who quits before that still gets it later.</summary>
    private async Task Collect(DailyRewardCalendarConfig entry, int day, float delay)
    {
        _openingDay = day;
        if (delay > 0)
        {
            await Wait.RealSeconds(delay);
            // Wait until no finger is on the screen, so that the window doesn't open under one.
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

    /// <summary>Begins a new day if the last one is over, but only one, however long the player was away.</summary>
    private void Initialize()
    {
        FollowClock();
        if (Clock.Now > GetDayEndOf(_seasonData.DailyRewardTimestamp))
            _seasonData.IncrementDailyRewardDay();
        CurrentDayEnd = GetDayEndOf(_seasonData.DailyRewardTimestamp);
        CurrentDay = _seasonData.DailyRewardDayIndex;
        new DailyRewardsUpdatedEvent().Launch();
    }

    /// <summary>If the clock was set back, the day ends at its normal hour again; otherwise it could last very long.</summary>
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
