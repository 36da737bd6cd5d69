using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Level;

/// <summary>A level's title and look, and its place in the campaign.</summary>
[JsonType("level_description_config")]
public class LevelDescriptionConfig
{
    [JsonProperty("level_id")] public string LevelId = "";
    [JsonProperty("icon_id")] public string IconId = "";
    [JsonProperty("is_demo")] public bool IsDemo; // only for development; not numbered
    [JsonProperty("is_hard")] public bool IsHard;
    [JsonProperty("is_no_lottery")] public bool IsNoLottery; // without the wheel of abilities
    [JsonProperty("sort_index")] public int SortIndex;
    [JsonProperty("coloring_id")] public string ColoringId = "";
    [JsonProperty("league_points_modifier")] public float LeaguePointsModifier; // factor for league points
    [JsonProperty("abilities")] public List<AbilityId> Abilities = []; // the abilities that are offered first
}
