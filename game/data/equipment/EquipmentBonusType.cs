/*
 * Names the effect of an EquipmentBonusConfig, whose Value gives the strength. The JSON holds the
 * EnumMember text, so that text has to match the game data, while the C# name is free to differ
 * from it. General bonuses come first, then one attack and one critical bonus for each weapon,
 * then those for kills, bullets and revival.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>What an equipment bonus improves.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum EquipmentBonusType
{
    /// <summary>
    /// As the value 0, this is also what EquipmentBonusConfig.BonusType holds when the JSON gives
    /// no type.
    /// </summary>
    [EnumMember(Value = "bonus_relative_health")] BonusRelativeHealth = 0,
    [EnumMember(Value = "bonus_relative_attack")] BonusRelativeAttack = 1,
    [EnumMember(Value = "bonus_critical_chance")] BonusCriticalChance = 2,
    [EnumMember(Value = "bonus_experience")] BonusExperience = 3,
    [EnumMember(Value = "bonus_relative_range")] BonusRelativeRange = 4,
    [EnumMember(Value = "bonus_relative_reload")] BonusRelativeReload = 5,
    /// <summary>
    /// The data says gold where the code says coins, so a search of the game data needs
    /// "bonus_gold".
    /// </summary>
    [EnumMember(Value = "bonus_gold")] BonusCoins = 6,
    /// <summary>
    /// The ten attack bonuses, 7 to 16, and the ten critical bonuses, 17 to 26, list the weapons in
    /// the same order. The partner is therefore 10 higher: shotgun attack is 8 and shotgun critical
    /// 18. A weapon inserted in only one block would break this.
    /// </summary>
    [EnumMember(Value = "bonus_machine_gun_attack")] BonusMachineGunAttack = 7,
    [EnumMember(Value = "bonus_shotgun_attack")] BonusShotgunAttack = 8,
    [EnumMember(Value = "bonus_rail_gun_attack")] BonusRailGunAttack = 9,
    [EnumMember(Value = "bonus_aura_attack")] BonusAuraAttack = 10,
    [EnumMember(Value = "bonus_boomerang_attack")] BonusBoomerangAttack = 11,
    [EnumMember(Value = "bonus_air_strike_attack")] BonusAirStrikeAttack = 12,
    [EnumMember(Value = "bonus_lighting_attack")] BonusLightingAttack = 13,
    [EnumMember(Value = "bonus_rocket_attack")] BonusRocketAttack = 14,
    [EnumMember(Value = "bonus_disco_ball_attack")] BonusDiscoBallAttack = 15,
    [EnumMember(Value = "bonus_saw_attack")] BonusSawAttack = 16,
    [EnumMember(Value = "bonus_machine_gun_critical")] BonusMachineGunCritical = 17,
    [EnumMember(Value = "bonus_shotgun_critical")] BonusShotgunCritical = 18,
    [EnumMember(Value = "bonus_rail_gun_critical")] BonusRailGunCritical = 19,
    [EnumMember(Value = "bonus_aura_critical")] BonusAuraCritical = 20,
    [EnumMember(Value = "bonus_boomerang_critical")] BonusBoomerangCritical = 21,
    [EnumMember(Value = "bonus_air_strike_critical")] BonusAirStrikeCritical = 22,
    [EnumMember(Value = "bonus_lighting_critical")] BonusLightingCritical = 23,
    [EnumMember(Value = "bonus_rocket_critical")] BonusRocketCritical = 24,
    [EnumMember(Value = "bonus_disco_ball_critical")] BonusDiscoBallCritical = 25,
    [EnumMember(Value = "bonus_saw_critical")] BonusSawCritical = 26,
    /// <summary>
    /// From here on the bonuses name no weapon, and the distance of 10 no longer applies.
    /// </summary>
    [EnumMember(Value = "bonus_vampire_per_kill")] BonusVampirePerKill = 27,
    [EnumMember(Value = "bonus_vampire_mult_damage")] BonusVampireMultDamage = 28,
    [EnumMember(Value = "bonus_extra_bullet_collision")] BonusExtraBulletCollision = 29,
    [EnumMember(Value = "bonus_extra_revive")] BonusExtraRevive = 30,
    [EnumMember(Value = "bonus_damage_after_revive")] BonusDamageAfterRevive = 31,
}
