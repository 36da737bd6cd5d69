namespace Game.Client.Ability;

/// <summary>A weapon with its evolved forms, and what they have in common.</summary>
/// <param name="Members">The weapon itself, its evolved form, and its super forms where there are any.</param>
public sealed record WeaponFamily(params AbilityId[] Members)
{
    /// <summary>The sound of its attack.</summary>
    public AudioType Sound { get; init; }

    /// <summary>The gear's bonus for this weapon alone; null if no gear has one.</summary>
    public EquipmentBonusType? AttackBonus { get; init; }

    public EquipmentBonusType? CriticalBonus { get; init; }

    /// <summary>The kind of mission that counts what it kills.</summary>
    public QuestTaskType? KillTask { get; init; }

    /// <summary>The quests about learning this weapon; null if it can't be learned during a ride.</summary>
    public (QuestTaskType WinWithMax, QuestTaskType WinWithEvolved, QuestTaskType Evolve)? LearningTasks { get; init; }

    public AbilityId Base => Members[0];

    public AbilityId Evolved => Members[1];
}
