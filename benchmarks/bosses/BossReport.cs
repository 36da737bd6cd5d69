using Benchmarks.Campaign;

namespace Benchmarks.Bosses;

/// <summary>Lets scripted players fight every boss of the campaign and prints who won, how long it took, and what did the damage.</summary>
public static class BossReport
{
    private const int Fights = 10;

    private static readonly string[] Skills = ["fair", "good"];

    /// <param name="args">Levels, skills and "rides=N" in any order; without them all levels, with a fair and a good player.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int fights = CampaignReport.ReadRides(args, Fights);
        List<string> levels = [.. args.Where(arg => arg.StartsWith("level_", StringComparison.Ordinal))];
        List<string> skills = [.. args.Where(arg => !arg.Contains('_') && !arg.Contains('='))];
        if (levels.Count == 0)
            levels = [.. CampaignReport.Levels];
        if (skills.Count == 0)
            skills = [.. Skills];

        var duels = new List<BossDuel>();
        Parallel.ForEach(levels.SelectMany(level => skills.Select(skill => (level, skill))), new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, pair =>
        {
            List<BossDuel> found = GameProcess.Run<BossDuel>("boss-duels", pair.level, pair.skill, CampaignReport.DayOf(pair.level), $"{fights}");
            lock (duels)
                duels.AddRange(found);
        });

        Console.WriteLine($"{"level",-10}{"boss",-16}{"player",-10}{"won",5}{"lost",5}{"away",5}{"s",6}{"from",6}{"to",4}{"hurt",6}{"left",6}  hurt by");
        foreach (var group in duels.GroupBy(duel => (duel.Level, duel.Sector, duel.Boss, duel.Skill)).OrderBy(group => group.Key))
            Print(group.Key.Level, group.Key.Boss, group.Key.Skill, [.. group]);
        foreach (IGrouping<string, BossDuel> fault in duels.SelectMany(duel => duel.Faults.Select(text => (duel, text))).GroupBy(at => at.text, at => at.duel))
            Console.WriteLine($"\n{fault.Count()} times, first in {fault.First().Level}: {fault.Key}");
    }

    private static void Print(string level, string boss, string skill, List<BossDuel> duels)
    {
        List<double> seconds = [.. duels.Where(duel => duel.End == "won").Select(duel => duel.Seconds).DefaultIfEmpty().Order()];
        IEnumerable<string> wounds = duels.SelectMany(duel => duel.Taken).GroupBy(part => part.Key, part => part.Value)
            .Select(part => (part.Key, Sum: part.Sum() / duels.Count)).Where(part => part.Sum > 0.005).OrderByDescending(part => part.Sum).Select(part => $"{part.Key} {part.Sum:0%}");
        Console.WriteLine($"{level,-10}{boss,-16}{skill,-10}{Share("won"),5:0%}{Share("lost"),5:0%}{Share("away"),5:0%}{seconds.Average(),6:0}{seconds[0],6:0}{seconds[^1],4:0}" +
            $"{duels.Average(duel => duel.Taken.Values.Sum()),6:0%}{duels.Average(duel => duel.Left),6:0%}  {string.Join(", ", wounds)}{(Share("never") > 0 ? $"; {Share("never"):0%} never ended" : "")}");

        double Share(string end) => duels.Count(duel => duel.End == end) / (double)duels.Count;
    }
}
