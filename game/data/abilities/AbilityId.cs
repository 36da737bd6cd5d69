/*
 * Names each ability by a number for the code and by a string for JSON. StringEnumConverter reads
 * and writes the EnumMember strings, so changing one breaks the JSON that already uses it, while
 * renaming the C# member does not. AbilityKind builds its table from these members, so a new one
 * also needs a row there.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>Weapons, active abilities, passives and bonuses of the kart; from 100 on the evolved forms.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum AbilityId
{
    /// <summary>
    /// The value of an AbilityId field that nobody has set, since 0 is the enum's default. It has
    /// no AbilityKind, and AbilityConfigParser does not accept it as the name of a block.
    /// </summary>
    [EnumMember(Value = "undefined")] Undefined = 0,
    [EnumMember(Value = "ability_aura")] AbilityAura = 1,
    [EnumMember(Value = "ability_boomerang")] AbilityBoomerang = 2,
    [EnumMember(Value = "ability_lightning")] AbilityLightning = 3,
    [EnumMember(Value = "ability_machine_gun")] AbilityMachineGun = 4,
    [EnumMember(Value = "ability_grenade_launcher")] AbilityGrenadeLauncher = 5,
    [EnumMember(Value = "ability_bonus_heal")] AbilityBonusHeal = 6,
    [EnumMember(Value = "ability_bonus_bomb")] AbilityBonusBomb = 7,
    [EnumMember(Value = "ability_bonus_magnet")] AbilityBonusMagnet = 8,
    [EnumMember(Value = "ability_air_strike")] AbilityAirStrike = 9,
    [EnumMember(Value = "ability_shot_gun")] AbilityShotGun = 10,
    [EnumMember(Value = "ability_rail_gun")] AbilityRailGun = 11,
    [EnumMember(Value = "ability_rocket")] AbilityRocket = 12,
    [EnumMember(Value = "ability_disco_ball")] AbilityDiscoBall = 13,
    [EnumMember(Value = "ability_circular_saw")] AbilityCircularSaw = 14,
    [EnumMember(Value = "ability_passive_coins")] AbilityPassiveCoins = 15,
    [EnumMember(Value = "ability_passive_magnet")] AbilityPassiveMagnet = 16,
    [EnumMember(Value = "ability_passive_health")] AbilityPassiveHealth = 17,
    [EnumMember(Value = "ability_passive_regeneration")] AbilityPassiveRegeneration = 18,
    [EnumMember(Value = "ability_passive_armor")] AbilityPassiveArmor = 19,
    [EnumMember(Value = "ability_passive_bullet_speed")] AbilityPassiveBulletSpeed = 20,
    [EnumMember(Value = "ability_passive_bullet_range")] AbilityPassiveBulletRange = 21,
    [EnumMember(Value = "ability_passive_activity_time")] AbilityPassiveActivityTime = 22,
    [EnumMember(Value = "ability_passive_recharge_time")] AbilityPassiveRechargeTime = 23,
    [EnumMember(Value = "ability_passive_attack")] AbilityPassiveAttack = 24,
    [EnumMember(Value = "ability_passive_experience")] AbilityPassiveExperience = 25,
    /// <summary>
    /// Belongs with the bonuses 6 to 8 despite its number. The group of an ability comes from
    /// AbilityKind, not from a range of numbers.
    /// </summary>
    [EnumMember(Value = "ability_bonus_coins")] AbilityBonusCoins = 26,

    /// <summary>
    /// There is no fixed step from an ability to its evolved form: the aura goes from 1 to 100, but
    /// the air strike from 9 to 102. Adding 99 or 100 to an id would find the wrong one.
    /// </summary>
    [EnumMember(Value = "ability_aura_evolve")] AbilityAuraEvolve = 100,
    [EnumMember(Value = "ability_boomerang_evolve")] AbilityBoomerangEvolve = 101,
    [EnumMember(Value = "ability_air_strike_evolve")] AbilityAirStrikeEvolve = 102,
    [EnumMember(Value = "ability_lightning_evolve")] AbilityLightningEvolve = 103,
    [EnumMember(Value = "ability_machine_gun_evolve")] AbilityMachineGunEvolve = 104,
    [EnumMember(Value = "ability_rail_gun_evolve")] AbilityRailGunEvolve = 105,
    [EnumMember(Value = "ability_shot_gun_evolve")] AbilityShotGunEvolve = 106,
    [EnumMember(Value = "ability_rocket_evolve")] AbilityRocketEvolve = 107,
    [EnumMember(Value = "ability_disco_ball_evolve")] AbilityDiscoBallEvolve = 108,
    [EnumMember(Value = "ability_circular_saw_evolve")] AbilityCircularSawEvolve = 109,

    /// <summary>
    /// Numbers must stay unique, here too: AbilityKind.All uses them as dictionary keys, and a
    /// second name for the same number would make it throw.
    /// </summary>
    [EnumMember(Value = "ability_machine_gun_super")] AbilityMachineGunSuper = 200,
    [EnumMember(Value = "ability_machine_gun_super_evolve")] AbilityMachineGunSuperEvolve = 201,
}
