/*
 * Holds the numbers for one level of the aura. No field has an initializer, so a key missing from
 * the JSON reads 0, as does the whole object for an ability without levels.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A level of the aura: a ring around the kart that hurts enemies.</summary>
[JsonType("ability_aura_config")]
public class AbilityAuraConfig
{
    [JsonProperty("damage_first")] public float DamageFirst;
    [JsonProperty("damage_periodic")] public float DamagePeriodic;
    [JsonProperty("damage_delay")] public float DamageDelay;
    [JsonProperty("damage_cooldown")] public float DamageCooldown;
    [JsonProperty("collision_time")] public float CollisionTime;
    [JsonProperty("collision_life_time")] public float CollisionLifeTime;
    [JsonProperty("radius")] public float Radius;
    [JsonProperty("offset")] public float Offset;
}
