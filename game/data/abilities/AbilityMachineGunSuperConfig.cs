/*
 * Gives this gun's levels their own type; AbilityShootingSuperConfig holds the values.
 */
using Core.Client.Json;

namespace Game.Client.Ability;

[JsonType("ability_machine_gun_super_config")]
public class AbilityMachineGunSuperConfig : AbilityShootingSuperConfig;
