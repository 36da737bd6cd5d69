/*
 * Describes each ability in one table: its group, where its levels lie in AbilitiesConfig, and
 * whether a level-up may offer it. The table is built once from the members of AbilityId, when
 * AbilityKind is first used, and then only looked up. AbilitiesConstConfigs derives its lists and
 * its group checks from it, so changing a row here changes what counts as passive, what pickups
 * trigger and what is offered in battle. The Levels functions take the config as an argument, so
 * the table needs no loaded config to be built.
 */
using System.Collections;
using Group = Game.Client.Ability.AbilityGroup;
using Id = Game.Client.AbilityId;

namespace Game.Client.Ability;

/// <summary>The kinds of abilities.</summary>
public enum AbilityGroup
{
    /// <summary>A weapon that attacks by itself.</summary>
    Weapon,

    /// <summary>The effect of a pickup. The kart has all of these from the start.</summary>
    Bonus,

    /// <summary>Improves the kart; its card has no symbol.</summary>
    Passive,

    /// <summary>Protects the kart; its card has the symbol for defence.</summary>
    Defence,

    /// <summary>Improves one of the kart's numbers; its card has the symbol for improvement.</summary>
    Improvement,
}

/// <summary>What the game knows about an ability besides its numbers.</summary>
/// <param name="Levels">Finds the ability's levels in the config.</param>
/// <param name="IsOffered">Whether a level-up may offer it.</param>
public sealed record AbilityKind(AbilityGroup Group, Func<AbilitiesConfig, IList> Levels, bool IsOffered = false)
{
    /// <summary>
    /// Runs Describe for each enum member in order of its number, leaving out Undefined because
    /// Describe throws for it. An exception in here, from a member without a row or from two
    /// members with the same number, surfaces as a TypeInitializationException, and the type then
    /// stays unusable for the rest of the process. Example: AbilityMachineGun becomes a Weapon with
    /// IsOffered false, as its row leaves that out, while AbilityMachineGunEvolve sets it to true
    /// and so enters AvailableInBattle.
    /// </summary>
    public static IReadOnlyDictionary<AbilityId, AbilityKind> All { get; } =
        Enum.GetValues<AbilityId>().Where(id => id != AbilityId.Undefined).ToDictionary(id => id, Describe);

    /// <summary>
    /// Returns null instead of throwing for Undefined and for numbers that are no member of the
    /// enum, such as 50. Callers have to handle that null: the checks in AbilitiesConstConfigs use
    /// ?. so that an unknown id matches no group. AbilityPassiveArmor, by contrast, finds a kind
    /// with the group Defence, which IsPassiveAbility also counts as passive.
    /// </summary>
    public static AbilityKind? Find(AbilityId id) => All.GetValueOrDefault(id);

