/*
 * Compares the cost of a frame with a given crowd and with twice that crowd. Print plays
 * unmeasured rides first, then alternates between both sizes and prints one table row for each,
 * and the ratio of their costs. Each ride goes through Drive, which has Fill rescale the level's
 * enemy counts, starts the ride with driver commands and advances it frame by frame. Each running
 * frame becomes a FrameSample, sorted by what happened in it, because frames with hits or a new
 * sector allocate differently from steady ones.
 */
using Driver;
using Engine;
using Game.Client;
using Game.Client.Level;
using Game.Client.Round;
using Game.Client.Round.Enemy;

namespace Benchmarks.Rides;

/// <summary>Drives the same road with a crowd of enemies and with twice as many, and prints both costs side by side.</summary>
public sealed class CrowdReport : IDisposable
{
    /// <summary>On how many sectors there are enemies at the same time, on average.</summary>
    private const float CrowdedSectors = 1.7f;

    /// <summary>Seconds before measuring begins, so that all code has been compiled.</summary>
    private const int WarmSeconds = 40, Seconds = 60, Rides = 3;

    /// <summary>
    /// The average columns need at least one frame, and each "bytes in one" column at least one of
    /// its kind, since Usual takes an element from the sorted list.
    /// </summary>
    private static readonly Table<List<FrameSample>> Table = new(
        ("alive", 8, frames => $"{frames.Average(frame => frame.Alive):0}"),
        ("frames", 8, frames => $"{frames.Count}"),
        ("ms to simulate", 16, frames => $"{frames.Average(frame => frame.Cost.Milliseconds):0.00}"),
        ("ms to submit", 14, frames => $"{frames.Average(frame => frame.Submission):0.00}"),
        ("steady frames", 15, frames => $"{Bytes(frames, FrameKind.Steady).Count}"),
        ("bytes in one", 14, frames => $"{Usual(Bytes(frames, FrameKind.Steady))}"),
        ("with hits", 11, frames => $"{Bytes(frames, FrameKind.Hits).Count}"),
        ("bytes in one", 14, frames => $"{Usual(Bytes(frames, FrameKind.Hits))}"),
        ("road changes", 14, frames => $"{Bytes(frames, FrameKind.RoadChange).Count}"),
        ("bytes in one", 14, frames => $"{Usual(Bytes(frames, FrameKind.RoadChange))}"));

    /// <summary>
    /// Field initializers run before the constructor's body, so the folder exists when the player
    /// receives it.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("scrapway-benchmark").FullName;
    private readonly Player _player;
    private readonly string _level;

