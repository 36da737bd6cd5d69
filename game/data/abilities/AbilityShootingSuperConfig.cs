using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A gun that fires better for a while every few seconds.</summary>
public class AbilityShootingSuperConfig : AbilityShootingConfig
{
    [JsonProperty("super_cooldown")] public float SuperCooldown;
    [JsonProperty("super_time")] public float SuperTime;
    [JsonProperty("super_rate_factor")] public float SuperRateFactor;
    [JsonProperty("super_damage_factor")] public float SuperDamageFactor;
}
