using Driver;
using Engine;
using Newtonsoft.Json.Linq;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks.Rides;

/// <summary>
/// Drives through a level without a window, as fast as possible, and prints the cost of the start, of loading, and of each second
/// of the ride compared with others that had as many enemies.
/// </summary>
public sealed class RideReport : IDisposable
{
    private const int Seconds = 60, FramesPerSecond = 60;

    private static readonly Table<IGrouping<int, RideSecond>> Table = new(
        ("enemies", -10, group => group.Key == 0 ? "none" : $"up to {group.Key}"),
        ("seconds", 8, group => $"{group.Count()}"),
        ("ms a frame", 12, group => $"{Frame(group) * 1000:0.00}"),
        ("worst", 8, group => $"{group.Max(second => second.Worst):0.0}"),
        ("ms to submit", 14, group => $"{group.Average(second => second.Submission):0.00}"),
        ("bytes a frame", 15, group => $"{group.Select(second => second.Bytes).Order().ElementAt(group.Count() / 2)}"),
        ("real time x", 13, group => $"{1.0 / FramesPerSecond / Frame(group):0}"));

    private readonly Player _player = new(new() { IsHeadless = true, IsFast = true, DataFolder = Folder }, isPlayed: true);
    private readonly List<RideSecond> _seconds = [];

    private static string Folder { get; } = Directory.CreateTempSubdirectory("scrapway-benchmark").FullName;

    public static void Print(string level)
    {
        StartReport.Print();
        using var report = new RideReport();
        // With good equipment, so that the ride isn't over early.
        report._player.Must("gear 10");
        Console.WriteLine($"loading a ride   {report.Time($"ride {level}"),6:0.00} s   (1 at most)");
        report.Drive();
        Console.WriteLine($"\n{Table.Head}");
        foreach (var group in report._seconds.GroupBy(second => (second.Enemies + 19) / 20 * 20).OrderBy(group => group.Key))
            Console.WriteLine(Table.Row(group));
    }

    public void Dispose()
    {
        _player.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>The seconds that a frame took.</summary>
    private static double Frame(IEnumerable<RideSecond> group) => group.Average(second => second.Time) / FramesPerSecond;

    private void Drive()
    {
        _player.Must("seed 1");
        _player.Must("play good");
        // Drive for a while before measuring, so that all code has been compiled.
        _player.Must("seconds 30");
        _player.Must("state");
        for (int i = 0; i < Seconds && !_player.IsOver; i++)
        {
            double time = Time($"frames {FramesPerSecond}");
            JToken state = _player.Must("state");
            if ((string?)state["round"]?["phase"] is not ("running" or "paused"))
                break;
            _seconds.Add(new RideSecond((int)state["round"]!["enemies"]!, time, (double)state["frame"]!["cpu_ms_worst"]!,
                DrawSubmission.Measure(), (long)state["frame"]!["allocated_bytes_per_frame"]!));
        }
    }

    private double Time(string command)
    {
        long start = Stopwatch.GetTimestamp();
        _player.Must(command);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>What one second of a ride cost.</summary>
    private readonly record struct RideSecond(int Enemies, double Time, double Worst, double Submission, long Bytes);
}
