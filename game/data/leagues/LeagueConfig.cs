using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>A division of the league, and how fast its simulated players gain points.</summary>
[JsonType("league_config")]
public class LeagueConfig
{
    [JsonProperty("league_id")] public string LeagueId = "";
    [JsonProperty("index")] public int Index;
    [JsonProperty("title")] public string Title = ""; // the key of a text, without brackets
    [JsonProperty("percentile_min")] public int PercentileMin;
    [JsonProperty("percentile_max")] public int PercentileMax;
    [JsonProperty("max_points")] public int MaxPoints;
    [JsonProperty("local_players_start")] public int LocalPlayersStart;
    [JsonProperty("global_players_start")] public int GlobalPlayersStart;
    [JsonProperty("local_players_increment")] public int LocalPlayersIncrement;
    [JsonProperty("global_players_increment")] public int GlobalPlayersIncrement;
    [JsonProperty("tick_every_minutes")] public int TickEveryMinutes;
    [JsonProperty("max_one_time_ticks")] public int MaxOneTimeTicks;
}
