using Core.Util;

namespace Game.Client;

/// <summary>Reads and changes the saved progress in missions.</summary>
public class QuestsData(LocalProfile.Quests data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Quests _data = data;

    /// <summary>When the present period began, in milliseconds since 1970.</summary>
    public long Timestamp => _data.Timestamp;

    public int TasksRound => _data.TasksRound;

    public IReadOnlyList<string> Tasks => _data.Tasks;

    public IReadOnlyList<string> CollectedTasks => _data.CollectedTasks;

    public IReadOnlyDictionary<string, float> TasksProgress => _data.TasksProgress;

    public IReadOnlyDictionary<string, int> TasksConditions => _data.TasksConditions;

    public IReadOnlyDictionary<string, int> TasksChanges => _data.TasksChanges;

    public void StartTimestamp()
    {
        _data.Timestamp = TimeInfo.LocalTimestamp;
        Save(true);
    }

    /// <summary>Removes all tasks and their data.</summary>
    /// <param name="isFull">Whether a new period begins; otherwise it is the next list of the present one.</param>
    public void ResetTasks(bool isFull)
    {
        _data.CollectedTasks.Clear();
        _data.TasksProgress.Clear();
        _data.TasksConditions.Clear();
        _data.TasksChanges.Clear();
        _data.Tasks.Clear();
        _data.TasksRound = isFull ? 0 : _data.TasksRound + 1;
        Save(true);
    }

    public void SetTasks(IEnumerable<string> tasks)
    {
        List<string> present = [.. tasks];
        _data.Tasks.Clear();
        _data.Tasks.AddRange(present);
        Save(true);
    }

    /// <summary>The goal of a task; -1 if it has none.</summary>
    public int GetCondition(string task) => _data.TasksConditions.GetValueOrDefault(task, -1);

    /// <summary>Sets the goal of a task. Written with the next save.</summary>
    public void SetCondition(string task, int condition) => _data.TasksConditions[task] = condition;

    public void SetProgressTask(string questId, float progress)
    {
        _data.TasksProgress[questId] = progress;
        Save(true);
    }

    public void AddProgressTask(string questId, float progress) =>
        SetProgressTask(questId, _data.TasksProgress.GetValueOrDefault(questId) + progress);

    public void CollectTask(string questId)
    {
        AddOnce(_data.CollectedTasks, questId);
        Save(true);
    }

    public void AddChangeTask(string questId)
    {
        _data.TasksChanges[questId] = _data.TasksChanges.GetValueOrDefault(questId) + 1;
        Save(true);
    }
}
