/*
 * Gives the rail gun's levels their own type; AbilityShootingConfig holds the values.
 */
using Core.Client.Json;

namespace Game.Client.Ability;

[JsonType("ability_rail_gun_config")]
public class AbilityRailGunConfig : AbilityShootingConfig;
