/*
 * Holds the numbers for one level of the grenade launcher, with initializers for everything but
 * the damage.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the grenade launcher.</summary>
[JsonType("ability_grenade_launcher_config")]
public class AbilityGrenadeLauncherConfig
{
    /// <summary>
    /// Reads 0 when the key is missing, while the other fields then keep a usable value.
    /// </summary>
    [JsonProperty("damage")] public float Damage;
    [JsonProperty("damage_radius")] public float DamageRadius = 4f;
    [JsonProperty("distance_max")] public float DistanceMax = 140f;
    [JsonProperty("distance_min")] public float DistanceMin = 50f;
    [JsonProperty("cooldown")] public float Cooldown = 0.2f;
    [JsonProperty("move_time")] public float MoveTime = 1f;
    [JsonProperty("move_height")] public float MoveHeight = 10f;
}