    private CrowdReport(string level)
    {
        _level = level;
        _player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = _folder }, isPlayed: true);
    }

    public static void Print(string level, int crowd)
    {
        using var report = new CrowdReport(level);
        report._player.Must("gear 14");
        // The samples of these two rides are dropped.
        report.Drive(crowd, WarmSeconds);
        report.Drive(2 * crowd, WarmSeconds);
        List<FrameSample>[] crowds = [[], []];
        // Alternating the sizes spreads slow changes of the machine, such as heat, over both. Each
        // list gets at most 3 * 60 * 60 = 10800 samples.
        for (int i = 0; i < Rides; i++)
        {
            crowds[0].AddRange(report.Drive(crowd, Seconds));
            crowds[1].AddRange(report.Drive(2 * crowd, Seconds));
        }
        Console.WriteLine(Table.Head);
        foreach (List<FrameSample> frames in crowds)
            Console.WriteLine(Table.Row(frames));
        // The limit is only printed, not enforced. Averages of 3 ms and 2 ms give 1.50.
        Console.WriteLine($"twice the crowd costs {Cost(crowds[1]) / Cost(crowds[0]):0.00} times as much (2 at most)");
    }

    /// <summary>
    /// The player goes first, because the folder holds its data.
    /// </summary>
    public void Dispose()
    {
        _player.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>The value that 95 % of all frames stay below. The others save the progress or open a window.</summary>
    private static long Usual(List<long> bytes) => bytes.Order().ElementAt((int)(bytes.Count * 0.95));

    private static List<long> Bytes(List<FrameSample> frames, FrameKind kind) =>
        [.. frames.Where(frame => frame.Kind == kind).Select(frame => frame.Cost.Bytes)];

    /// <summary>
    /// An average for each frame, not a sum, so rides with different numbers of running frames
    /// remain comparable.
    /// </summary>
    private static double Cost(List<FrameSample> frames) => frames.Average(frame => frame.Cost.Milliseconds + frame.Submission);

    private List<FrameSample> Drive(int crowd, int seconds)
    {
        // The counts have to be set before the ride command, so that the ride starts with them.
        Fill(crowd);
        _player.Must("seed 1");
        _player.Must($"ride {_level}");
        _player.Must("play good");
        EnemyModule enemies = Application.Instance!.LocalContext.Get<EnemyModule>()!;
        StatisticModule statistic = Application.Instance!.LocalContext.Get<StatisticModule>()!;
        var samples = new List<FrameSample>();
        int last = 0, lastCrowd = 0;
        // Counts frames, not samples: frames outside the running phase use up the ride's time too,
        // but aren't recorded.
        for (int i = 0; i < seconds * 60; i++)
        {
            _player.Must("frames 1");
            if (Ride.Phase != "running")
                continue;
            double submission = DrawSubmission.Measure();
            // These totals only serve to notice a change since the last sample. Whatever changes
            // during skipped frames is therefore attributed to the next running one.
            int events = statistic.DamageDealt.Values.Sum() + statistic.DamageTaken.Values.Sum() + statistic.Collects.Values.Sum();
            // A changed number of enemies outweighs hits: going from 40 to 52 enemies is a road
            // change even if damage was dealt as well. The count starts at 0, so the first sample
            // with enemies is a road change too.
            FrameKind kind = enemies.Enemies.Count != lastCrowd ? FrameKind.RoadChange : events != last ? FrameKind.Hits : FrameKind.Steady;
            samples.Add(new FrameSample(enemies.Enemies.Count(enemy => !enemy.IsDead), _player.LastFrame, submission, kind));
            (last, lastCrowd) = (events, enemies.Enemies.Count);
        }
        _player.Must("play off");
        _player.Must("lobby");
        return samples;
    }

    /// <summary>Spreads the enemies over the road as the level does, each kind by its share.</summary>
    private void Fill(int crowd)
    {
        foreach (LevelConfig sector in Application.Instance!.GlobalContext.GetLevelConfigStorage().GetSectors(_level)!)
        {
            // Taken before the loop overwrites the counts, so each kind is divided by the same
            // sum. Without counts, or with a sum of 0, the sector stays as it is.
            int sum = sector.EnemyCounts?.Sum() ?? 0;
            // Only the shares matter, so counts that were scaled before can be scaled again. With
            // a crowd of 60, counts of 3 and 1 become 26 and 9, about 60 / 1.7 together. A kind
            // rounded to 0 can't come back from there.
            for (int i = 0; i < sector.EnemyCounts?.Count && sum > 0; i++)
                sector.EnemyCounts[i] = (int)MathF.Round(sector.EnemyCounts[i] * crowd / CrowdedSectors / sum);
        }
    }

    private enum FrameKind
    {
        /// <summary>Nothing was hit or picked up.</summary>
        Steady,
        /// <summary>
        /// The damage or pickup totals changed while the number of enemies stayed the same.
        /// </summary>
        Hits,

        /// <summary>Enemies were placed on a new sector, or removed with an old one.</summary>
        RoadChange,
    }

    /// <summary>
    /// Alive leaves out the dead enemies still in the list, whereas the kind is decided by the
    /// length of the whole list.
    /// </summary>
    private readonly record struct FrameSample(int Alive, FrameCost Cost, double Submission, FrameKind Kind);
}
