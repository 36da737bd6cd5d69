using static Game.Client.AbilityId;

namespace Game.Client.Ability;

/// <summary>How abilities are grouped.</summary>
public static class AbilitiesConstConfigs
{
    public const int MaxPassiveAbilities = 6;
    public const int MaxActiveAbilities = 6;

    /// <summary>The highest level, counted from 0.</summary>
    public const int MaxLevel = 2;

    /// <summary>What a kart without any armed equipment drives with.</summary>
    public static IReadOnlyList<AbilityId> SpareAbilities { get; } = [AbilityMachineGun];

    /// <summary>What pickups set off.</summary>
    public static IReadOnlyList<AbilityId> ConstantBonusAbilities { get; } =
        [AbilityBonusHeal, AbilityBonusBomb, AbilityBonusMagnet, AbilityBonusCoins];

    /// <summary>What a level-up may offer.</summary>
    public static IReadOnlyList<AbilityId> AvailableInBattle { get; } =
    [
        AbilityAura, AbilityBoomerang, AbilityLightning, AbilityAirStrike, AbilityRocket, AbilityCircularSaw, AbilityDiscoBall,
        AbilityPassiveMagnet, AbilityPassiveHealth, AbilityPassiveRegeneration, AbilityPassiveArmor, AbilityPassiveBulletRange,
        AbilityPassiveActivityTime, AbilityPassiveRechargeTime, AbilityPassiveAttack, AbilityPassiveExperience,
        AbilityAuraEvolve, AbilityBoomerangEvolve, AbilityAirStrikeEvolve, AbilityLightningEvolve, AbilityMachineGunEvolve,
        AbilityMachineGunSuperEvolve, AbilityRailGunEvolve, AbilityShotGunEvolve, AbilityRocketEvolve, AbilityDiscoBallEvolve,
        AbilityCircularSawEvolve,
    ];

    public static bool IsPassiveAbility(AbilityId id) => id is >= AbilityPassiveCoins and <= AbilityPassiveExperience;

    public static bool IsBonusAbility(AbilityId id) => id
        is AbilityBonusHeal or AbilityBonusBomb or AbilityBonusMagnet or AbilityBonusCoins;

    public static bool IsActiveAbility(AbilityId id) => !IsBonusAbility(id) && !IsPassiveAbility(id);

    public static bool IsTypeAttack(AbilityId id) => WeaponFamilies.Find(id) != null;

    public static bool IsTypeDefence(AbilityId id) => id is AbilityPassiveRegeneration or AbilityPassiveArmor;

    public static bool IsTypeImprovement(AbilityId id) => id
        is AbilityPassiveMagnet or AbilityPassiveHealth
        or >= AbilityPassiveBulletSpeed and <= AbilityPassiveExperience;
}
