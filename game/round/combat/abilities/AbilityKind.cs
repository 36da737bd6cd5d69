/*
 * Ties each AbilityId except Undefined to its group, its list of levels in the config, a factory
 * for its component and whether a level-up may offer it. Describe holds these rows, All runs it
 * once for each id and keeps the results, and Find looks one up there. An ability and its evolved
 * form have separate rows with separate level lists but share one component class, which is told
 * the id in Setup. The Levels and Template functions are only stored here: no config is read and
 * no object created until a caller invokes them.
 */
using System.Collections;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Weapon;
using Group = Game.Client.Round.AbilityGroup;
using Id = Game.Client.AbilityId;

namespace Game.Client.Round;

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
/// <param name="Template">Creates the object that carries out the ability, below the given parent.</param>
/// <param name="IsOffered">Whether a level-up may offer it.</param>
public sealed record AbilityKind(AbilityGroup Group, Func<AbilitiesConfig, IList> Levels, Func<SceneObject, BaseAbility> Template, bool IsOffered = false)
{
    /// <summary>
    /// Built when the type is initialized. Undefined has to be filtered out first, since its row in
    /// Describe throws, and an exception here would make each later use of AbilityKind fail with a
    /// TypeInitializationException. An id without a row would do the same, because a switch
    /// expression throws when nothing matches. ToDictionary throws on a repeated key, so two names
    /// in AbilityId must not share a number.
    /// </summary>
    public static IReadOnlyDictionary<AbilityId, AbilityKind> All { get; } =
        Enum.GetValues<AbilityId>().Where(id => id != AbilityId.Undefined).ToDictionary(id => id, Describe);

    /// <summary>
    /// Gives null instead of throwing when there is no entry. That is so for Undefined, which All
    /// leaves out, and for a number cast to AbilityId that has no name, because Enum.GetValues
    /// yields only named values. Find(AbilityId.AbilityAuraEvolve), in contrast, gives the row with
    /// the group Weapon, the aura's evolved levels and IsOffered true. Callers have to check for
    /// null; the indexer of All would throw for the same ids.
    /// </summary>
    public static AbilityKind? Find(AbilityId id) => All.GetValueOrDefault(id);

