using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>Tells the quests, once a ride, what the player has done in it.</summary>
public sealed class RoundQuestsModule : IClientContextModule
{
    private static readonly Dictionary<AbilityId, QuestTaskType> KillTasks = new()
    {
        [AbilityId.AbilityAura] = QuestTaskType.TaskRoundKillEnemyWithAura,
        [AbilityId.AbilityAuraEvolve] = QuestTaskType.TaskRoundKillEnemyWithAura,
        [AbilityId.AbilityBoomerang] = QuestTaskType.TaskRoundKillEnemyWithBoomerang,
        [AbilityId.AbilityBoomerangEvolve] = QuestTaskType.TaskRoundKillEnemyWithBoomerang,
        [AbilityId.AbilityLightning] = QuestTaskType.TaskRoundKillEnemyWithLightning,
        [AbilityId.AbilityLightningEvolve] = QuestTaskType.TaskRoundKillEnemyWithLightning,
        [AbilityId.AbilityMachineGun] = QuestTaskType.TaskRoundKillEnemyWithMachineGun,
        [AbilityId.AbilityMachineGunEvolve] = QuestTaskType.TaskRoundKillEnemyWithMachineGun,
        [AbilityId.AbilityMachineGunSuper] = QuestTaskType.TaskRoundKillEnemyWithMachineGun,
        [AbilityId.AbilityMachineGunSuperEvolve] = QuestTaskType.TaskRoundKillEnemyWithMachineGun,
        [AbilityId.AbilityAirStrike] = QuestTaskType.TaskRoundKillEnemyWithAirStrike,
        [AbilityId.AbilityAirStrikeEvolve] = QuestTaskType.TaskRoundKillEnemyWithAirStrike,
        [AbilityId.AbilityShotGun] = QuestTaskType.TaskRoundKillEnemyWithShotGun,
        [AbilityId.AbilityShotGunEvolve] = QuestTaskType.TaskRoundKillEnemyWithShotGun,
        [AbilityId.AbilityRailGun] = QuestTaskType.TaskRoundKillEnemyWithRailGun,
        [AbilityId.AbilityRailGunEvolve] = QuestTaskType.TaskRoundKillEnemyWithRailGun,
        [AbilityId.AbilityRocket] = QuestTaskType.TaskRoundKillEnemyWithRocket,
        [AbilityId.AbilityRocketEvolve] = QuestTaskType.TaskRoundKillEnemyWithRocket,
        [AbilityId.AbilityDiscoBall] = QuestTaskType.TaskRoundKillEnemyWithDiscoBall,
        [AbilityId.AbilityDiscoBallEvolve] = QuestTaskType.TaskRoundKillEnemyWithDiscoBall,
        [AbilityId.AbilityCircularSaw] = QuestTaskType.TaskRoundKillEnemyWithSaw,
        [AbilityId.AbilityCircularSawEvolve] = QuestTaskType.TaskRoundKillEnemyWithSaw,
    };

    private static readonly Dictionary<AbilityId, QuestTaskType> MaxTasks = new()
    {
        [AbilityId.AbilityAura] = QuestTaskType.TaskRoundWinWithMaxAura,
        [AbilityId.AbilityBoomerang] = QuestTaskType.TaskRoundWinWithMaxBoomerang,
        [AbilityId.AbilityLightning] = QuestTaskType.TaskRoundWinWithMaxLightning,
        [AbilityId.AbilityAirStrike] = QuestTaskType.TaskRoundWinWithMaxAirStrike,
        [AbilityId.AbilityRocket] = QuestTaskType.TaskRoundWinWithMaxRocket,
        [AbilityId.AbilityCircularSaw] = QuestTaskType.TaskRoundWinWithMaxSaw,
        [AbilityId.AbilityDiscoBall] = QuestTaskType.TaskRoundWinWithMaxDiscoBall,
    };

    /// <summary>An evolved ability: the tasks of its base at the highest level, of winning with it, and of having made it.</summary>
    private static readonly Dictionary<AbilityId, (QuestTaskType Max, QuestTaskType Win, QuestTaskType Create)> EvolveTasks = new()
    {
        [AbilityId.AbilityAuraEvolve] =
            (QuestTaskType.TaskRoundWinWithMaxAura, QuestTaskType.TaskRoundWinWithEvoAura, QuestTaskType.TaskRoundCreateEvoAura),
        [AbilityId.AbilityBoomerangEvolve] =
            (QuestTaskType.TaskRoundWinWithMaxBoomerang, QuestTaskType.TaskRoundWinWithEvoBoomerang, QuestTaskType.TaskRoundCreateEvoBoomerang),
        [AbilityId.AbilityAirStrikeEvolve] =
            (QuestTaskType.TaskRoundWinWithMaxAirStrike, QuestTaskType.TaskRoundWinWithEvoAirStrike, QuestTaskType.TaskRoundCreateEvoAirStrike),
        [AbilityId.AbilityLightningEvolve] =
            (QuestTaskType.TaskRoundWinWithMaxLightning, QuestTaskType.TaskRoundWinWithEvoLightning, QuestTaskType.TaskRoundCreateEvoLightning),
        [AbilityId.AbilityRocketEvolve] =
            (QuestTaskType.TaskRoundWinWithMaxRocket, QuestTaskType.TaskRoundWinWithEvoRocket, QuestTaskType.TaskRoundCreateEvoRocket),
        [AbilityId.AbilityDiscoBallEvolve] =
            (QuestTaskType.TaskRoundWinWithMaxDiscoBall, QuestTaskType.TaskRoundWinWithEvoDiscoBall, QuestTaskType.TaskRoundCreateEvoDiscoBall),
        [AbilityId.AbilityCircularSawEvolve] =
            (QuestTaskType.TaskRoundWinWithMaxSaw, QuestTaskType.TaskRoundWinWithEvoSaw, QuestTaskType.TaskRoundCreateEvoSaw),
    };

