/*
 * Plays each pair of level and skill in a process of its own and prints the collected fights as a
 * table. Print sorts the arguments into levels and skills, starts the processes in parallel, and
 * gathers their duels in one list. The rows and their figures are computed only after all
 * processes have ended. Below the table comes each distinct fault.
 */
using Benchmarks.Campaign;

namespace Benchmarks.Bosses;

/// <summary>Lets scripted players fight every boss of the campaign and prints who won, how long it took, and what did the damage.</summary>
public static class BossReport
{
    private const int Fights = 10;

    private static readonly string[] Skills = ["fair", "good"];

    private static readonly Table<List<BossDuel>> Table = new(
        ("level", -10, duels => duels[0].Level),
        ("boss", -16, duels => duels[0].Boss),
        ("player", -10, duels => duels[0].Skill),
        ("won", 5, duels => $"{Share(duels, "won"):0%}"),
        ("lost", 5, duels => $"{Share(duels, "lost"):0%}"),
        ("away", 5, duels => $"{Share(duels, "away"):0%}"),
        ("s", 6, duels => $"{SecondsToWin(duels).Average():0}"),
        ("from", 6, duels => $"{SecondsToWin(duels).Min():0}"),
        ("to", 4, duels => $"{SecondsToWin(duels).Max():0}"),
        ("hurt", 6, duels => $"{duels.Average(duel => duel.Taken.Values.Sum()):0%}"),
        ("left", 6, duels => $"{duels.Average(duel => duel.Left):0%}"),
        ("  hurt by", 0, duels =>
            $"  {string.Join(", ", Wounds(duels))}{(Share(duels, "never") is > 0 and var share ? $"; {share:0%} never ended" : "")}"));

    /// <param name="args">Levels, skills and "rides=N" in any order; without them all levels, with a fair and a good player.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int fights = CampaignReport.ReadRides(args, Fights);
        List<string> levels = [.. args.Where(arg => arg.StartsWith("level_", StringComparison.Ordinal))];
        // Whatever has neither "_" nor "=" counts as a skill, so a mistyped level without "_" is
        // taken for one.
        List<string> skills = [.. args.Where(arg => !arg.Contains('_') && !arg.Contains('='))];
        if (levels.Count == 0)
            levels = [.. CampaignReport.Levels];
        if (skills.Count == 0)
            skills = [.. Skills];

        var duels = new List<BossDuel>();
        Parallel.ForEach(levels.SelectMany(level => skills.Select(skill => (level, skill))),
            new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, pair =>
        {
            string day = CampaignReport.DayOf(pair.level);
            List<BossDuel> found = GameProcess.Run<BossDuel>("boss-duels", pair.level, pair.skill, day, $"{fights}");
            // The loop's threads share this list, which allows only one writer at a time.
            lock (duels)
                duels.AddRange(found);
        });

        Console.WriteLine(Table.Head);
        // Duels in which no boss came are named "none" and so get a row of their own.
        foreach (var group in duels.GroupBy(duel => (duel.Level, duel.Sector, duel.Boss, duel.Skill)).OrderBy(group => group.Key))
            Console.WriteLine(Table.Row([.. group]));
        IEnumerable<IGrouping<string, BossDuel>> faults = duels
            .SelectMany(duel => duel.Faults.Select(text => (duel, text)))
            .GroupBy(at => at.text, at => at.duel);
        // A duel holds each fault text once, so this counts duels. The first is the one whose
        // process delivered first, not the lowest level.
        foreach (IGrouping<string, BossDuel> fault in faults)
            Console.WriteLine($"\n{fault.Count()} times, first in {fault.First().Level}: {fault.Key}");
    }

    private static double Share(List<BossDuel> duels, string end) => duels.Count(duel => duel.End == end) / (double)duels.Count;

    /// <summary>
    /// Without a win this yields a single 0, because Average, Min and Max throw on an empty
    /// sequence of numbers.
    /// </summary>
    private static IEnumerable<double> SecondsToWin(List<BossDuel> duels) =>
        duels.Where(duel => duel.End == "won").Select(duel => duel.Seconds).DefaultIfEmpty();

    /// <summary>
    /// Divides by all duels, also those without this cause: 0.3 of the full health in one of ten
    /// duels gives 3%. Causes that would be printed as about 0% are dropped.
    /// </summary>
    private static IEnumerable<string> Wounds(List<BossDuel> duels) => duels.SelectMany(duel => duel.Taken)
        .GroupBy(part => part.Key, part => part.Value)
        .Select(part => (part.Key, Sum: part.Sum() / duels.Count))
        .Where(part => part.Sum > 0.005)
        .OrderByDescending(part => part.Sum)
        .Select(part => $"{part.Key} {part.Sum:0%}");
}
