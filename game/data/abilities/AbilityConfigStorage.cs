/*
 * Gives typed access to the levels of each ability held in the one loaded AbilitiesConfig. The
 * named getters only choose a config type, and some also an ability id, then pass both to the
 * generic GetConfig. That method asks the loaded config and falls back to a new object, so callers
 * get an object even before a config is present. What the fallback contains depends on the
 * initializers of its class: some give working numbers, others only zeros.
 */
using Core.Client.Configs;

namespace Game.Client.Ability;

/// <summary>What every ability does at each of its levels. Levels count from 0.</summary>
public class AbilityConfigStorage : SingleConfigStorage<AbilitiesConfig>
{
    /// <summary>
    /// The index of the last level, not the number of levels: three levels give 2, the same as
    /// AbilitiesConstConfigs.MaxLevel. No levels or no config give 0 - 1 = -1, which is not a valid
    /// level.
    /// </summary>
    public int GetMaxLevel(AbilityId abilityId) => (GetConfig()?.GetLevelCount(abilityId) ?? 0) - 1;

    /// <summary>The config of an ability's level. An ability without levels gets the default values.</summary>
    public T GetConfig<T>(AbilityId abilityId, int level) where T : class, new() =>
        GetConfig()?.GetConfig<T>(abilityId, level) ?? new T();

    /// <summary>
    /// The id decides whose levels are read, the method only their type, so the two must match. The
    /// fallback here is all zeros.
    /// </summary>
    public AbilityAuraConfig GetAuraConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityAuraConfig>(abilityId, level);

    public AbilityBoomerangConfig GetBoomerangConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityBoomerangConfig>(abilityId, level);

    public AbilityAirStrikeConfig GetAirStrikeConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityAirStrikeConfig>(abilityId, level);

    /// <summary>
    /// The fallback has working numbers from its initializers, such as 3 shots with a damage of 1.
    /// </summary>
    public AbilityLightningConfig GetLightningConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityLightningConfig>(abilityId, level);

    public AbilityRailGunConfig GetRailGunConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityRailGunConfig>(abilityId, level);

    /// <summary>
    /// The fallback mixes both cases: 5 fractions from the initializer, but a Damage and AmmoCount
    /// of 0 from the base class.
    /// </summary>
    public AbilityShotGunConfig GetShotGunConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityShotGunConfig>(abilityId, level);

    public AbilityCircularSawConfig GetCircularSawConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityCircularSawConfig>(abilityId, level);

    public AbilityDiscoBallConfig GetDiscoBallConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityDiscoBallConfig>(abilityId, level);

    /// <summary>
    /// The fallback has a speed of 200, yet its inherited aim distances and widths are 0.
    /// </summary>
    public AbilityRocketConfig GetRockerConfig(int level, AbilityId abilityId) =>
        GetConfig<AbilityRocketConfig>(abilityId, level);

    /// <summary>
    /// From here on the getters fix the id themselves, so the level is their only argument.
    /// </summary>
    public AbilityGrenadeLauncherConfig GetGrenadeLauncherConfig(int level) =>
        GetConfig<AbilityGrenadeLauncherConfig>(AbilityId.AbilityGrenadeLauncher, level);

    public AbilityBonusHealConfig GetHealConfig(int level) =>
        GetConfig<AbilityBonusHealConfig>(AbilityId.AbilityBonusHeal, level);

    public AbilityBonusBombConfig GetBombConfig(int level) =>
        GetConfig<AbilityBonusBombConfig>(AbilityId.AbilityBonusBomb, level);

    /// <summary>
    /// Reads the pickup's radius and bonuses; the passive of similar name has its own id and type,
    /// see GetPassiveMagnetConfig.
    /// </summary>
    public AbilityBonusMagnetConfig GetMagnetConfig(int level) =>
        GetConfig<AbilityBonusMagnetConfig>(AbilityId.AbilityBonusMagnet, level);

    public AbilityBonusCoinsConfig GetCoinsConfig(int level) =>
        GetConfig<AbilityBonusCoinsConfig>(AbilityId.AbilityBonusCoins, level);

    /// <summary>
    /// For the passives the fallback has a Factor of 0, not 1.
    /// </summary>
    public AbilityPassiveActivityTimeConfig GetPassiveActivityTimeConfig(int level) =>
        GetConfig<AbilityPassiveActivityTimeConfig>(AbilityId.AbilityPassiveActivityTime, level);

    public AbilityPassiveArmorConfig GetAbilityPassiveArmorConfig(int level) =>
        GetConfig<AbilityPassiveArmorConfig>(AbilityId.AbilityPassiveArmor, level);

    public AbilityPassiveAttackConfig GetPassiveAttackConfig(int level) =>
        GetConfig<AbilityPassiveAttackConfig>(AbilityId.AbilityPassiveAttack, level);

    public AbilityPassiveBulletRangeConfig GetPassiveBulletRangeConfig(int level) =>
        GetConfig<AbilityPassiveBulletRangeConfig>(AbilityId.AbilityPassiveBulletRange, level);

    public AbilityPassiveBulletSpeedConfig GetPassiveBulletSpeedConfig(int level) =>
        GetConfig<AbilityPassiveBulletSpeedConfig>(AbilityId.AbilityPassiveBulletSpeed, level);

    public AbilityPassiveCoinsConfig GetPassiveCoinsConfig(int level) =>
        GetConfig<AbilityPassiveCoinsConfig>(AbilityId.AbilityPassiveCoins, level);

    public AbilityPassiveExperienceConfig GetPassiveExperienceConfig(int level) =>
        GetConfig<AbilityPassiveExperienceConfig>(AbilityId.AbilityPassiveExperience, level);

    public AbilityPassiveHealthConfig GetPassiveHealthConfig(int level) =>
        GetConfig<AbilityPassiveHealthConfig>(AbilityId.AbilityPassiveHealth, level);

    public AbilityPassiveMagnetConfig GetPassiveMagnetConfig(int level) =>
        GetConfig<AbilityPassiveMagnetConfig>(AbilityId.AbilityPassiveMagnet, level);

    public AbilityPassiveRechargeTimeConfig GetPassiveRechargeTimeConfig(int level) =>
        GetConfig<AbilityPassiveRechargeTimeConfig>(AbilityId.AbilityPassiveRechargeTime, level);

    public AbilityPassiveRegenerationConfig GetPassiveRegenerationConfig(int level) =>
        GetConfig<AbilityPassiveRegenerationConfig>(AbilityId.AbilityPassiveRegeneration, level);
}