    /// <summary>One row for each ability; the compiler names those that lack one.</summary>
    private static AbilityKind Describe(Id id) => id switch
    {
        Id.AbilityMachineGun => new(Group.Weapon, data => data.AbilityMachineGunConfigs),
        Id.AbilityMachineGunEvolve => new(Group.Weapon, data => data.AbilityMachineGunEvolveConfigs, IsOffered: true),
        Id.AbilityMachineGunSuper => new(Group.Weapon, data => data.AbilityMachineGunSuperConfigs),
        Id.AbilityMachineGunSuperEvolve => new(Group.Weapon, data => data.AbilityMachineGunSuperEvolveConfigs, IsOffered: true),
        Id.AbilityShotGun => new(Group.Weapon, data => data.AbilityShotGunConfigs),
        Id.AbilityShotGunEvolve => new(Group.Weapon, data => data.AbilityShotGunEvolveConfigs, IsOffered: true),
        Id.AbilityRailGun => new(Group.Weapon, data => data.AbilityRailGunConfigs),
        Id.AbilityRailGunEvolve => new(Group.Weapon, data => data.AbilityRailGunEvolveConfigs, IsOffered: true),
        Id.AbilityGrenadeLauncher => new(Group.Weapon, data => data.AbilityGrenadeLauncherConfigs),
        Id.AbilityAura => new(Group.Weapon, data => data.AbilityAuraConfigs, IsOffered: true),
        Id.AbilityAuraEvolve => new(Group.Weapon, data => data.AbilityAuraEvolveConfigs, IsOffered: true),
        Id.AbilityBoomerang => new(Group.Weapon, data => data.AbilityBoomerangConfigs, IsOffered: true),
        Id.AbilityBoomerangEvolve => new(Group.Weapon, data => data.AbilityBoomerangEvolveConfigs, IsOffered: true),
        Id.AbilityLightning => new(Group.Weapon, data => data.AbilityLightningConfigs, IsOffered: true),
        Id.AbilityLightningEvolve => new(Group.Weapon, data => data.AbilityLightningEvolveConfigs, IsOffered: true),
        Id.AbilityAirStrike => new(Group.Weapon, data => data.AbilityAirStrikeConfigs, IsOffered: true),
        Id.AbilityAirStrikeEvolve => new(Group.Weapon, data => data.AbilityAirStrikeEvolveConfigs, IsOffered: true),
        Id.AbilityRocket => new(Group.Weapon, data => data.AbilityRocketConfigs, IsOffered: true),
        Id.AbilityRocketEvolve => new(Group.Weapon, data => data.AbilityRocketEvolveConfigs, IsOffered: true),
        Id.AbilityDiscoBall => new(Group.Weapon, data => data.AbilityDiscoBallConfigs, IsOffered: true),
        Id.AbilityDiscoBallEvolve => new(Group.Weapon, data => data.AbilityDiscoBallEvolveConfigs, IsOffered: true),
        Id.AbilityCircularSaw => new(Group.Weapon, data => data.AbilityCircularSawConfigs, IsOffered: true),
        Id.AbilityCircularSawEvolve => new(Group.Weapon, data => data.AbilityCircularSawEvolveConfigs, IsOffered: true),
        Id.AbilityBonusHeal => new(Group.Bonus, data => data.AbilityBonusHealConfigs),
        Id.AbilityBonusBomb => new(Group.Bonus, data => data.AbilityBonusBombConfigs),
        Id.AbilityBonusMagnet => new(Group.Bonus, data => data.AbilityBonusMagnetConfigs),
        Id.AbilityBonusCoins => new(Group.Bonus, data => data.AbilityBonusCoinsConfigs),
        Id.AbilityPassiveRegeneration => new(Group.Defence, data => data.AbilityPassiveRegenerationConfigs, IsOffered: true),
        Id.AbilityPassiveArmor => new(Group.Defence, data => data.AbilityPassiveArmorConfigs, IsOffered: true),
        Id.AbilityPassiveMagnet => new(Group.Improvement, data => data.AbilityPassiveMagnetConfigs, IsOffered: true),
        Id.AbilityPassiveHealth => new(Group.Improvement, data => data.AbilityPassiveHealthConfigs, IsOffered: true),
        Id.AbilityPassiveBulletRange => new(Group.Improvement, data => data.AbilityPassiveBulletRangeConfigs, IsOffered: true),
        Id.AbilityPassiveBulletSpeed => new(Group.Improvement, data => data.AbilityPassiveBulletSpeedConfigs),
        Id.AbilityPassiveActivityTime => new(Group.Improvement, data => data.AbilityPassiveActivityTimeConfigs, IsOffered: true),
        Id.AbilityPassiveRechargeTime => new(Group.Improvement, data => data.AbilityPassiveRechargeTimeConfigs, IsOffered: true),
        Id.AbilityPassiveAttack => new(Group.Improvement, data => data.AbilityPassiveAttackConfigs, IsOffered: true),
        Id.AbilityPassiveExperience => new(Group.Improvement, data => data.AbilityPassiveExperienceConfigs, IsOffered: true),
        Id.AbilityPassiveCoins => new(Group.Passive, data => data.AbilityPassiveCoinsConfigs),
        Id.Undefined => throw new ArgumentException("no ability"),
    };
}
