/*
 * Turns the figures of a ride into quest progress. Load reports that a ride has begun; the rest
 * waits for Commit, which reads the counters of StatisticModule, the active abilities and the
 * current vehicle, and adds each to its quest task. A victory has to be committed before Unload
 * runs, because Unload commits a loss and _isCommitted lets only the first call through.
 */
using Core.Client.Context;
using Game.Client.Ability;
using Game.Client.Round.Enemy;

namespace Game.Client.Round;

/// <summary>Reports to the quests, once for each ride, what the player has done in it.</summary>
public sealed class RoundQuestsModule : IClientContextModule
{
    /// <summary>
    /// Three coin types share one task, and the task counts pickups, not their worth: two Coins01
    /// and one Coins03 add 3. Commit skips a type that has no entry here.
    /// </summary>
    private static readonly Dictionary<CollectableType, QuestTaskType> CollectTasks = new()
    {
        [CollectableType.Health] = QuestTaskType.TaskRoundCollectHeal,
        [CollectableType.Bomb] = QuestTaskType.TaskRoundCollectBomb,
        [CollectableType.Magnet] = QuestTaskType.TaskRoundCollectMagnet,
        [CollectableType.Coins01] = QuestTaskType.TaskRoundCollectCoins,
        [CollectableType.Coins02] = QuestTaskType.TaskRoundCollectCoins,
        [CollectableType.Coins03] = QuestTaskType.TaskRoundCollectCoins,
    };

    [FromContext] private readonly QuestModule _questModule = null!;
    [FromContext] private readonly AbilityModule _abilityModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private bool _isCommitted;

    public Task Load()
    {
        _questModule.AddProgress(QuestTaskType.TaskRoundStartRound, 1);
        return Task.CompletedTask;
    }

    /// <summary>A ride that the player has left counts as lost.</summary>
    public Task Unload()
    {
        Commit(false);
        return Task.CompletedTask;
    }

    /// <summary>Reports the ride's figures. Only the first call has an effect.</summary>
    public void Commit(bool isVictory)
    {
        if (_isCommitted)
            return;
        // Set before the reports, so that a later call can't count anything twice, even if one of
        // the reports throws.
        _isCommitted = true;
        _questModule.AddProgress(QuestTaskType.TaskRoundKillEnemy, _statisticModule.TotalKills);
        _questModule.AddProgress(QuestTaskType.TaskRoundHealAmount, _statisticModule.TotalHeal);
        foreach ((AbilityId ability, int kills) in _statisticModule.AbilityKills)
        {
            if (WeaponFamilies.Find(ability)?.KillTask is { } task)
                _questModule.AddProgress(task, kills);
        }
        // These kills include enemies that the kart has run over, which TotalKills and the loop
        // above leave out.
        foreach ((EnemyType type, int kills) in _statisticModule.TypeKills)
        {
            if (EnemyKind.Of(type).KillTask is { } task)
                _questModule.AddProgress(task, kills);
        }
        // The maximum level matters only for a victory; after a loss the flag is false for each
        // ability.
        foreach (AbilityId ability in _abilityModule.ActiveAbilities)
            CommitAbility(ability, isVictory && _abilityModule.IsMaxLevel(ability));
        CommitVehicle();
        foreach ((CollectableType type, int count) in _statisticModule.Collects)
        {
            if (CollectTasks.TryGetValue(type, out QuestTaskType task))
                _questModule.AddProgress(task, count);
        }
    }

    /// <summary>
    /// In a won ride, an evolved ability at maximum level advances all three tasks; in a lost ride
    /// it advances only Evolve.
    /// </summary>
    private void CommitAbility(AbilityId ability, bool isWonAtMaxLevel)
    {
        // Leaves both for an ability without a family and for a family without learning tasks.
        if (WeaponFamilies.Find(ability) is not { LearningTasks: { } tasks } weapon)
            return;
        bool isEvolved = ability == weapon.Evolved;
        if (isWonAtMaxLevel)
            _questModule.AddProgress(tasks.WinWithMax, 1);
        if (isWonAtMaxLevel && isEvolved)
            _questModule.AddProgress(tasks.WinWithEvolved, 1);
        if (isEvolved)
            _questModule.AddProgress(tasks.Evolve, 1);
    }

    /// <summary>Reports which vehicle was used, in a ride won or lost.</summary>
    private void CommitVehicle()
    {
        if (_equipmentModule.CurrentVehicleId == VehicleId.Vehicle01)
            _questModule.AddProgress(QuestTaskType.TaskRoundWinWithVehicle01, 1);
        else if (_equipmentModule.CurrentVehicleId == VehicleId.Vehicle02)
            _questModule.AddProgress(QuestTaskType.TaskRoundWinWithVehicle02, 1);
    }
}
