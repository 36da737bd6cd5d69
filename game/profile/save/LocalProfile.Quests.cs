using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>One quest list: its tasks in order, and the data of each by its id.</summary>
    public class Quests
    {
        [JsonProperty("timestamp")] public long Timestamp; // start of the period, in milliseconds since 1970
        [JsonProperty("tasks_round")] public int TasksRound; // number of the list within the period
        [JsonProperty("collected_tasks")] public List<string> CollectedTasks = [];
        [JsonProperty("tasks_progress")] public Dictionary<string, float> TasksProgress = [];
        [JsonProperty("tasks_conditions")] public Dictionary<string, int> TasksConditions = []; // each task's goal
        [JsonProperty("tasks_changes")] public Dictionary<string, int> TasksChanges = []; // how often each task was exchanged
        [JsonProperty("tasks")] public List<string> Tasks = [];
    }
}
