/*
 * Holds the league's settings; the three point values stay at 1 when the JSON leaves them out,
 * while the required level falls back to 0.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>How many league points an enemy is worth.</summary>
    [JsonType("league_common_config")]
    public class LeagueConfig
    {
        [JsonProperty("available_after_completed_level")] public int AvailableAfterCompletedLevel;
        [JsonProperty("league_points_for_enemy")] public float LeaguePointsForEnemy = 1f;
        [JsonProperty("league_points_for_boss")] public float LeaguePointsForBoss = 1f;
        [JsonProperty("league_points_for_mini_boss")] public float LeaguePointsForMiniBoss = 1f;
    }
}
