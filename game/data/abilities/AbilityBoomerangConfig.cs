/*
 * Holds the numbers for one level of the boomerangs, with an initializer on each field that stands
 * when the JSON lacks the key or the ability has no levels.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the boomerangs, which fly out and come back.</summary>
[JsonType("ability_boomerang_config")]
public class AbilityBoomerangConfig
{
    [JsonProperty("shot_count")] public int ShotCount = 3;
    [JsonProperty("damage")] public float Damage = 10f;
    [JsonProperty("collision_life_time")] public float CollisionLifeTime = 0.1f;
    [JsonProperty("cooldown_global")] public float CooldownGlobal = 1f;
    [JsonProperty("cooldown_shot")] public float CooldownShot = 0.2f;
    [JsonProperty("shot_radius")] public float ShotRadius = 4f;
    [JsonProperty("shot_offset")] public float ShotOffset = 3f;
    [JsonProperty("shot_distance")] public float ShotDistance = 40f;
    /// <summary>
    /// Outward and return flight are timed separately: at the defaults the way back takes 0.5
    /// against 1 for the way out.
    /// </summary>
    [JsonProperty("shot_forward_time")] public float ShotForwardTime = 1f;
    [JsonProperty("shot_backward_time")] public float ShotBackwardTime = 0.5f;
    [JsonProperty("shot_altitude")] public float ShotAltitude = 1f;
    [JsonProperty("self_rotation_speed")] public float SelfRotationSpeed = 1f;
}
