using Benchmarks.Campaign;

namespace Benchmarks.Road;

/// <summary>Prints how many enemies and pickups a player sees on the roads of the campaign.</summary>
public static class RoadReport
{
    private const int Rides = 4, Lively = 6;

    private static readonly string[] Skills = ["fair", "good"];

    /// <param name="args">Levels, skills and "rides=N" in any order; without them all levels, with a fair and a good player.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int rides = CampaignReport.ReadRides(args, Rides);
        List<string> levels = [.. CampaignReport.Levels.Where(args.Contains)];
        List<string> skills = [.. Skills.Where(args.Contains)];
        if (levels.Count == 0)
            levels = [.. CampaignReport.Levels];
        if (skills.Count == 0)
            skills = [.. Skills];

        Console.WriteLine("enemies on screen within 50 m, the longest time with nothing within 60 m, and the most enemies after each announcement");
        Console.WriteLine($"{"level",-10}{"player",-8}{"middle",7}{"most",6}{">=6",6}{"alive",7}{"empty s",9}{"at m",7}{"kills",7}{"coins",7}{"gems",6}{"level",7}  hordes");
        var lines = levels.SelectMany(level => skills.Select(skill => (level, skill))).AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Environment.ProcessorCount).WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(pair => Describe(pair.level, pair.skill, GameProcess.Run<RoadRide>("road-rides", pair.level, pair.skill, CampaignReport.DayOf(pair.level), $"{rides}")));
        foreach (string line in lines)
            Console.WriteLine(line);
    }

    private static string Describe(string level, string skill, List<RoadRide> rides)
    {
        if (rides.Count == 0)
            return $"{level,-10}{skill,-8} no ride came to an end";
        List<int> enemies = [.. rides.SelectMany(ride => ride.Enemies).Order()];
        RoadRide barest = rides.MaxBy(ride => ride.Emptiness)!;
        return $"{level,-10}{skill,-8}{enemies[enemies.Count / 2],7}{enemies[^1],6}{enemies.Count(near => near >= Lively) / (double)enemies.Count,6:0%}{rides.Max(ride => ride.Alive),7}" +
            $"{barest.Emptiness,9:0.0}{barest.EmptyAt,7:0}{rides.Average(ride => ride.Kills),7:0}{rides.Average(ride => ride.Coins),7:0}{rides.Average(ride => ride.Gems),6:0}{rides.Average(ride => ride.KartLevel),7:0.0}" +
            $"  {string.Join(" | ", rides.Select(ride => string.Join(' ', ride.Hordes)))}";
    }
}
