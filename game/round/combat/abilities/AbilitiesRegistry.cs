/*
 * Turns an ability id into a component on a scene object, or into its icon. Create checks the id
 * and hands Template a call to Make, whose switch picks the class; the generic Make then builds
 * the object under the given root. An evolved id in the switch shares the class of its base
 * ability, so the class alone doesn't tell which of the two it is. Neither id nor level is passed
 * on here: the ability gets both through its Setup.
 */
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.Ability;
using Game.Client.Round.Weapon;
using Game.Client.UI.Kit;
using Id = Game.Client.AbilityId;

namespace Game.Client.Round;

/// <summary>Creates the objects that carry out abilities, and knows the abilities' icons.</summary>
public static class AbilitiesRegistry
{
    /// <summary>
    /// The result isn't ready for use yet: a bonus ability, for example, has no Kart until its
    /// Setup has run.
    /// </summary>
    public static BaseAbility? Create(AbilityId abilityId, Transform root)
    {
        // This check comes before the switch in Make, which throws for Undefined and for a value
        // without an arm. An id that AbilityKind doesn't know therefore ends in a logged error and
        // null, which the caller must handle.
        if (AbilityKind.Find(abilityId) != null)
            return Template.Make(() => Make(abilityId, root.Object));
        Log.Error($"no ability object for ability id = {abilityId}");
        return null;
    }

    public static Sprite? GetIcon(AbilityId abilityId)
    {
        // The member description of the id is the key to the picture. AbilityModule builds its
        // translation keys from the same text, so a change to it affects both.
        Sprite? icon = Art.Ability(abilityId.GetMemberDescription());
        if (icon == null)
            Log.Error($"no icon for ability id = {abilityId}");
        // Still null if no icon was found, as the error is only logged.
        return icon;
    }

    /// <summary>One class for each ability; the compiler names those that lack one.</summary>
    private static BaseAbility Make(Id id, SceneObject parent) => id switch
    {
        Id.AbilityMachineGun or Id.AbilityMachineGunEvolve => Make<AbilityMachineGun>(parent),
        Id.AbilityMachineGunSuper or Id.AbilityMachineGunSuperEvolve => Make<AbilityMachineGunSuper>(parent),
        Id.AbilityShotGun or Id.AbilityShotGunEvolve => Make<AbilityShotGun>(parent),
        Id.AbilityRailGun or Id.AbilityRailGunEvolve => Make<AbilityRailGun>(parent),
        Id.AbilityGrenadeLauncher => Make<AbilityGrenadeLauncher>(parent),
        Id.AbilityAura or Id.AbilityAuraEvolve => Make<AbilityAura>(parent),
        Id.AbilityBoomerang or Id.AbilityBoomerangEvolve => Make<AbilityBoomerang>(parent),
        Id.AbilityLightning or Id.AbilityLightningEvolve => Make<AbilityLightning>(parent),
        Id.AbilityAirStrike or Id.AbilityAirStrikeEvolve => Make<AbilityAirStrike>(parent),
        Id.AbilityRocket or Id.AbilityRocketEvolve => Make<AbilityRocket>(parent),
        Id.AbilityDiscoBall or Id.AbilityDiscoBallEvolve => Make<AbilityDiscoBall>(parent),
        Id.AbilityCircularSaw or Id.AbilityCircularSawEvolve => Make<AbilityCircularSaw>(parent),
        Id.AbilityBonusHeal => Make<AbilityBonusHeal>(parent),
        Id.AbilityBonusBomb => Make<AbilityBonusBomb>(parent),
        Id.AbilityBonusMagnet => Make<AbilityBonusMagnet>(parent),
        Id.AbilityBonusCoins => Make<AbilityBonusCoins>(parent),
        Id.AbilityPassiveRegeneration => Make<AbilityPassiveRegeneration>(parent),
        Id.AbilityPassiveArmor => Make<AbilityPassiveArmor>(parent),
        Id.AbilityPassiveMagnet => Make<AbilityPassiveMagnet>(parent),
        Id.AbilityPassiveHealth => Make<AbilityPassiveHealth>(parent),
        Id.AbilityPassiveBulletRange => Make<AbilityPassiveBulletRange>(parent),
        Id.AbilityPassiveBulletSpeed => Make<AbilityPassiveBulletSpeed>(parent),
        Id.AbilityPassiveActivityTime => Make<AbilityPassiveActivityTime>(parent),
        Id.AbilityPassiveRechargeTime => Make<AbilityPassiveRechargeTime>(parent),
        Id.AbilityPassiveAttack => Make<AbilityPassiveAttack>(parent),
        Id.AbilityPassiveExperience => Make<AbilityPassiveExperience>(parent),
        Id.AbilityPassiveCoins => Make<AbilityPassiveCoins>(parent),
        Id.Undefined => throw new ArgumentException("no ability"),
    };

    /// <summary>
    /// The object is named after the class, not the id: AbilityRocket and AbilityRocketEvolve both
    /// give an object called "AbilityRocket".
    /// </summary>
    private static BaseAbility Make<T>(SceneObject parent) where T : BaseAbility, new() => new SceneObject(typeof(T).Name, parent).Add<T>();
}
