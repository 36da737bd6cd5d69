/*
 * Holds the values shared by the guns, on top of the inherited aim area. A key added here becomes
 * available to the machine gun, rail gun, shot gun and super gun at once.
 */
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>The values that all guns have. The damage is a factor for the kart's attack.</summary>
public class AbilityShootingConfig : AbilityShootingAimConfig
{
    /// <summary>
    /// Neither this field nor those below have an initializer, so a missing key reads 0.
    /// </summary>
    [JsonProperty("damage")] public float Damage;
    [JsonProperty("reload_time")] public float ReloadTime;
    [JsonProperty("spread")] public float Spread;
    [JsonProperty("min_force")] public int MinForce;
    [JsonProperty("max_force")] public int MaxForce;
    [JsonProperty("ammo_count")] public int AmmoCount;
    [JsonProperty("max_angle")] public float MaxAngle;
    [JsonProperty("global_cooldown")] public float GlobalCooldown;
    [JsonProperty("max_collisions")] public int MaxCollisions;
    [JsonProperty("collision_damage_reduce")] public float CollisionDamageReduce;
    [JsonProperty("projectile_radius_min")] public float ProjectileRadiusMin;
    [JsonProperty("projectile_radius_max")] public float ProjectileRadiusMax;
}
