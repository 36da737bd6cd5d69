/*
 * Divides the seeds among several game processes that run at the same time, then prints how the
 * fights ended, which pickups counted, and each distinct fault. The threads add to one shared list
 * under a lock, and the summary is made once all have finished.
 */
using Benchmarks.Campaign;

namespace Benchmarks.Bosses;

/// <summary>Disturbs many boss fights and prints what went wrong.</summary>
public static class DisturbedFightReport
{
    private const int Fights = 300, Players = 4;

    /// <param name="args">"rides=N".</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int count = CampaignReport.ReadRides(args, Fights);
        var fights = new List<DisturbedFightResult>();
        Parallel.For(0, Players, new ParallelOptions { MaxDegreeOfParallelism = Players }, player =>
        {
            // The ranges join without gap or overlap even if the count can't be divided evenly: 10
            // fights give seeds 1–2, 3–5, 6–7 and 8–10.
            int first = 1 + count * player / Players, end = 1 + count * (player + 1) / Players;
            List<DisturbedFightResult> found = GameProcess.Run<DisturbedFightResult>("boss-trouble", $"{first}", $"{end - first}");
            lock (fights)
                fights.AddRange(found);
        });
        string ends = string.Join(", ", fights
            .GroupBy(fight => $"{fight.Trouble}, {fight.End}")
            .OrderBy(group => group.Key)
            .Select(group => $"{group.Count()} {group.Key}"));
        // The first number is smaller than the second when a process ended before finishing its
        // seeds.
        Console.WriteLine($"{fights.Count} of {count} fights: {ends}");
        string pickups = string.Join(", ", fights.SelectMany(fight => fight.Credited)
            .GroupBy(taken => taken.Key, taken => taken.Value)
            .Where(kind => kind.Sum() > 0)
            .OrderBy(kind => kind.Key)
            .Select(kind => $"{kind.Sum()} {kind.Key}"));
        Console.WriteLine($"{fights.Sum(fight => fight.Drops)} drops of bosses; pickups that counted: {pickups}");
        foreach (var fault in fights.SelectMany(fight => fight.Faults.Select(text => (fight, text))).GroupBy(at => at.text, at => at.fight))
        {
            DisturbedFightResult first = fault.First();
            string fight = $"{first.Level}, {first.Boss}, {first.Trouble}";
            Console.WriteLine($"\n{fault.Count()} times, first with seed {first.Seed} ({fight}): {fault.Key}");
        }
    }
}
