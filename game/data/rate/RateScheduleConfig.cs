using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Rate;

/// <summary>When the player is asked for a rating.</summary>
[JsonType("rate_schedule_config")]
public class RateScheduleConfig
{
    [JsonProperty("rate_id")] public string RateId = "";
    [JsonProperty("condition_type")] public RateConditionType Condition;
    [JsonProperty("condition_param")] public int ConditionParam; // how many such moments must have happened
    [JsonProperty("playtime_minutes")] public int PlaytimeMinutes;
    [JsonProperty("start_window_id")] public string StartWindowConfigId = "";
    [JsonProperty("positive_window_id")] public string PositiveWindowConfigId = "";
    [JsonProperty("negative_window_id")] public string NegativeWindowConfigId = "";
    [JsonProperty("priority")] public int Priority; // the smallest number is asked first
    [JsonProperty("default_stars")] public int DefaultStars;
}
