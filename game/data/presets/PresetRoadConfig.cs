using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Presets;

/// <summary>The width, lanes and texture of a sector's road.</summary>
[JsonType("preset_road_config")]
public class PresetRoadConfig
{
    [JsonProperty("preset_id")] public string PresetId = "";
    [JsonProperty("full_width")] public float FullWidth = 15f;
    [JsonProperty("move_width")] public float MoveWidth = 15f; // metres across the road on which the kart may drive
    [JsonProperty("lines")] public int Lines = 3;
    [JsonProperty("style")] public int Style;
}
