using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Level;

/// <summary>How a level presents itself, and where it stands in the campaign.</summary>
[JsonType("level_description_config")]
public class LevelDescriptionConfig
{
    [JsonProperty("level_id")] public string LevelId = "";
    [JsonProperty("icon_id")] public string IconId = "";
    [JsonProperty("is_demo")] public bool IsDemo; // for development; without a number of its own
    [JsonProperty("is_hard")] public bool IsHard;
    [JsonProperty("is_no_lottery")] public bool IsNoLottery; // no ability wheel on the way
    [JsonProperty("sort_index")] public int SortIndex;
    [JsonProperty("coloring_id")] public string ColoringId = "";
    [JsonProperty("league_points_modifier")] public float LeaguePointsModifier; // 0 earns no league points
    [JsonProperty("abilities")] public List<AbilityId> Abilities = []; // offered first
}
