using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>A gun that fires several pellets at once.</summary>
[JsonType("ability_shot_gun_config")]
public class AbilityShotGunConfig : AbilityShootingConfig
{
    [JsonProperty("fractions_spread")] public float FractionsSpread = 3f;
    [JsonProperty("fractions_count")] public int FractionsCount = 5;
}
