/*
 * Holds the numbers for one level of the bouncing balls, of which only some have an initializer.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the balls that bounce between the edges of the road.</summary>
[JsonType("ability_disco_ball_config")]
public class AbilityDiscoBallConfig
{
    /// <summary>
    /// This field and the next three have no initializer: a default object has a radius of 5 and a
    /// fly time of 4, but 0 damage and 0 shots.
    /// </summary>
    [JsonProperty("damage")] public float Damage;
    [JsonProperty("shot_count")] public int ShotCount;
    [JsonProperty("cooldown_global")] public float CooldownGlobal;
    [JsonProperty("cooldown_shot")] public float CooldownShot;
    [JsonProperty("radius")] public float Radius = 5f;
    [JsonProperty("fly_time")] public float FlyTime = 4f;
    [JsonProperty("max_distance")] public float MaxDistance = 40f;
    [JsonProperty("relative_speed")] public float RelativeSpeed = 20f;
    [JsonProperty("spread_angle")] public float SpreadAngle = 40f;
    [JsonProperty("collision_life_time")] public float CollisionLifeTime = 0.1f;
    [JsonProperty("collision_radius_extended")] public float CollisionRadiusExtended = 1f;
}
