using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>One quest list: its tasks in order, and what is known of each by its id.</summary>
    public class Quests
    {
        [JsonProperty("timestamp")] public long Timestamp; // Unix ms when the period began
        [JsonProperty("tasks_round")] public int TasksRound; // how often the list was drawn anew in this period
        [JsonProperty("collected_tasks")] public List<string> CollectedTasks = [];
        [JsonProperty("tasks_progress")] public Dictionary<string, float> TasksProgress = [];
        [JsonProperty("tasks_conditions")] public Dictionary<string, int> TasksConditions = []; // the goal drawn for it
        [JsonProperty("tasks_changes")] public Dictionary<string, int> TasksChanges = []; // how often it was exchanged
        [JsonProperty("tasks")] public List<string> Tasks = [];
    }
}
