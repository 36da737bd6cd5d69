using System.Diagnostics;
using Newtonsoft.Json;

namespace Benchmarks.Soak;

/// <summary>Lets scripted players press buttons at random for a long time, and prints what went wrong and what kept growing.</summary>
public static class SoakReport
{
    /// <summary>After this many rides a player quits and starts the game again with the same data.</summary>
    public const int RidesAtOnce = 25;
    private const int Players = 4;

    /// <summary>
    /// After this many rides nearly everything has been loaded once. What grows after that is the player's equipment or a leak.
    /// </summary>
    private const int Warm = 10;
    private const int MarkEvery = 20, MuchMore = 10;

    /// <param name="args">"rides=N", or "presses=N" for presses alone, "seed=N" and "at-once=N", in any order.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int presses = Number("presses", 0);
        int rides = presses > 0 ? Players : Number("rides", 1000), firstSeed = Number("seed", 1), atOnce = Number("at-once", RidesAtOnce);
        var faults = new Dictionary<string, (SoakRide First, int Count)>();
        var played = new List<SoakRide>();
        Parallel.For(0, Players, new ParallelOptions { MaxDegreeOfParallelism = Players }, player =>
        {
            string folder = Directory.CreateTempSubdirectory("scrapway-soak").FullName;
            int end = firstSeed + rides * (player + 1) / Players;
            for (int seed = firstSeed + rides * player / Players; seed < end;)
                seed += Play(folder, seed, Math.Min(atOnce, end - seed));
            Directory.Delete(folder, recursive: true);
        });
        string ends = string.Join(", ", played.GroupBy(ride => ride.End).Select(end => $"{end.Count()} {end.Key}"));
        Console.WriteLine($"\n{played.Count} rides: {ends}; {played.Sum(ride => ride.Seconds) / 60:0} minutes on the road;"
            + $" {faults.Count} kinds of faults");

        int Number(string name, int usual) =>
            args.FirstOrDefault(arg => arg.StartsWith($"{name}=", StringComparison.Ordinal)) is { } arg
                ? int.Parse(arg[(name.Length + 1)..])
                : usual;

        // Returns the number of rides played; one that crashed the game counts too.
        int Play(string folder, int seed, int count)
        {
            // In processes of their own, because a process can only run one game.
            string[] command = presses > 0
                ? ["soak-presses", folder, $"{seed * 1000}", $"{presses / Players}"]
                : ["soak-session", folder, $"{seed}", $"{count}"];
            using Process process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, command)
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            Task<string> problem = process.StandardError.ReadToEndAsync();
            var session = new List<SoakRide>();
            while (process.StandardOutput.ReadLine() is { } line)
            {
                if (!line.StartsWith('{'))
                    continue;
                session.Add(JsonConvert.DeserializeObject<SoakRide>(line)!);
                Note(session[^1], session[^1].Faults);
            }
            process.WaitForExit();
            if (process.ExitCode != 0)
                Note(new SoakRide { Seed = seed + session.Count }, [$"the game died: {problem.Result}"]);
            int ridden = process.ExitCode == 0 ? Math.Max(1, session.Count) : session.Count + 1;
            // After quitting during a ride, its objects are still there, so it can't be compared.
            session.RemoveAll(ride => ride.End == "quit");
            if (session.Count <= Warm)
                return ridden;
            IEnumerable<string> marks = session.Where((_, i) => i % MarkEvery == Warm - 1)
                .Append(session[^1])
                .Select(ride => $"{ride.Megabytes:0.0} {ride.Objects.Values.Sum()}");
            Console.WriteLine($"rides {seed} to {session[^1].Seed}, MB and objects: {string.Join(", ", marks)}");
            SoakRide warm = session[Warm - 1], last = session[^1];
            string more = string.Join(", ", last.Objects
                .Select(part => (part.Key, More: part.Value - warm.Objects.GetValueOrDefault(part.Key)))
                .Where(part => part.More > MuchMore)
                .OrderByDescending(part => part.More)
                .Select(part => $"{part.Key} {part.More}"));
            if (more.Length > 0)
                Console.WriteLine($"  more in {more}");
            return ridden;
        }

        void Note(SoakRide ride, List<string> texts)
        {
            lock (faults)
            {
                if (ride.End != "")
                    played.Add(ride);
                foreach (string text in texts)
                {
                    (SoakRide first, int count) = faults.GetValueOrDefault(text, (ride, 0));
                    faults[text] = (first, count + 1);
                    if (count == 0)
                        Console.WriteLine($"\nride {ride.Seed}, {ride.Level}: {text}\n  after: {string.Join("; ", ride.Way)}");
                }
            }
        }
    }
}
