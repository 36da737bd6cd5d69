using Core.Client.Context;
using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>One quest list: its tasks, the progress on them, and the time until a new list.</summary>
public class QuestCategory(QuestCategoryId category, IClientContext context)
{
    private const int MaxInitializations = 3; // per day while the program keeps running

    [FromContext] private readonly ProfileModule _profileModule = null!;
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private readonly List<QuestTaskConfig> _currentTasks = [];
    private int _timerDays;
    private int _maxQuests;
    private int _maxChanges;
    private int _countInitializations;
    private DateTime _countedDay;
    private QuestsData _questData = null!;
    private QuestTaskConfigStorage _taskConfigStorage = null!;
    private Func<int>? _playerLevelCallback;

    /// <summary>The number of lists within one period.</summary>
    public int RoundMax { get; private set; }

    public int TasksRoundIndex => _questData.TasksRound;

    /// <summary>The end of the present day, in local time.</summary>
    public DateTime CurrentDayEnd { get; private set; }

    public IReadOnlyList<QuestTaskConfig> Tasks => _currentTasks;

    public void Load(int timerDays, int maxQuests, int maxRounds, int maxChanges)
    {
        _timerDays = timerDays;
        _maxQuests = maxQuests;
        RoundMax = maxRounds;
        _maxChanges = maxChanges;
        context.Fill(this);
        _questData = _profileModule.Quests[category];
        _taskConfigStorage = context.GetQuestTaskConfigStorage();
        Initialize();
    }

    public void SetGetPlayerLevelCallback(Func<int> callback) => _playerLevelCallback = callback;

    public float GetTaskProgress(string id) => _questData.TasksProgress.GetValueOrDefault(id);

    public int GetTaskCondition(string id) => _questData.TasksConditions.GetValueOrDefault(id);

    public bool IsTaskCompleted(QuestTaskConfig config) => GetTaskProgress(config.QuestId) >= GetTaskCondition(config.QuestId);

    public bool IsTaskClaimed(QuestTaskConfig config) => _questData.CollectedTasks.Contains(config.QuestId);

    public bool CanClaim(QuestTaskConfig task) => IsTaskCompleted(task) && !IsTaskClaimed(task);

    /// <summary>Gives the player the points and the reward of a finished task.</summary>
    public void Claim(QuestTaskConfig task) => Pay([.. _currentTasks.Where(present => present == task && CanClaim(task))], 1);

    /// <summary>Gives the player the points and rewards of all finished tasks.</summary>
    public void ClaimAll(int multiplier) => Pay([.. _currentTasks.Where(CanClaim)], multiplier);

    /// <summary>Adds progress to all tasks of a kind, also beyond their goals. True if there was one.</summary>
    public bool AddProgress(QuestTaskType type, float delta)
    {
        bool isChanged = false;
        foreach (QuestTaskConfig task in _taskConfigStorage.GetTasks(category))
        {
            if (task.Type != type || !_questData.Tasks.Contains(task.QuestId))
                continue;
            _questData.AddProgressTask(task.QuestId, delta);
            isChanged = true;
        }
        return isChanged;
    }

    /// <summary>The number of tasks that can be claimed; just 0 or 1 unless all are to be counted.</summary>
    public int IsAnyNotification(bool countAll)
    {
        int count = 0;
        foreach (QuestTaskConfig task in _currentTasks)
        {
            if (!CanClaim(task))
                continue;
            count++;
            if (!countAll)
                break;
        }
        return count;
    }

    public bool CanChangeTask(QuestTaskConfig config) => _questData.TasksChanges.GetValueOrDefault(config.QuestId) < _maxChanges;

    /// <summary>Replaces a task by another one, if possible of a kind that isn't in the list yet.</summary>
    public void ChangeTask(QuestTaskConfig config)
    {
        string old = config.QuestId;
        List<string> ids = [.. _questData.Tasks];
        List<QuestTaskConfig> suitable = GetSuitableTasks(TasksRoundIndex);
        suitable.RemoveAll(task => ids.Contains(task.QuestId));
        HashSet<QuestTaskType> taken = [.. _currentTasks.Select(task => task.Type)];

        string replacement = GetSuitableTaskAndCommit(suitable, taken);
        if (replacement == "")
            Log.Error($"quest [{old}] cant be replaced");
        else if (ids.IndexOf(old) is var index and >= 0)
            ids[index] = replacement;
        SetList(ids);
        _questData.AddChangeTask(old);
        if (replacement != "")
            _questData.AddChangeTask(replacement);
        new QuestUpdatedEvent().Launch();
    }

    /// <summary>Creates a new list.</summary>
    /// <param name="isFull">Whether a new period begins; otherwise it is the next list of the present one.</param>
    public void ResetQuests(bool isFull)
    {
        _questData.ResetTasks(isFull);
        SetList(GenerateTasksList(_maxQuests, TasksRoundIndex));
        new QuestUpdatedEvent().Launch();
    }

    public void AddTask(string id)
    {
        SetList([.. _questData.Tasks, id]);
        new QuestUpdatedEvent().Launch();
    }

    public void CheatProgressAnyQuests(int count)
    {
        foreach (QuestTaskType type in Enum.GetValues<QuestTaskType>())
            AddProgress(type, count);
    }