    /// <summary>One row for each ability; the compiler names those that lack one.</summary>
    private static AbilityKind Describe(Id id) => id switch
    {
        Id.AbilityMachineGun => new(Group.Weapon, data => data.AbilityMachineGunConfigs, Make<AbilityMachineGun>),
        Id.AbilityMachineGunEvolve => new(Group.Weapon, data => data.AbilityMachineGunEvolveConfigs, Make<AbilityMachineGun>, IsOffered: true),
        Id.AbilityMachineGunSuper => new(Group.Weapon, data => data.AbilityMachineGunSuperConfigs, Make<AbilityMachineGunSuper>),
        Id.AbilityMachineGunSuperEvolve => new(Group.Weapon, data => data.AbilityMachineGunSuperEvolveConfigs, Make<AbilityMachineGunSuper>, IsOffered: true),
        Id.AbilityShotGun => new(Group.Weapon, data => data.AbilityShotGunConfigs, Make<AbilityShotGun>),
        Id.AbilityShotGunEvolve => new(Group.Weapon, data => data.AbilityShotGunEvolveConfigs, Make<AbilityShotGun>, IsOffered: true),
        Id.AbilityRailGun => new(Group.Weapon, data => data.AbilityRailGunConfigs, Make<AbilityRailGun>),
        Id.AbilityRailGunEvolve => new(Group.Weapon, data => data.AbilityRailGunEvolveConfigs, Make<AbilityRailGun>, IsOffered: true),
        Id.AbilityGrenadeLauncher => new(Group.Weapon, data => data.AbilityGrenadeLauncherConfigs, Make<AbilityGrenadeLauncher>),
        Id.AbilityAura => new(Group.Weapon, data => data.AbilityAuraConfigs, Make<AbilityAura>, IsOffered: true),
        Id.AbilityAuraEvolve => new(Group.Weapon, data => data.AbilityAuraEvolveConfigs, Make<AbilityAura>, IsOffered: true),
        Id.AbilityBoomerang => new(Group.Weapon, data => data.AbilityBoomerangConfigs, Make<AbilityBoomerang>, IsOffered: true),
        Id.AbilityBoomerangEvolve => new(Group.Weapon, data => data.AbilityBoomerangEvolveConfigs, Make<AbilityBoomerang>, IsOffered: true),
        Id.AbilityLightning => new(Group.Weapon, data => data.AbilityLightningConfigs, Make<AbilityLightning>, IsOffered: true),
        Id.AbilityLightningEvolve => new(Group.Weapon, data => data.AbilityLightningEvolveConfigs, Make<AbilityLightning>, IsOffered: true),
        Id.AbilityAirStrike => new(Group.Weapon, data => data.AbilityAirStrikeConfigs, Make<AbilityAirStrike>, IsOffered: true),
        Id.AbilityAirStrikeEvolve => new(Group.Weapon, data => data.AbilityAirStrikeEvolveConfigs, Make<AbilityAirStrike>, IsOffered: true),
        Id.AbilityRocket => new(Group.Weapon, data => data.AbilityRocketConfigs, Make<AbilityRocket>, IsOffered: true),
        Id.AbilityRocketEvolve => new(Group.Weapon, data => data.AbilityRocketEvolveConfigs, Make<AbilityRocket>, IsOffered: true),
        Id.AbilityDiscoBall => new(Group.Weapon, data => data.AbilityDiscoBallConfigs, Make<AbilityDiscoBall>, IsOffered: true),
        Id.AbilityDiscoBallEvolve => new(Group.Weapon, data => data.AbilityDiscoBallEvolveConfigs, Make<AbilityDiscoBall>, IsOffered: true),
        Id.AbilityCircularSaw => new(Group.Weapon, data => data.AbilityCircularSawConfigs, Make<AbilityCircularSaw>, IsOffered: true),
        Id.AbilityCircularSawEvolve => new(Group.Weapon, data => data.AbilityCircularSawEvolveConfigs, Make<AbilityCircularSaw>, IsOffered: true),
        Id.AbilityBonusHeal => new(Group.Bonus, data => data.AbilityBonusHealConfigs, Make<AbilityBonusHeal>),
        Id.AbilityBonusBomb => new(Group.Bonus, data => data.AbilityBonusBombConfigs, Make<AbilityBonusBomb>),
        Id.AbilityBonusMagnet => new(Group.Bonus, data => data.AbilityBonusMagnetConfigs, Make<AbilityBonusMagnet>),
        Id.AbilityBonusCoins => new(Group.Bonus, data => data.AbilityBonusCoinsConfigs, Make<AbilityBonusCoins>),
        Id.AbilityPassiveRegeneration => new(Group.Defence, data => data.AbilityPassiveRegenerationConfigs, Make<AbilityPassiveRegeneration>, IsOffered: true),
        Id.AbilityPassiveArmor => new(Group.Defence, data => data.AbilityPassiveArmorConfigs, Make<AbilityPassiveArmor>, IsOffered: true),
        Id.AbilityPassiveMagnet => new(Group.Improvement, data => data.AbilityPassiveMagnetConfigs, Make<AbilityPassiveMagnet>, IsOffered: true),
        Id.AbilityPassiveHealth => new(Group.Improvement, data => data.AbilityPassiveHealthConfigs, Make<AbilityPassiveHealth>, IsOffered: true),
        Id.AbilityPassiveBulletRange => new(Group.Improvement, data => data.AbilityPassiveBulletRangeConfigs, Make<AbilityPassiveBulletRange>, IsOffered: true),
        Id.AbilityPassiveBulletSpeed => new(Group.Improvement, data => data.AbilityPassiveBulletSpeedConfigs, Make<AbilityPassiveBulletSpeed>),
        Id.AbilityPassiveActivityTime => new(Group.Improvement, data => data.AbilityPassiveActivityTimeConfigs, Make<AbilityPassiveActivityTime>, IsOffered: true),
        Id.AbilityPassiveRechargeTime => new(Group.Improvement, data => data.AbilityPassiveRechargeTimeConfigs, Make<AbilityPassiveRechargeTime>, IsOffered: true),
        Id.AbilityPassiveAttack => new(Group.Improvement, data => data.AbilityPassiveAttackConfigs, Make<AbilityPassiveAttack>, IsOffered: true),
        Id.AbilityPassiveExperience => new(Group.Improvement, data => data.AbilityPassiveExperienceConfigs, Make<AbilityPassiveExperience>, IsOffered: true),
        Id.AbilityPassiveCoins => new(Group.Passive, data => data.AbilityPassiveCoinsConfigs, Make<AbilityPassiveCoins>),
        Id.Undefined => throw new ArgumentException("no ability"),
    };

    /// <summary>
    /// Creates a new scene object below the parent, adds the component and returns the component,
    /// not the object. The object bears the name of the class, not of the id: AbilityRocket and
    /// AbilityRocketEvolve both give one called "AbilityRocket", so the name can't tell the forms
    /// apart. Each call makes another object, so a caller that wants one object for all levels has
    /// to keep the result. Setup isn't called here; until the caller does so, the ability knows
    /// neither its kart nor its level.
    /// </summary>
    private static BaseAbility Make<T>(SceneObject parent) where T : BaseAbility, new() => new SceneObject(typeof(T).Name, parent).Add<T>();
}
