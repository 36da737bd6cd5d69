namespace Game.Client.Ability;

/// <summary>A weapon and what it can become: everything that holds for all of its forms.</summary>
/// <param name="Members">The weapon itself, its evolved form, and its super forms where there are any.</param>
public sealed record WeaponFamily(params AbilityId[] Members)
{
    /// <summary>What is heard when it goes off.</summary>
    public AudioType Sound { get; init; }

    public EquipmentBonusType AttackBonus { get; init; }

    public EquipmentBonusType CriticalBonus { get; init; }

    public QuestTaskType KillTask { get; init; }

    /// <summary>Only what can be learned on the road has tasks for learning it.</summary>
    public (QuestTaskType WinWithMax, QuestTaskType WinWithEvolved, QuestTaskType Evolve)? LearningTasks { get; init; }

    public AbilityId Base => Members[0];

    public AbilityId Evolved => Members[1];
}
