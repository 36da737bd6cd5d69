/*
 * Holds the numbers for one level of the rockets. It extends the aim area directly and not
 * AbilityShootingConfig, so it declares its own damage, shot count and cooldowns, and code written
 * for guns cannot take it.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the rockets, which follow their targets.</summary>
[JsonType("ability_rocket_config")]
public class AbilityRocketConfig : AbilityShootingAimConfig
{
    /// <summary>
    /// The fields from here on have initializers, but the inherited aim fields do not: a level
    /// without max_distance reads 0 there.
    /// </summary>
    [JsonProperty("damage")] public float Damage = 1f;
    [JsonProperty("shot_count")] public int ShotCount = 1;
    [JsonProperty("cooldown_global")] public float CooldownGlobal = 0.2f;
    [JsonProperty("cooldown_shot")] public float CooldownShot = 0.2f;
    [JsonProperty("speed")] public int Speed = 200;
    [JsonProperty("projectile_radius")] public float ProjectileRadius = 0.5f;
    [JsonProperty("damage_radius")] public float DamageRadius = 3.5f;
    [JsonProperty("top_offset")] public float TopOffset = 5f;
    [JsonProperty("back_offset")] public float BackOffset = 5f;
    [JsonProperty("search_init_offset")] public float SearchInitOffset = 5f;
    [JsonProperty("search_iteration_offset")] public float SearchIterationOffset = 5f;
    [JsonProperty("search_max_iterations")] public int SearchMaxIterations = 5;
    [JsonProperty("search_max_targets")] public int SearchMaxTargets = 5;
    [JsonProperty("aim_up_offset")] public float AimUpOffset = 5f;
}
