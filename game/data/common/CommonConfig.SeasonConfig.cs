/*
 * Carries two whole numbers about seasons, exposed as CommonConfig.Season; both stay 0 when their
 * keys are absent from the JSON.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>How long a season lasts.</summary>
    [JsonType("season_config")]
    public class SeasonConfig
    {
        [JsonProperty("season_duration_days")] public int SeasonDurationDays;
        [JsonProperty("available_after_completed_level")] public int AvailableAfterCompletedLevel;
    }
}
