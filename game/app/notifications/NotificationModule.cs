/*
 * Plans local reminders for things that become ready while the player is away. A ConfigLoadedEvent
 * supplies the retention settings, and Schedule then runs one step per subject, each reading its
 * own module. The steps work in whole minutes from Clock.Now; the private Schedule overload turns
 * a name and a delay into two translated texts and a time for ScheduleNotification. Until the
 * settings have arrived, Schedule does nothing, because the helpers read them without a check of
 * their own.
 */
using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.Notifications;
using Engine;
using Game.Client.Analytics;
using Game.Client.Season;

namespace Game.Client.Notifications;

/// <summary>Schedules reminders when the player leaves, for things that will be ready for him later.</summary>
public sealed class NotificationModule : LocalNotificationsModule
{
    /// <summary>
    /// The minutes in a day, since delays are counted in minutes here.
    /// </summary>
    private const int TimeDay = 1440;

    [FromContext] private readonly QuestModule _questModule = null!;
    [FromContext] private readonly ShopModule _shopModule = null!;
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly PatrolModule _patrolModule = null!;
    [FromContext] private readonly PlaytimeAnalyticsModule _playtimeModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    /// <summary>
    /// Null until the first ConfigLoadedEvent, and replaced at each later one.
    /// </summary>
    private CommonConfig.RetentionConfig? _retention;

    public override async Task Load()
    {
        await base.Load();
        Context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
    }

    public override void Schedule()
    {
        // AtLeast and ScheduleReturn rely on this check when they use the settings with "!".
        if (_retention == null)
            return;
        ScheduleOffline();
        ScheduleShop();
        ScheduleReturn();
        ScheduleEnergy();
        SchedulePatrol();
        ScheduleQuests();
        ScheduleSeason();
        ScheduleDailyReward();
        ScheduleEvening();
    }

    /// <summary>
    /// Fractions are cut off, and a time in the past gives zero or a negative number, so callers
    /// must limit or test the result.
    /// </summary>
    private static int MinutesUntil(DateTime time) => (int)(time - Clock.Now).TotalMinutes;

    private void OnConfigLoaded(ConfigLoadedEvent e) => _retention = Context.GetCommonConfig().Retention;

    /// <param name="suffix">Appended to "title" and "description" in the keys of the texts.</param>
    private void Schedule(string name, int minutes, string suffix = "") => ScheduleNotification(
        _localizationModule.Translate($"[notification_{name}_title{suffix}]"),
        _localizationModule.Translate($"[notification_{name}_description{suffix}]"),
        Clock.Now.AddMinutes(minutes));

    private int AtLeast(int minutes) => Math.Max(minutes, _retention!.NotificationSleepMinTime);

    /// <summary>Converts seconds to minutes, rounded up, and not below the least time for a reminder.</summary>
    private int AfterSeconds(double seconds) => AtLeast((int)(seconds / 60 + 1));

    private void ScheduleOffline()
    {
        // The name is the delay in hours: 2 days use the texts "[notification_48_title]" and
        // "[notification_48_description]" after 2880 minutes.
        foreach (int days in new[] { 1, 2, 4, 6 })
            Schedule($"{days * 24}", days * TimeDay);
    }

    private void ScheduleShop()
    {
        long seconds = _shopModule.GetMinCooldownForFreeItem().Seconds;
        if (seconds <= 0)
            return;
        // AfterSeconds adds a minute before cutting: 90 seconds give 2 minutes, and 120 give 3,
        // unless the configured minimum is higher.
        Schedule("shop", AfterSeconds(seconds));
        Schedule("shop", AfterSeconds(seconds) + 3 * TimeDay, "_72");
    }

    private void ScheduleReturn()
    {
        if (_playtimeModule.PlaytimeInMinutes < _retention!.NotificationReturnTillPlaytime)
            Schedule("return", _retention.NotificationReturnSleepTime);
    }

    private void ScheduleEnergy()
    {
        EnergySystem energy = _inventoryModule.Energy;
        if (!energy.IsMax() && energy.GetMaxTimeLeft() > 0)
            Schedule("energy", AfterSeconds(energy.GetMaxTimeLeft()));
    }

    private void SchedulePatrol()
    {
        if (!_patrolModule.IsAvailable || _patrolModule.TimeMaxLeft <= 0)
            return;
        Schedule("patrol", AfterSeconds(_patrolModule.TimeMaxLeft));
        Schedule("patrol", AfterSeconds(_patrolModule.TimeMaxLeft) + 3 * TimeDay, "_72");
    }

    private void ScheduleQuests()
    {
        // If the day's end has passed, MinutesUntil isn't positive and AtLeast raises it to the
        // configured minimum.
        int daily = AtLeast(MinutesUntil(_questModule.GetCategory(QuestCategoryId.Daily).CurrentDayEnd));
        int weekly = AtLeast(MinutesUntil(_questModule.GetCategory(QuestCategoryId.Weakly).CurrentDayEnd));
        Schedule("daily", daily);
        Schedule("daily", daily + 2 * TimeDay, "_48");
        Schedule("weekly", weekly);
        // An earlier reminder needs more than 2880 minutes left, or its time wouldn't be in the
        // future. With 3000 left it comes after 120.
        if (weekly > 2 * TimeDay)
            Schedule("weekly", weekly - 2 * TimeDay, "_48_before");
    }

    private void ScheduleSeason()
    {
        int season = MinutesUntil(_seasonModule.CurrentSeasonEnd);
        // This also covers a season that has already ended, whose minutes are negative.
        if (season <= 60)
            return;
        Schedule("season", season);
        if (season > 2 * TimeDay)
            Schedule("season", season - 2 * TimeDay, "_48_before");
    }

    private void ScheduleDailyReward()
    {
        // Tomorrow's noon is 12 to 36 hours away, so this delay needs no lower limit.
        int noon = MinutesUntil(Clock.Now.Date.AddDays(1).AddHours(12));
        Schedule("daily_reward_at_noon", noon);
        Schedule("daily_reward_at_noon", noon + TimeDay, "_24");
    }

    /// <summary>
    /// Schedules the evening's reminder. Only for players who have played for a while within this hour, and not if the evening is
    /// near.
    /// </summary>
    private void ScheduleEvening()
    {
        // The remainder drops full hours, so the count restarts every 3600 seconds: 4500 gives 15
        // and goes on, 3700 gives 1 and stops.
        if (Math.Floor(Time.Now % 3600 / 60) < 15)
            return;
        // Today's 21:59; later in the evening this is negative and the check below rejects it.
        int evening = MinutesUntil(Clock.Now.Date.AddHours(21).AddMinutes(59));
        if (evening > 30)
            Schedule("evening", evening);
    }
}
