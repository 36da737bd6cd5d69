/*
 * Holds the level tables of the abilities as they are read from JSON, one list per ability and
 * form. Callers name an ability by its id; GetConfigs lets AbilityKind choose the matching list
 * from this object, and the other methods build on that, to count levels, read one or append one.
 * The lists have different element types, so they are passed around as the untyped IList, and the
 * caller of GetConfig must name the right type. An id that AbilityKind doesn't know leads to null
 * or 0 rather than an exception.
 */
using System.Collections;
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>The levels of every ability, the first one at index 0.</summary>
[JsonType("abilities_config")]
public class AbilitiesConfig
{
    /// <summary>
    /// The string is the key in the data and must match it; the field's name can change freely. A
    /// key that is absent from the data leaves the list empty, so that ability has no levels, and
    /// by default no error is raised.
    /// </summary>
    [JsonProperty("ability_aura")] public List<AbilityAuraConfig> AbilityAuraConfigs = [];
    [JsonProperty("ability_boomerang")] public List<AbilityBoomerangConfig> AbilityBoomerangConfigs = [];
    [JsonProperty("ability_air_strike")] public List<AbilityAirStrikeConfig> AbilityAirStrikeConfigs = [];
    [JsonProperty("ability_lightning")] public List<AbilityLightningConfig> AbilityLightningConfigs = [];
    [JsonProperty("ability_machine_gun")] public List<AbilityMachineGunConfig> AbilityMachineGunConfigs = [];
    [JsonProperty("ability_rail_gun")] public List<AbilityRailGunConfig> AbilityRailGunConfigs = [];
    [JsonProperty("ability_shot_gun")] public List<AbilityShotGunConfig> AbilityShotGunConfigs = [];
    [JsonProperty("ability_grenade_launcher")] public List<AbilityGrenadeLauncherConfig> AbilityGrenadeLauncherConfigs = [];
    [JsonProperty("ability_bonus_heal")] public List<AbilityBonusHealConfig> AbilityBonusHealConfigs = [];
    [JsonProperty("ability_bonus_bomb")] public List<AbilityBonusBombConfig> AbilityBonusBombConfigs = [];
    [JsonProperty("ability_bonus_magnet")] public List<AbilityBonusMagnetConfig> AbilityBonusMagnetConfigs = [];
    [JsonProperty("ability_bonus_coins")] public List<AbilityBonusCoinsConfig> AbilityBonusCoinsConfigs = [];
    [JsonProperty("ability_rocket")] public List<AbilityRocketConfig> AbilityRocketConfigs = [];
    [JsonProperty("ability_circular_saw")] public List<AbilityCircularSawConfig> AbilityCircularSawConfigs = [];
    [JsonProperty("ability_disco_ball")] public List<AbilityDiscoBallConfig> AbilityDiscoBallConfigs = [];
    [JsonProperty("ability_passive_activity_time")] public List<AbilityPassiveActivityTimeConfig> AbilityPassiveActivityTimeConfigs = [];
    [JsonProperty("ability_passive_armor")] public List<AbilityPassiveArmorConfig> AbilityPassiveArmorConfigs = [];
    [JsonProperty("ability_passive_bullet_range")] public List<AbilityPassiveBulletRangeConfig> AbilityPassiveBulletRangeConfigs = [];
    [JsonProperty("ability_passive_bullet_speed")] public List<AbilityPassiveBulletSpeedConfig> AbilityPassiveBulletSpeedConfigs = [];
    [JsonProperty("ability_passive_coins")] public List<AbilityPassiveCoinsConfig> AbilityPassiveCoinsConfigs = [];
    [JsonProperty("ability_passive_health")] public List<AbilityPassiveHealthConfig> AbilityPassiveHealthConfigs = [];
    [JsonProperty("ability_passive_magnet")] public List<AbilityPassiveMagnetConfig> AbilityPassiveMagnetConfigs = [];
    [JsonProperty("ability_passive_recharge_time")] public List<AbilityPassiveRechargeTimeConfig> AbilityPassiveRechargeTimeConfigs = [];
    [JsonProperty("ability_passive_regeneration")] public List<AbilityPassiveRegenerationConfig> AbilityPassiveRegenerationConfigs = [];
    [JsonProperty("ability_passive_attack")] public List<AbilityPassiveAttackConfig> AbilityPassiveAttackConfigs = [];
    [JsonProperty("ability_passive_experience")] public List<AbilityPassiveExperienceConfig> AbilityPassiveExperienceConfigs = [];
    /// <summary>
    /// Evolved forms have their own lists but share the element type of the basic form, so code
    /// that reads an AbilityAuraConfig can handle both. The grenade launcher, the bonuses and the
    /// passive abilities have no such list.
    /// </summary>
    [JsonProperty("ability_aura_evolve")] public List<AbilityAuraConfig> AbilityAuraEvolveConfigs = [];
    [JsonProperty("ability_boomerang_evolve")] public List<AbilityBoomerangConfig> AbilityBoomerangEvolveConfigs = [];
    [JsonProperty("ability_air_strike_evolve")] public List<AbilityAirStrikeConfig> AbilityAirStrikeEvolveConfigs = [];
    [JsonProperty("ability_lightning_evolve")] public List<AbilityLightningConfig> AbilityLightningEvolveConfigs = [];
    [JsonProperty("ability_machine_gun_evolve")] public List<AbilityMachineGunConfig> AbilityMachineGunEvolveConfigs = [];
    [JsonProperty("ability_rail_gun_evolve")] public List<AbilityRailGunConfig> AbilityRailGunEvolveConfigs = [];
    [JsonProperty("ability_shot_gun_evolve")] public List<AbilityShotGunConfig> AbilityShotGunEvolveConfigs = [];
    [JsonProperty("ability_rocket_evolve")] public List<AbilityRocketConfig> AbilityRocketEvolveConfigs = [];
    [JsonProperty("ability_circular_saw_evolve")] public List<AbilityCircularSawConfig> AbilityCircularSawEvolveConfigs = [];
    [JsonProperty("ability_disco_ball_evolve")] public List<AbilityDiscoBallConfig> AbilityDiscoBallEvolveConfigs = [];
    /// <summary>
    /// Unlike the evolved forms above, the super machine gun has an element type of its own, which
    /// its evolved form shares.
    /// </summary>
    [JsonProperty("ability_machine_gun_super")] public List<AbilityMachineGunSuperConfig> AbilityMachineGunSuperConfigs = [];
    [JsonProperty("ability_machine_gun_super_evolve")] public List<AbilityMachineGunSuperConfig> AbilityMachineGunSuperEvolveConfigs = [];

