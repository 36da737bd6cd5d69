/*
 * Holds the numbers for one level of the circling saws. Without initializers, a key missing from
 * the JSON reads 0, so a level that omits shot_count or span_count has a count of 0.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the saws that circle the kart.</summary>
[JsonType("ability_circular_saw_config")]
public class AbilityCircularSawConfig
{
    [JsonProperty("damage")] public float Damage;
    [JsonProperty("shot_count")] public int ShotCount;
    [JsonProperty("span_radius")] public float SpanRadius;
    [JsonProperty("item_radius")] public float ItemRadius;
    [JsonProperty("span_speed")] public float SpanSpeed;
    [JsonProperty("span_count")] public int SpanCount;
    [JsonProperty("cooldown")] public float Cooldown;
    [JsonProperty("forward_offset")] public float ForwardOffset;
    [JsonProperty("height_offset")] public float HeightOffset;
}
