using Engine;
using Game.Client.Round.Level;
using static Game.Client.EnemyType;

namespace Game.Client.Round.Enemy;

/// <summary>What distinguishes a kind of enemy, besides the numbers of its presets.</summary>
/// <param name="Figures">The models it can have. Empty for bosses, which never come in crowds.</param>
public sealed record EnemyKind(IReadOnlyList<NamedTemplate> Figures)
{
    public static IReadOnlyDictionary<EnemyType, EnemyKind> All { get; } = Enum.GetValues<EnemyType>().ToDictionary(type => type, Describe);

    /// <summary>A vehicle: it has a lane to itself, and is placed after all enemies on foot.</summary>
    public bool IsVehicle { get; init; }

    public bool IsBoss { get; init; }

    /// <summary>Whether it pushes the kart aside when the kart runs into it.</summary>
    public bool IsShoving { get; init; }

    /// <summary>Whether it blows itself up beside the kart.</summary>
    public bool IsSuicidal { get; init; }

    /// <summary>Leaves something on the road when it dies, such as a puddle.</summary>
    public Action<SectorObstacles, EnemyBehaviour>? Remains { get; init; }

    /// <summary>The kind of mission that counts its deaths.</summary>
    public QuestTaskType? KillTask { get; init; }

    public static EnemyKind Of(EnemyType type) => All[type];

    /// <summary>A random model from the given skins; if none of them exists, one of the kind's own.</summary>
    public NamedTemplate? ChooseFigure(List<string> skins)
    {
        string? skin = skins.Count > 0 ? Chance.Pick(skins) : null;
        foreach (NamedTemplate figure in Figures.Concat(EnemyTemplates.Walkers))
        {
            if (figure.Name == skin)
                return figure;
        }
        return Figures.Count > 0 ? Chance.Pick(Figures) : null;
    }

    /// <summary>One row for each kind; the compiler names those that lack one.</summary>
    private static EnemyKind Describe(EnemyType type) => type switch
    {
        EnemyCommon => new(EnemyTemplates.Walkers),
        EnemyPusher => new(EnemyTemplates.Pushers) { IsShoving = true, KillTask = QuestTaskType.TaskRoundKillEnemyPusher },
        EnemyWet => new(EnemyTemplates.Wet)
        {
            Remains = static (road, enemy) => road.SpawnWetPuddle(enemy), KillTask = QuestTaskType.TaskRoundKillEnemyWet,
        },
        EnemyBomber => new(EnemyTemplates.Bombers)
        {
            IsShoving = true, IsSuicidal = true,
            Remains = static (road, enemy) => road.SpawnExplosion(enemy), KillTask = QuestTaskType.TaskRoundKillEnemyBomber,
        },
        EnemyVehicleLarge => new(EnemyTemplates.Vehicles)
        {
            IsVehicle = true, Remains = static (road, enemy) => road.SpawnExplosion(enemy),
        },
        EnemyBoss => new([]) { IsBoss = true },
        EnemyMiniBoss => new([]) { IsBoss = true },
    };
}
