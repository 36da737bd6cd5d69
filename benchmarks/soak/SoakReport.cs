using System.Diagnostics;
using Newtonsoft.Json;

namespace Benchmarks.Soak;

/// <summary>Has restless players live with the game for a long time, and prints what broke and what grew.</summary>
public static class SoakReport
{
    /// <summary>Rides before a player quits; he comes back to the same data.</summary>
    private const int RidesAtOnce = 25, Players = 4;

    /// <summary>The ride from which on nothing may grow any more, and by how much it still may.</summary>
    private const int Warm = 10;
    private const double Growth = 0.05;

    /// <param name="args">"rides=N", "seed=N" and "at-once=N", in any order.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int rides = Number("rides", 1000), firstSeed = Number("seed", 1), atOnce = Number("at-once", RidesAtOnce);
        var faults = new Dictionary<string, (SoakRide First, int Count)>();
        var played = new List<SoakRide>();
        Parallel.For(0, Players, new ParallelOptions { MaxDegreeOfParallelism = Players }, player =>
        {
            string folder = Directory.CreateTempSubdirectory("scrapway-soak").FullName;
            int end = firstSeed + rides * (player + 1) / Players;
            for (int seed = firstSeed + rides * player / Players; seed < end; seed += atOnce)
                Play(folder, seed, Math.Min(atOnce, end - seed));
            Directory.Delete(folder, recursive: true);
        });
        Console.WriteLine($"\n{played.Count} rides: {string.Join(", ", played.GroupBy(ride => ride.End).Select(end => $"{end.Count()} {end.Key}"))}; {faults.Count} kinds of faults");

        int Number(string name, int usual) =>
            args.FirstOrDefault(arg => arg.StartsWith($"{name}=", StringComparison.Ordinal)) is { } arg ? int.Parse(arg[(name.Length + 1)..]) : usual;

        void Play(string folder, int seed, int count)
        {
            // Each in a process of its own: there is one game in a program.
            using Process process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["soak-session", folder, $"{seed}", $"{count}"])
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
            if (session.Count <= Warm)
                return;
            SoakRide warm = session[Warm - 1], last = session[^1];
            int before = warm.Objects.Values.Sum(), after = last.Objects.Values.Sum();
            Console.WriteLine($"rides {seed} to {last.Seed}: {warm.Megabytes:0.0} to {last.Megabytes:0.0} MB, {before} to {after} objects");
            if (last.Megabytes > warm.Megabytes * (1 + Growth) || after > before * (1 + Growth))
                Console.WriteLine($"  more in {string.Join(", ", last.Objects.Select(part => (part.Key, More: part.Value - warm.Objects.GetValueOrDefault(part.Key)))
                    .Where(part => part.More > 0).OrderByDescending(part => part.More).Take(12).Select(part => $"{part.Key} {part.More}"))}");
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
