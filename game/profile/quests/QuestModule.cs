/*
 * Keeps one quest list for each value of QuestCategoryId and passes progress, the level callback
 * and updates on to all of them. Setup has to run first, because it creates the lists that the
 * other methods use. Load only subscribes to ConfigLoadedEvent; the lists get their limits when
 * that event arrives, and regular updates begin after that. Progress enters through AddProgress,
 * either from the QuestProgressDispatcher or from here when the config has loaded.
 */
using Core;
using Core.Client.Configs;
using Core.Client.Context;

namespace Game.Client;

/// <summary>All quest lists of the player.</summary>
public class QuestModule : IClientContextModule
{
    public const int DayEndHours = 21;

    private const int NoLimit = 9999;

    private readonly OrderedDictionary<QuestCategoryId, QuestCategory> _categories = [];
    private IClientContext _context = null!;

    public QuestProgressDispatcher ProgressDispatcher { get; private set; } = null!;

    public void Setup(IClientContext context)
    {
        _context = context;
        // Going through the enum gives a new category its list without a change here; LoadCategory
        // then treats it as unlimited.
        foreach (QuestCategoryId id in Enum.GetValues<QuestCategoryId>())
            _categories.Add(id, new QuestCategory(id, context));
        // Created after the lists, since its handlers call AddProgress, which goes through them.
        // The context disposes it.
        ProgressDispatcher = new QuestProgressDispatcher(this);
        context.AddDisposable(ProgressDispatcher);
    }

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    /// <summary>
    /// Throws KeyNotFoundException if called before Setup has added the lists.
    /// </summary>
    public QuestCategory GetCategory(QuestCategoryId id) => _categories[id];

    public void AddProgress(QuestTaskType type, float delta)
    {
        bool isChanged = false;
        // The |= operator doesn't short-circuit, so the later lists still get the progress after
        // an earlier one has changed. However many change, one event is launched.
        foreach (QuestCategory category in _categories.Values)
            isChanged |= category.AddProgress(type, delta);
        if (isChanged)
            new QuestUpdatedEvent().Launch();
    }

    /// <summary>Sets the function that returns the number of completed levels, on which some tasks depend.</summary>
    public void SetGetPlayerLevelCallback(Func<int> callback)
    {
        foreach (QuestCategory category in _categories.Values)
            category.SetGetPlayerLevelCallback(callback);
    }

    /// <summary>The number of tasks that can be claimed; just 0 or 1 unless all are to be counted.</summary>
    public int IsAnyNotification(QuestCategoryId id, bool countAll) => GetCategory(id).IsAnyNotification(countAll);

    /// <summary>
    /// Without countAll this is the number of lists with something to claim, from 0 to 3: daily and
    /// season tasks waiting give 1 + 0 + 1 = 2.
    /// </summary>
    public int IsAnySeasonNotification(bool countAll) =>
        IsAnyNotification(QuestCategoryId.Daily, countAll)
        + IsAnyNotification(QuestCategoryId.Weakly, countAll)
        + IsAnyNotification(QuestCategoryId.Season, countAll);

    public void CheatProgressAnyQuests(int count)
    {
        foreach (QuestCategory category in _categories.Values)
            category.CheatProgressAnyQuests(count);
    }

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        CommonConfig.QuestConfig config = _context.GetCommonConfig().Quest;
        // These three are loaded twice, which uses up two of the three times a day that a list may be renewed.
        LoadCategory(QuestCategoryId.Daily, config);
        LoadCategory(QuestCategoryId.Weakly, config);
        LoadCategory(QuestCategoryId.Season, config);
        foreach (QuestCategoryId id in _categories.Keys)
            LoadCategory(id, config);
        // Scheduled after the loading, so that OnUpdate doesn't reach lists that have no limits
        // yet.
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        AddProgress(QuestTaskType.TaskLobbyStartGame, 1);
    }

    private void LoadCategory(QuestCategoryId id, CommonConfig.QuestConfig config)
    {
        QuestCategory category = GetCategory(id);
        switch (id)
        {
            case QuestCategoryId.Daily:
                category.Load(config.DailyTimerDays, config.DailyMaxQuests, config.DailyMaxRounds, config.DailyMaxChanges);
                break;
            case QuestCategoryId.Weakly:
                category.Load(config.WeeklyTimerDays, config.WeeklyMaxQuests, config.WeeklyMaxRounds, config.WeeklyMaxChanges);
                break;
            case QuestCategoryId.Season:
                category.Load(config.SeasonsTimerDays, config.SeasonsMaxQuests, config.SeasonsMaxRounds, config.SeasonsMaxChanges);
                break;
            default:
                // The categories without settings of their own get 9999 for days, quests, rounds
                // and changes alike.
                category.Load(NoLimit, NoLimit, NoLimit, NoLimit);
                break;
        }
    }

    private void OnUpdate(float delta)
    {
        foreach (QuestCategory category in _categories.Values)
            category.OnUpdate(delta);
    }
}
