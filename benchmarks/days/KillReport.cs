using System.Diagnostics;
using Driver;
using Engine;
using Newtonsoft.Json;

namespace Benchmarks.Days;

/// <summary>
/// Kills or closes the program at random moments of a visit to the hangar and starts it again. The player must then own what he
/// had before the last press or after it: nothing may be lost, given twice, or half done. The same visit without such an end shows
/// what that is.
/// </summary>
public static class KillReport
{
    private const int Seed = 5, LongestDelay = 60; // milliseconds
    private const int LongestFlight = 110; // frames until the last icon of a reward has reached its counter

    public static void Print(int kills)
    {
        List<PossessionCounts> story = Visit(int.MaxValue, 0, false, out PossessionCounts end);
        string kept = Same(end, story[^1])
            ? "all of it is there after the next start"
            : $"after the next start: {Differences(end, story[^1])}";
        Console.WriteLine($"{story.Count} presses; {kept}");
        int sound = 0;
        Parallel.For(0, kills, new ParallelOptions { MaxDegreeOfParallelism = 3 }, i =>
        {
            var chance = new Random(i);
            int presses = chance.Next(1, story.Count - 1);
            bool isClosed = i % 2 == 0;
            int seen = Visit(presses, chance.Next(isClosed ? LongestFlight : LongestDelay), isClosed, out PossessionCounts owned).Count;
            // The saved state can be a little newer than the last press, and rewards whose icons were still flying are given at the
            // next start.
            List<PossessionCounts> possible = story[(seen - 1)..Math.Min(story.Count, seen + 4)];
            if (possible.Exists(purse => Same(purse, owned)))
            {
                Interlocked.Increment(ref sound);
            }
            else
            {
                PossessionCounts wanted = story[Math.Min(seen, story.Count) - 1];
                Console.WriteLine($"{(isClosed ? "closed" : "killed")} after press {seen}: {Differences(owned, wanted)}");
            }
        });
        Console.WriteLine($"{sound} of {kills} kills and closings lost and doubled nothing");
    }

    /// <summary>Plays the visit and writes after each press what the player owns.</summary>
    /// <param name="presses">After how many presses the program is closed.</param>
    /// <param name="frames">How long it waits before that.</param>
    public static void Play(string folder, int presses = int.MaxValue, int frames = 0)
    {
        using var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true);
        foreach (string command in new[]
        {
            $"seed {Seed}", "until context lobby 60", "gear 3",
            "give currency_coins 9000", "give currency_gems 900", "give key_common 2", "give key_epic 1",
            "give equipment_weapon_shotgun 6", "give currency_experience 4000", "clock +1d", "lobby", "seconds 8",
        })
            player.Do(command);
        TellSaved();
        new HangarVisit(player, new DayRecord(), Pressed).Live();
        player.Do("seconds 8");
        TellSaved();

        void Pressed()
        {
            TellSaved();
            if (--presses > 0)
                return;
            player.Do($"frames {frames}");
            player.Dispose();
            Environment.Exit(0);
        }

        // What isn't on the disk yet is no loss, however long a slow computer takes to write it. So nothing is told before.
        void TellSaved()
        {
            PossessionCounts owned = PossessionCounts.Now();
            // A save begins at the end of a frame and is passed on to the writing thread in the next one.
            player.Do("frames 2");
            Files.Flush();
            Tell(owned);
        }
    }

    /// <summary>Starts the game and writes what the player owns.</summary>
    public static void Look(string folder)
    {
        using var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true);
        player.Do("until context lobby 60");
        Tell(PossessionCounts.Now());
    }

    private static void Tell(PossessionCounts owned) => Console.WriteLine(JsonConvert.SerializeObject(owned));

    /// <param name="delay">The frames from the last press until the program is closed, or milliseconds until it is killed.</param>
    private static List<PossessionCounts> Visit(int presses, int delay, bool isClosed, out PossessionCounts owned)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-kill").FullName;
        List<PossessionCounts> story = isClosed
            ? Read(["days-visit", folder, $"{presses}", $"{delay}"], int.MaxValue, 0)
            : Read(["days-visit", folder], presses, delay);
        owned = Read(["days-look", folder], int.MaxValue, 0)[0];
        Directory.Delete(folder, recursive: true);
        return story;
    }

    private static List<PossessionCounts> Read(string[] command, int most, int delay)
    {
        using Process process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, command) { RedirectStandardOutput = true })!;
        var purses = new List<PossessionCounts>();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            // The last line may be cut off by the kill.
            if (line.StartsWith('{') && line.EndsWith('}'))
                purses.Add(JsonConvert.DeserializeObject<PossessionCounts>(line)!);
            if (purses.Count < most || process.HasExited)
                continue;
            Thread.Sleep(delay);
            process.Kill();
        }
        process.WaitForExit();
        return purses;
    }

    private static bool Same(PossessionCounts a, PossessionCounts b) => Differences(a, b).Length == 0;

    /// <summary>The items whose counts differ. Energy is left out, because it rises with time.</summary>
    private static string Differences(PossessionCounts owned, PossessionCounts wanted) => string.Join(", ",
        owned.Keys.Union(wanted.Keys)
            .Where(name => name != "currency_energy" && owned.Of(name) != wanted.Of(name))
            .Select(name => $"{name} {owned.Of(name)} for {wanted.Of(name)}"));
}