    public void OnUpdate(float delta)
    {
        if (!_timer.IsSecond(true))
            return;
        if (IsClockSetBack())
            FollowClock();
        else if (Clock.Now > CurrentDayEnd)
            Initialize();
    }

    private void Pay(List<QuestTaskConfig> tasks, int multiplier)
    {
        // An advert can end when a ride has begun already. The rewards then wait for the player's return.
        if (context.Application.LocalContext.Get<ILobby>() is not { } lobby)
            return;
        Dictionary<InventoryItemId, int> rewards = [];
        foreach (QuestTaskConfig task in tasks)
        {
            Add(task.Currency, task.Points);
            Add(task.RewardItem, task.RewardCount);
            _questData.CollectTask(task.QuestId);
            new QuestUpdatedEvent().Launch();
        }
        // The list can have been replaced while the player was watching the advert for double rewards.
        if (rewards.Count > 0)
            lobby.ShowRewards(Source.Quests, [], rewards);

        void Add(InventoryItemId item, int count)
        {
            if (item != InventoryItemId.Undefined && count > 0)
                rewards[item] = rewards.GetValueOrDefault(item) + count * multiplier;
        }
    }

    private void Initialize()
    {
        if (_countedDay != Clock.Now.Date)
            (_countedDay, _countInitializations) = (Clock.Now.Date, 0);
        if (_countInitializations >= MaxInitializations)
            return;
        if (IsClockSetBack())
            FollowClock();
        if (Clock.Now > GetPeriodEnd() || _questData.Tasks.Count == 0)
        {
            _questData.StartTimestamp();
            ResetQuests(true);
        }
        CurrentDayEnd = GetPeriodEnd();
        LoadTasks();
        if (_currentTasks.Count == 0)
            ResetQuests(true);
        _countInitializations++;
        new QuestUpdatedEvent().Launch();
    }

    private bool IsClockSetBack() => _questData.Timestamp > TimeInfo.LocalTimestamp;

    /// <summary>If the clock was set back, the period starts again from now; otherwise it would take too long to end.</summary>
    private void FollowClock()
    {
        _questData.StartTimestamp();
        CurrentDayEnd = GetPeriodEnd();
    }

    private DateTime GetPeriodEnd() =>
        QuestTools.GetDayEndOf(TimeInfo.TimeStampToDateTime(_questData.Timestamp), QuestModule.DayEndHours, _timerDays);

    private void SetList(List<string> ids)
    {
        _questData.SetTasks(ids);
        SetConditions(ids);
        LoadTasks();
    }

    /// <summary>Reads the saved tasks. Those that the game data no longer knows are left out.</summary>
    private void LoadTasks()
    {
        _currentTasks.Clear();
        foreach (string id in _questData.Tasks)
        {
            if (_taskConfigStorage.GetConfig(id) is { } task)
                _currentTasks.Add(task);
        }
    }

    /// <summary>Chooses random goals, except for tasks that already have progress.</summary>
    private void SetConditions(List<string> ids)
    {
        foreach (string id in ids)
        {
            if ((GetTaskProgress(id) <= 0 || GetTaskCondition(id) <= 0) && _taskConfigStorage.GetConfig(id) is { } task)
                _questData.SetCondition(id, DrawCondition(task.ConditionMin, task.ConditionMax));
        }
    }

    /// <summary>A random number below the maximum. Large numbers are rounded to multiples of five and can reach it.</summary>
    private static int DrawCondition(int min, int max) =>
        max - min > 9 ? 5 * Chance.Range((min + 4) / 5, max / 5 + 1) : Chance.Range(min, max);

    private List<string> GenerateTasksList(int max, int roundIndex)
    {
        List<QuestTaskConfig> suitable = GetSuitableTasks(roundIndex);
        HashSet<QuestTaskType> taken = [];
        List<string> ids = [];
        while (ids.Count < max && GetSuitableTaskAndCommit(suitable, taken) is not "" and var id)
            ids.Add(id);
        return ids;
    }

    private List<QuestTaskConfig> GetSuitableTasks(int roundIndex)
    {
        int level = _playerLevelCallback?.Invoke() ?? 0;
        List<QuestTaskConfig> tasks =
        [
            .. _taskConfigStorage.GetTasks(category).Where(task =>
                (task.Round == 0 || task.Round == roundIndex + 1)
                && (task.PlayerLevelMin == 0 || task.PlayerLevelMin <= level)
                && (task.PlayerLevelMax == 0 || task.PlayerLevelMax > level)),
        ];
        Chance.Play.Shuffle(tasks);
        return tasks;
    }

    /// <summary>Takes a random task out of the list, if possible of a kind not chosen yet. Empty if the list is.</summary>
    private static string GetSuitableTaskAndCommit(List<QuestTaskConfig> suitable, HashSet<QuestTaskType> taken)
    {
        if (suitable.Count == 0)
            return "";
        int index = suitable.FindLastIndex(task => !taken.Contains(task.Type));
        if (index < 0)
            index = suitable.Count - 1;
        QuestTaskConfig task = suitable[index];
        suitable.RemoveAt(index);
        taken.Add(task.Type);
        return task.QuestId;
    }
}
