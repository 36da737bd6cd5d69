/*
 * Gives the machine gun's levels their own type; AbilityShootingConfig holds the values.
 */
using Core.Client.Json;

namespace Game.Client.Ability;

[JsonType("ability_machine_gun_config")]
public class AbilityMachineGunConfig : AbilityShootingConfig;