    /// <summary>The levels of an ability; null for an unknown one.</summary>
    public IList? GetConfigs(AbilityId abilityId) => AbilityKind.Find(abilityId)?.Levels(this);

    /// <summary>
    /// 0 means either an unknown ability or an empty list. Levels count from index 0, so with a
    /// count of 5 the last one is 4.
    /// </summary>
    public int GetLevelCount(AbilityId abilityId) => GetConfigs(abilityId)?.Count ?? 0;

    /// <summary>
    /// Finds the ability's list and leaves the choice of the entry to the overload below. There
    /// level 7 of a list with 5 entries gives index 4, level -1 gives index 0, and an empty list
    /// gives null. T must fit the list's entries, or the cast throws an InvalidCastException.
    /// </summary>
    public T? GetConfig<T>(AbilityId abilityId, int level) where T : class =>
        GetConfigs(abilityId) is { } configs ? GetConfig<T>(configs, level) : null;

    /// <summary>The config of a level. Beyond the last level it is that of the last one.</summary>
    public T? GetConfig<T>(IList data, int level) where T : class =>
        data.Count > 0 ? (T?)data[Math.Clamp(level, 0, data.Count - 1)] : null;

    /// <summary>
    /// The new config becomes the highest level: in a list of 3 it gets index 3, so the order of
    /// calls decides the levels. For an unknown ability nothing is added and nothing is reported. A
    /// List refuses an object of the wrong type with an ArgumentException.
    /// </summary>
    public void AddConfig(AbilityId abilityId, object config) => GetConfigs(abilityId)?.Add(config);
}