    private static readonly Dictionary<EnemyType, QuestTaskType> EnemyTasks = new()
    {
        [EnemyType.EnemyPusher] = QuestTaskType.TaskRoundKillEnemyPusher,
        [EnemyType.EnemyWet] = QuestTaskType.TaskRoundKillEnemyWet,
        [EnemyType.EnemyBomber] = QuestTaskType.TaskRoundKillEnemyBomber,
    };

    private static readonly Dictionary<CollectableType, QuestTaskType> CollectTasks = new()
    {
        [CollectableType.Health] = QuestTaskType.TaskRoundCollectHeal,
        [CollectableType.Bomb] = QuestTaskType.TaskRoundCollectBomb,
        [CollectableType.Magnet] = QuestTaskType.TaskRoundCollectMagnet,
        [CollectableType.Coins01] = QuestTaskType.TaskRoundCollectCoins,
        [CollectableType.Coins02] = QuestTaskType.TaskRoundCollectCoins,
        [CollectableType.Coins03] = QuestTaskType.TaskRoundCollectCoins,
    };

    private QuestModule _questModule = null!;
    private AbilityModule _abilityModule = null!;
    private StatisticModule _statisticModule = null!;
    private EquipmentModule _equipmentModule = null!;
    private bool _isCommitted;

    public void Setup(IClientContext context)
    {
        _questModule = context.GetGlobal<QuestModule>();
        _equipmentModule = context.GetGlobal<EquipmentModule>();
        _abilityModule = context.Get<AbilityModule>()!;
        _statisticModule = context.Get<StatisticModule>()!;
    }

    public Task Load()
    {
        _questModule.AddProgress(QuestTaskType.TaskRoundStartRound, 1);
        return Task.CompletedTask;
    }

    /// <summary>A ride that was left counts as lost.</summary>
    public Task Unload()
    {
        Commit(false);
        return Task.CompletedTask;
    }

    /// <summary>Only the first call counts.</summary>
    public void Commit(bool isVictory)
    {
        if (_isCommitted)
            return;
        _isCommitted = true;
        _questModule.AddProgress(QuestTaskType.TaskRoundKillEnemy, _statisticModule.TotalKills);
        _questModule.AddProgress(QuestTaskType.TaskRoundHealAmount, _statisticModule.TotalHeal);
        CommitCounters(_statisticModule.AbilityKills, KillTasks);
        CommitCounters(_statisticModule.TypeKills, EnemyTasks);
        foreach (AbilityId ability in _abilityModule.ActiveAbilities)
            CommitAbility(ability, isVictory && _abilityModule.IsMaxLevel(ability));
        CommitVehicle();
        CommitCounters(_statisticModule.Collects, CollectTasks);
    }

    private void CommitCounters<T>(IReadOnlyDictionary<T, int> counters, Dictionary<T, QuestTaskType> tasks) where T : notnull
    {
        foreach ((T key, int count) in counters)
        {
            if (tasks.TryGetValue(key, out QuestTaskType task))
                _questModule.AddProgress(task, count);
        }
    }

    private void CommitAbility(AbilityId ability, bool isWonAtMaxLevel)
    {
        if (EvolveTasks.TryGetValue(ability, out var evolve))
        {
            if (isWonAtMaxLevel)
            {
                _questModule.AddProgress(evolve.Max, 1);
                _questModule.AddProgress(evolve.Win, 1);
            }
            _questModule.AddProgress(evolve.Create, 1);
        }
        else if (isWonAtMaxLevel && MaxTasks.TryGetValue(ability, out QuestTaskType task))
        {
            _questModule.AddProgress(task, 1);
        }
    }

    /// <summary>Whatever the outcome.</summary>
    private void CommitVehicle()
    {
        if (_equipmentModule.CurrentVehicleId == VehicleId.Vehicle01)
            _questModule.AddProgress(QuestTaskType.TaskRoundWinWithVehicle01, 1);
        else if (_equipmentModule.CurrentVehicleId == VehicleId.Vehicle02)
            _questModule.AddProgress(QuestTaskType.TaskRoundWinWithVehicle02, 1);
    }
}
