/*
 * Runs simulated rides for pairs of level and skill and prints a table row for each pair. Print
 * picks the pairs from its arguments and lets a parallel query hand each one to GameProcess, which
 * returns the finished rides. Describe turns them into a line, with the table's columns calling
 * Enemies and Barest to combine the rides.
 */
using Benchmarks.Campaign;

namespace Benchmarks.Road;

/// <summary>Prints how many enemies and pickups a player sees on the roads of the campaign.</summary>
public static class RoadReport
{
    private const int Rides = 4, Lively = 6;

    private static readonly string[] Skills = ["fair", "good"];

    /// <summary>
    /// "middle" takes the upper of two middle values, index 2 of 4. The column with the threshold
    /// averages ones and zeros, so 4 lively samples of 10 give 40%. "empty s" and "at m" come from
    /// the same ride.
    /// </summary>
    private static readonly Table<(string Level, string Skill, List<RoadRide> Rides)> Table = new(
        ("level", -10, at => at.Level),
        ("player", -8, at => at.Skill),
        ("middle", 7, at => $"{Enemies(at.Rides).Order().ElementAt(Enemies(at.Rides).Count() / 2)}"),
        ("most", 6, at => $"{Enemies(at.Rides).Max()}"),
        ($">={Lively}", 6, at => $"{Enemies(at.Rides).Average(near => near >= Lively ? 1 : 0):0%}"),
        ("alive", 7, at => $"{at.Rides.Max(ride => ride.Alive)}"),
        ("empty s", 9, at => $"{Barest(at.Rides).Emptiness:0.0}"),
        ("at m", 7, at => $"{Barest(at.Rides).EmptyAt:0}"),
        ("kills", 7, at => $"{at.Rides.Average(ride => ride.Kills):0}"),
        ("coins", 7, at => $"{at.Rides.Average(ride => ride.Coins):0}"),
        ("gems", 6, at => $"{at.Rides.Average(ride => ride.Gems):0}"),
        ("level", 7, at => $"{at.Rides.Average(ride => ride.KartLevel):0.0}"),
        ("  hordes", 0, at => $"  {string.Join(" | ", at.Rides.Select(ride => string.Join(' ', ride.Hordes)))}"));

    /// <param name="args">Levels, skills and "rides=N" in any order; without them all levels, with a fair and a good player.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int rides = CampaignReport.ReadRides(args, Rides);
        // Filtering the known levels keeps the campaign's order, whatever the order of the
        // arguments.
        List<string> levels = [.. CampaignReport.Levels.Where(args.Contains)];
        List<string> skills = [.. Skills.Where(args.Contains)];
        // Levels and skills fall back separately, so naming just a skill runs it on all levels.
        if (levels.Count == 0)
            levels = [.. CampaignReport.Levels];
        if (skills.Count == 0)
            skills = [.. Skills];

        Console.WriteLine("enemies on screen within 50 m, the longest time with nothing within 60 m,"
            + " and the most enemies after each announcement");
        Console.WriteLine(Table.Head);
        // Nothing runs until the loop below asks for lines. Pairs may finish in any order, but
        // AsOrdered keeps the rows in sequence, and without buffering a row appears once it and
        // those before it are ready.
        var lines = levels.SelectMany(level => skills.Select(skill => (level, skill))).AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Environment.ProcessorCount).WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(pair => Describe(pair.level, pair.skill, Play(pair.level, pair.skill)));
        foreach (string line in lines)
            Console.WriteLine(line);

        List<RoadRide> Play(string level, string skill) =>
            GameProcess.Run<RoadRide>("road-rides", level, skill, CampaignReport.DayOf(level), $"{rides}");
    }

    /// <summary>
    /// Catches the empty list first, because the averages and maxima in the table would fail on it.
    /// </summary>
    private static string Describe(string level, string skill, List<RoadRide> rides) =>
        rides.Count == 0 ? $"{level} {skill}: no ride came to an end" : Table.Row((level, skill, rides));

    private static IEnumerable<int> Enemies(List<RoadRide> rides) => rides.SelectMany(ride => ride.Enemies);

    /// <summary>
    /// Among rides with equally long emptiness, the first one wins.
    /// </summary>
    private static RoadRide Barest(List<RoadRide> rides) => rides.MaxBy(ride => ride.Emptiness)!;
}
