/*
 * Holds the fixed table of weapon families and answers two questions about an ability id: which
 * family it belongs to, and whether it is a later form within that family. Find searches the
 * table, and IsEvolved builds on its result. Both depend on the order of ids inside an entry,
 * because WeaponFamily reads its base from the first position and its evolved form from the
 * second.
 */
using static Game.Client.AbilityId;
using static Game.Client.EquipmentBonusType;
using static Game.Client.QuestTaskType;

namespace Game.Client.Ability;

/// <summary>All weapons, each with its evolved forms.</summary>
public static class WeaponFamilies
{
    /// <summary>
    /// Built once, when the class is initialised, and the same array is handed to every caller, so
    /// a change to an element would be seen everywhere. In each entry the base weapon must come
    /// first and its evolved form second. IsEvolved compares only with the first id, so it is also
    /// true for super forms: AbilityMachineGunSuper finds this first family, differs from
    /// AbilityMachineGun, and gives true.
    /// </summary>
    public static WeaponFamily[] All { get; } =
    [
        new(AbilityMachineGun, AbilityMachineGunEvolve, AbilityMachineGunSuper, AbilityMachineGunSuperEvolve)
        {
            // Entries that set no LearningTasks, such as this one, leave it null, so readers must
            // check for null before using the three tasks.
            Sound = AudioType.AbilityMachineGun,
            AttackBonus = BonusMachineGunAttack,
            CriticalBonus = BonusMachineGunCritical,
            KillTask = TaskRoundKillEnemyWithMachineGun,
        },
        new(AbilityShotGun, AbilityShotGunEvolve)
        {
            Sound = AudioType.AbilityShotGun,
            AttackBonus = BonusShotgunAttack,
            CriticalBonus = BonusShotgunCritical,
            KillTask = TaskRoundKillEnemyWithShotGun,
        },
        new(AbilityRailGun, AbilityRailGunEvolve)
        {
            Sound = AudioType.AbilityRailGun,
            AttackBonus = BonusRailGunAttack,
            CriticalBonus = BonusRailGunCritical,
            KillTask = TaskRoundKillEnemyWithRailGun,
        },
        new(AbilityAura, AbilityAuraEvolve)
        {
            Sound = AudioType.AbilityAura,
            AttackBonus = BonusAuraAttack,
            CriticalBonus = BonusAuraCritical,
            KillTask = TaskRoundKillEnemyWithAura,
            LearningTasks = (TaskRoundWinWithMaxAura, TaskRoundWinWithEvoAura, TaskRoundCreateEvoAura),
        },
        new(AbilityBoomerang, AbilityBoomerangEvolve)
        {
            Sound = AudioType.AbilityBoomerang,
            AttackBonus = BonusBoomerangAttack,
            CriticalBonus = BonusBoomerangCritical,
            KillTask = TaskRoundKillEnemyWithBoomerang,
            LearningTasks = (TaskRoundWinWithMaxBoomerang, TaskRoundWinWithEvoBoomerang, TaskRoundCreateEvoBoomerang),
        },
        new(AbilityAirStrike, AbilityAirStrikeEvolve)
        {
            Sound = AudioType.AbilityAirStrikeFlight,
            AttackBonus = BonusAirStrikeAttack,
            CriticalBonus = BonusAirStrikeCritical,
            KillTask = TaskRoundKillEnemyWithAirStrike,
            LearningTasks = (TaskRoundWinWithMaxAirStrike, TaskRoundWinWithEvoAirStrike, TaskRoundCreateEvoAirStrike),
        },
        new(AbilityLightning, AbilityLightningEvolve)
        {
            Sound = AudioType.AbilityLightning,
            AttackBonus = BonusLightingAttack,
            CriticalBonus = BonusLightingCritical,
            KillTask = TaskRoundKillEnemyWithLightning,
            LearningTasks = (TaskRoundWinWithMaxLightning, TaskRoundWinWithEvoLightning, TaskRoundCreateEvoLightning),
        },
        new(AbilityRocket, AbilityRocketEvolve)
        {
            Sound = AudioType.AbilityRocketLaunch,
            AttackBonus = BonusRocketAttack,
            CriticalBonus = BonusRocketCritical,
            KillTask = TaskRoundKillEnemyWithRocket,
            LearningTasks = (TaskRoundWinWithMaxRocket, TaskRoundWinWithEvoRocket, TaskRoundCreateEvoRocket),
        },
        new(AbilityDiscoBall, AbilityDiscoBallEvolve)
        {
            Sound = AudioType.AbilityDiscoBallLaunch,
            AttackBonus = BonusDiscoBallAttack,
            CriticalBonus = BonusDiscoBallCritical,
            KillTask = TaskRoundKillEnemyWithDiscoBall,
            LearningTasks = (TaskRoundWinWithMaxDiscoBall, TaskRoundWinWithEvoDiscoBall, TaskRoundCreateEvoDiscoBall),
        },
        new(AbilityCircularSaw, AbilityCircularSawEvolve)
        {
            Sound = AudioType.AbilitySawLaunch,
            AttackBonus = BonusSawAttack,
            CriticalBonus = BonusSawCritical,
            KillTask = TaskRoundKillEnemyWithSaw,
            LearningTasks = (TaskRoundWinWithMaxSaw, TaskRoundWinWithEvoSaw, TaskRoundCreateEvoSaw),
        },
    ];

    /// <summary>Whether this is the evolved form of another weapon.</summary>
    public static bool IsEvolved(AbilityId ability) => Find(ability) is { } family && family.Base != ability;

    /// <summary>The family of a weapon; null for other abilities.</summary>
    public static WeaponFamily? Find(AbilityId ability)
    {
        // The scan follows table order and stops at the first match, so an id should be listed in
        // one family only; a second listing would never be reached.
        foreach (WeaponFamily family in All)
        {
            // IndexOf gives 0 for the base weapon and -1 for an id that isn't there, so the test
            // has to include 0, or base weapons would have no family.
            if (Array.IndexOf(family.Members, ability) >= 0)
                return family;
        }
        // IsEvolved turns this null into false, so an ability that isn't a weapon counts as not
        // evolved.
        return null;
    }
}
