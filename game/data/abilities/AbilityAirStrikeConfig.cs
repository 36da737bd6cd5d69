/*
 * Holds the numbers for one level of the air strike, read from JSON by the key on each field. A
 * key missing from the JSON leaves the field at its initializer, and an ability without levels
 * gets an object made of these initializers alone.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the air strike: planes that drop rows of bombs ahead of the kart.</summary>
[JsonType("ability_air_strike_config")]
public class AbilityAirStrikeConfig
{
    [JsonProperty("damage")] public float Damage = 10f;
    [JsonProperty("count_planes")] public int CountPlanes = 3;
    [JsonProperty("cooldown_global")] public float CooldownGlobal = 1f;
    [JsonProperty("cooldown_launch")] public float CooldownLaunch = 0.2f;
    /// <summary>
    /// Has no initializer, so a level that leaves the key out reads false.
    /// </summary>
    [JsonProperty("is_consecutive_lines")] public bool IsConsecutiveLines;
    [JsonProperty("fly_time")] public float FlyTime = 1f;
    [JsonProperty("fly_distance")] public float FlyDistance = 100f;
    [JsonProperty("fly_altitude")] public float FlyAltitude = 8f;
    [JsonProperty("launch_prepare_time")] public float LaunchPrepareTime = 0.3f;
    [JsonProperty("launch_delay_time")] public float LaunchDelayTime = 0.5f;
    [JsonProperty("launch_offset")] public float LaunchOffset = 30f;
    /// <summary>
    /// At the defaults a spacing of 10 equals two radii of 5, so neighbouring blasts just touch
    /// before any spread.
    /// </summary>
    [JsonProperty("explosion_spacing")] public float ExplosionSpacing = 10f;
    [JsonProperty("explosion_radius")] public float ExplosionRadius = 5f;
    [JsonProperty("explosion_spread")] public float ExplosionSpread = 2f;
    [JsonProperty("push_back")] public bool PushBack;
}
