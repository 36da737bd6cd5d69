/*
 * Holds the numbers for one level of the lightning. Keys missing from the JSON keep the
 * initializers below.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the lightning that strikes the road.</summary>
[JsonType("ability_lightning_config")]
public class AbilityLightningConfig
{
    [JsonProperty("shot_count")] public int ShotCount = 3;
    [JsonProperty("damage")] public float Damage = 1f;
    [JsonProperty("visual_delay")] public float VisualDelay = 0.6f;
    [JsonProperty("visual_life_time")] public float VisualLifeTime = 0.2f;
    [JsonProperty("cooldown_global")] public float CooldownGlobal = 1f;
    [JsonProperty("cooldown_shot")] public float CooldownShot = 0.2f;
    [JsonProperty("shot_radius")] public float ShotRadius = 4f;
    /// <summary>
    /// By default strikes have a range from 50 to 140; a level that sets only one of the two limits
    /// still gets the other from here.
    /// </summary>
    [JsonProperty("shot_distance_max")] public float ShotDistanceMax = 140f;
    [JsonProperty("shot_distance_min")] public float ShotDistanceMin = 50f;
    [JsonProperty("is_follow")] public bool IsFollow;
}
