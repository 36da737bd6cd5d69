using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Boss;

/// <summary>One phase of a boss, such as an attack. Which values are used depends on its kind.</summary>
[JsonType("boss_ability_config")]
public class BossAbilityConfig
{
    [JsonProperty("boss_ability_id")] public string BossAbilityId = "";
    [JsonProperty("boss_ability_type_id")] public BossAbilityTypeId BossAbilityTypeId;
    [JsonProperty("count")] public int Count; // shots or throws in one burst
    [JsonProperty("repeats")] public int Repeats; // number of bursts
    [JsonProperty("size")] public float Size; // metres; for thrown things, widths of a lane
    [JsonProperty("damage")] public float Damage;
    [JsonProperty("distance_min")] public float DistanceMin;
    [JsonProperty("distance_max")] public float DistanceMax;
    [JsonProperty("time")] public float Time;
    [JsonProperty("health")] public float Health; // the shield's health, as a part of the boss's
    [JsonProperty("cooldown")] public float Cooldown;
    [JsonProperty("cooldown_repeat")] public float CooldownRepeat;
    [JsonProperty("spread_adjusted")] public int SpreadAdjusted;
    [JsonProperty("spread")] public float Spread;
    [JsonProperty("aim_angle")] public float AimAngle; // degrees; 0 is straight behind the boss
    [JsonProperty("is_aim_hero")] public bool IsAimHero;
    [JsonProperty("is_on_line")] public bool IsOnLine;
    [JsonProperty("is_wait")] public bool IsWait;
    [JsonProperty("altitude")] public float Altitude;
    [JsonProperty("altitude_time")] public float AltitudeTime;
}
