using Engine;
using Game.Client.Round.Level;
using static Game.Client.EnemyType;

namespace Game.Client.Round.Enemy;

/// <summary>What sets a kind of enemy apart, besides the numbers of its presets.</summary>
/// <param name="Figures">How it can look. None for bosses, which no crowd has.</param>
public sealed record EnemyKind(IReadOnlyList<NamedTemplate> Figures)
{
    public static IReadOnlyDictionary<EnemyType, EnemyKind> All { get; } = Enum.GetValues<EnemyType>().ToDictionary(type => type, Describe);

    /// <summary>Stands on a lane of its own, after all who walk.</summary>
    public bool IsVehicle { get; init; }

    public bool IsBoss { get; init; }

    /// <summary>Who runs into it is thrown aside.</summary>
    public bool IsShoving { get; init; }

    /// <summary>Blows itself up beside the kart.</summary>
    public bool IsSuicidal { get; init; }

    /// <summary>What its death leaves on the road.</summary>
    public Action<SectorObstacles, EnemyBehaviour>? Remains { get; init; }

    /// <summary>The mission that counts its deaths.</summary>
    public QuestTaskType? KillTask { get; init; }

    public static EnemyKind Of(EnemyType type) => All[type];

    /// <summary>One of the skins, drawn at random; without any of them, one of its own kind.</summary>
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
            IsShoving = true, IsSuicidal = true, Remains = static (road, enemy) => road.SpawnExplosion(enemy), KillTask = QuestTaskType.TaskRoundKillEnemyBomber,
        },
        EnemyVehicleLarge => new(EnemyTemplates.Vehicles) { IsVehicle = true, Remains = static (road, enemy) => road.SpawnExplosion(enemy) },
        EnemyBoss => new([]) { IsBoss = true },
        EnemyMiniBoss => new([]) { IsBoss = true },
    };
}
