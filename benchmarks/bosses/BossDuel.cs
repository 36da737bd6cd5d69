using Driver;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Benchmarks.Bosses;

/// <summary>A fight against one boss of a level, with the equipment and about as many abilities as an ordinary player has there.</summary>
public sealed record BossDuel
{
    public string Level { get; init; } = "";
    public string Skill { get; init; } = "";

    /// <summary>The index of the sector in which the boss waits.</summary>
    public int Sector { get; init; }
    public string Boss { get; init; } = "";
    public int Seed { get; init; }

    /// <summary>"won", "lost", "away" when a small boss was not beaten in time, or "never" when the fight didn't end.</summary>
    public string End { get; init; } = "";
    public double Seconds { get; init; }

    /// <summary>The part of its health that the boss still had, 0 to 1.</summary>
    public double Left { get; init; }

    /// <summary>The damage taken by its cause, as a multiple of the kart's full health.</summary>
    public Dictionary<string, double> Taken { get; init; } = [];
    public List<string> Faults { get; init; } = [];

    /// <summary>Fights each boss of a level this many times and writes a line for each fight.</summary>
    public static void Play(string level, string skill, string day, int count)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-bosses").FullName;
        using (var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true))
        {
            player.Must("until context lobby");
            player.Must($"gear {day}");
            var road = new BossRoad(level);
            foreach (int sector in road.Bosses)
            {
                road.Cut(sector);
                for (int seed = 1; seed <= count; seed++)
                    Console.WriteLine(JsonConvert.SerializeObject(Fight(player, level, skill, sector, seed)));
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>How many abilities a player has chosen after this many sectors, as measured by the command "campaign".</summary>
    private static int ChoicesAt(int sector) => (int)(sector * (0.9f - 0.011f * sector));

    private static BossDuel Fight(Player player, string level, string skill, int sector, int seed)
    {
        const float step = 0.2f, longest = 180, start = 60;
        player.Must($"seed {seed}");
        player.Must($"ride {level}");
        player.Must($"play {skill}");
        Pass(start, () => Ride.Phase == "running");
        var round = (RoundContext)Application.Instance!.LocalContext;
        for (int choice = 0; choice < ChoicesAt(sector); choice++)
        {
            round.Get<ExperienceModule>()!.AddExperienceForNewLevel();
            Pass(start, () => Ride.Phase == "running");
        }
        BossModule bosses = round.Get<BossModule>()!;
        KartHero kart = round.Get<HeroModule>()!.Kart.Hero;
        Pass(start, () => (bosses.Boss ?? bosses.MiniBoss) is { Trigger.IsTriggered: true });
        BossBehaviour? boss = bosses.Boss ?? bosses.MiniBoss;
        Dictionary<string, double> before = Taken();
        double seconds = Pass(longest, () => boss == null || !kart.IsAlive || IsAway() || !boss.IsAlive);
        // Read this before the boss is removed.
        double left = boss == null ? 1 : boss.Gameplay.Health / (double)boss.Gameplay.MaxHealth;
        Dictionary<string, double> taken = Taken().ToDictionary(part => part.Key, part => part.Value - before.GetValueOrDefault(part.Key));
        string end = boss == null ? "never"
            : !kart.IsAlive ? "lost"
            : left <= 0 ? "won"
            : IsAway() ? "away"
            : "never";
        JToken faults = player.Must("state");
        player.Must("play off");
        player.Must("lobby");
        return new BossDuel
        {
            Level = level, Skill = skill, Sector = sector, Seed = seed,
            Boss = boss?.SummaryConfig.Config.BossId ?? "none", End = end, Seconds = seconds, Left = left, Taken = taken,
            Faults = [.. faults["exceptions"]!.Concat(faults["errors"]!).Select(fault => (string)fault!).Distinct()],
        };

        double Pass(float most, Func<bool> isOver)
        {
            double begin = Clock.Seconds;
            do
                player.Must($"seconds {step}");
            while (Clock.Seconds < begin + most && !isOver());
            return Clock.Seconds - begin;
        }

        bool IsAway() => !boss.Exists() || boss.IsStopped || Ride.Phase is "won" or "results";

        Dictionary<string, double> Taken() => round.Get<StatisticModule>()!.DamageTaken
            .ToDictionary(part => $"{part.Key}".ToLowerInvariant(), part => part.Value / (double)kart.HealthMax);
    }
}
