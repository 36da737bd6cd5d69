namespace Game.Client.Ability;

/// <summary>Groups of abilities, and their limits.</summary>
public static class AbilitiesConstConfigs
{
    public const int MaxPassiveAbilities = 6;
    public const int MaxActiveAbilities = 6;

    /// <summary>The highest level, counted from 0.</summary>
    public const int MaxLevel = 2;

    /// <summary>The weapon of a kart whose equipment has none.</summary>
    public static IReadOnlyList<AbilityId> SpareAbilities { get; } = [AbilityId.AbilityMachineGun];

    /// <summary>The abilities that pickups trigger.</summary>
    public static IReadOnlyList<AbilityId> ConstantBonusAbilities { get; } = Select(static kind => kind.Group == AbilityGroup.Bonus);

    /// <summary>The abilities that can be offered when the kart reaches a new level.</summary>
    public static IReadOnlyList<AbilityId> AvailableInBattle { get; } = Select(static kind => kind.IsOffered);

    public static bool IsPassiveAbility(AbilityId id) =>
        AbilityKind.Find(id)?.Group is AbilityGroup.Passive or AbilityGroup.Defence or AbilityGroup.Improvement;

    public static bool IsBonusAbility(AbilityId id) => AbilityKind.Find(id)?.Group == AbilityGroup.Bonus;

    public static bool IsActiveAbility(AbilityId id) => !IsBonusAbility(id) && !IsPassiveAbility(id);

    public static bool IsTypeAttack(AbilityId id) => WeaponFamilies.Find(id) != null;

    public static bool IsTypeDefence(AbilityId id) => AbilityKind.Find(id)?.Group == AbilityGroup.Defence;

    public static bool IsTypeImprovement(AbilityId id) => AbilityKind.Find(id)?.Group == AbilityGroup.Improvement;

    private static List<AbilityId> Select(Func<AbilityKind, bool> fits) =>
        [.. AbilityKind.All.Where(kind => fits(kind.Value)).Select(kind => kind.Key)];
}
