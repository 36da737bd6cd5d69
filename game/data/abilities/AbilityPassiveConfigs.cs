/*
 * Holds the numbers for the levels of the passive abilities. The classes look alike but stay
 * separate, because AbilityConfigStorage asks for levels by type as well as by id, and each has
 * its own JSON type name. No field has an initializer, so a missing key reads 0.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

[JsonType("ability_passive_activity_time_config")]
public class AbilityPassiveActivityTimeConfig
{
    /// <summary>
    /// A missing factor reads 0, not a neutral 1, and cannot be told apart from a 0 written in the
    /// JSON.
    /// </summary>
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_armor_config")]
public class AbilityPassiveArmorConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_attack_config")]
public class AbilityPassiveAttackConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_bullet_range_config")]
public class AbilityPassiveBulletRangeConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_bullet_speed_config")]
public class AbilityPassiveBulletSpeedConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_coins_config")]
public class AbilityPassiveCoinsConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_experience_config")]
public class AbilityPassiveExperienceConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_health_config")]
public class AbilityPassiveHealthConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_magnet_config")]
public class AbilityPassiveMagnetConfig
{
    [JsonProperty("factor")] public float Factor;
}

[JsonType("ability_passive_recharge_time_config")]
public class AbilityPassiveRechargeTimeConfig
{
    [JsonProperty("factor")] public float Factor;
}

/// <summary>
/// The only passive here with a second number, so a level needs both factor and time.
/// </summary>
[JsonType("ability_passive_regeneration_config")]
public class AbilityPassiveRegenerationConfig
{
    [JsonProperty("factor")] public float Factor;
    [JsonProperty("time")] public float Time;
}
