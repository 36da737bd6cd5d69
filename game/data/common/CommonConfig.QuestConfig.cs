using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>
    /// For each quest list: its duration, the number of quests, how often a new list can follow within that time, and how many
    /// quests can be exchanged.
    /// </summary>
    [JsonType("quest_config")]
    public class QuestConfig
    {
        [JsonProperty("daily_timer_days")] public int DailyTimerDays;
        [JsonProperty("daily_max_quests")] public int DailyMaxQuests;
        [JsonProperty("daily_max_rounds")] public int DailyMaxRounds;
        [JsonProperty("daily_max_changes")] public int DailyMaxChanges;

        [JsonProperty("weekly_timer_days")] public int WeeklyTimerDays;
        [JsonProperty("weekly_max_quests")] public int WeeklyMaxQuests;
        [JsonProperty("weekly_max_rounds")] public int WeeklyMaxRounds;
        [JsonProperty("weekly_max_changes")] public int WeeklyMaxChanges;

        [JsonProperty("seasons_timer_days")] public int SeasonsTimerDays;
        [JsonProperty("seasons_max_quests")] public int SeasonsMaxQuests;
        [JsonProperty("seasons_max_rounds")] public int SeasonsMaxRounds;
        [JsonProperty("seasons_max_changes")] public int SeasonsMaxChanges;
    }
}
