/*
 * Runs scripted rides in parallel and prints tables of their averages. Print takes each pair of
 * level and skill, collects the rides in a dictionary shared by the threads, and writes only when
 * all pairs are done, so the rows follow the order of levels and skills, not the order of
 * finishing. PrintChoices keeps one level and the skill "fair" and varies the first ability
 * instead. Both get their rides from Play, which looks up the day of play for the level with
 * DayOf.
 */
using Core.Util;
using Engine;
using Game.Client.Ability;
using Newtonsoft.Json.Linq;

namespace Benchmarks.Campaign;

/// <summary>
/// Lets scripted players ride the campaign, each level with the equipment that an ordinary player has there, and prints how it
/// went. Uses all processor cores.
/// </summary>
public static class CampaignReport
{
    private const int Rides = 10;

    /// <summary>The day of play on which an ordinary player reaches each level. New levels at the end count to the last day.</summary>
    private static readonly string[] Days = ["1", "1.3", "1.5", "1.8", "2", "2.2", "2.4", "2.6", "2.8", "3.2", "4", "5.5", "7", "9"];
    private static readonly string[] Skills = ["careless", "fair", "good"];

    /// <summary>
    /// Several columns read rides[0] or take an average, which throws on an empty list, so a row
    /// needs at least one ride; Print checks that before it asks for one.
    /// </summary>
    private static readonly Table<List<CampaignRide>> Table = new(
        ("level", -10, rides => rides[0].Level),
        ("player", -10, rides => rides[0].Skill),
        ("won", 5, rides => $"{rides.Average(ride => ride.IsWon ? 1 : 0):0%}"),
        ("way", 5, rides => $"{rides.Average(ride => ride.Progress):0%}"),
        ("left", 6, rides => $"{rides.Average(ride => ride.Health):0%}"),
        ("health", 8, rides => $"{rides.Average(ride => ride.HealthMax):0}"),
        ("hurt", 6, rides => $"{rides.Average(ride => ride.Hurt):0.0}"),
        ("kills", 7, rides => $"{rides.Average(ride => ride.Kills):0}"),
        ("level", 7, rides => $"{rides.Average(ride => ride.KartLevel):0.0}"),
        ("coins", 7, rides => $"{rides.Average(ride => ride.Coins):0}"),
        ("s", 6, rides => $"{rides.Average(ride => ride.Seconds):0}"),
        ("  hurt by; what did the damage", 0, rides => $"  {Parts(rides, ride => ride.Taken, 3)}; {Parts(rides, ride => ride.Dealt, 5)}"));

    /// <param name="args">Levels, skills and "rides=N" in any order; without them all levels and skills.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int rides = ReadRides(args, Rides);
        List<string> levels = [.. args.Where(arg => arg.StartsWith("level_", StringComparison.Ordinal))];
        // "unarmed" is played only when it is named, as it is missing from Skills. The order is
        // that of Skills, whatever the order of the arguments.
        List<string> skills = [.. Skills.Append("unarmed").Where(args.Contains)];
        if (levels.Count == 0)
            levels = [.. Levels];
        if (skills.Count == 0)
            skills = [.. Skills];

        var found = new Dictionary<(string, string), List<CampaignRide>>();
        Parallel.ForEach(levels.SelectMany(level => skills.Select(skill => (level, skill))),
            new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, pair =>
        {
            List<CampaignRide> played = Play(pair.level, pair.skill, rides);
            // A Dictionary can't take writes from several threads at once.
            lock (found)
                found[pair] = played;
        });

        Console.WriteLine(Table.Head);
        foreach (string level in levels)
        {
            foreach (string skill in skills)
                Print(level, skill, found[(level, skill)]);
        }
        // Faults are already distinct within a ride, so the count of a group is the number of
        // rides that had the fault, not how often it occurred.
        IEnumerable<IGrouping<string, CampaignRide>> faults = found.Values.SelectMany(ride => ride)
            .SelectMany(ride => ride.Faults.Select(text => (ride, text)))
            .GroupBy(at => at.text, at => at.ride);
        foreach (IGrouping<string, CampaignRide> fault in faults)
            Console.WriteLine($"\n{fault.Count()} times, first in {fault.First().Level}: {fault.Key}");
    }

    /// <summary>
    /// The demo level is left out because its name has no number, which DayOf needs.
    /// </summary>
    public static IEnumerable<string> Levels =>
        ((JObject)JObject.Parse(Resources.ReadText("Configs/config_levels")!)["data"]!).Properties()
            .Select(level => level.Name)
            .Where(level => level != "level_demo");

    /// <summary>
    /// Levels count from 1: "level_03" gives index 2 and so day "1.5", while "level_20" is held at
    /// the last of the 14 entries, "9".
    /// </summary>
    public static string DayOf(string level) => Days[Math.Min(int.Parse(level["level_".Length..]), Days.Length) - 1];

    private static void Print(string level, string skill, List<CampaignRide> rides)
    {
        if (rides.Count == 0)
        {
            Console.WriteLine($"{level} {skill}: no ride came to an end");
            return;
        }
        Console.WriteLine(Table.Row(rides));
        // A ride can meet the same boss in several fights, and each counts by itself. One that was
        // still open when the ride was cut off has an empty End: it enters the averages, but none
        // of the three counts.
        foreach (IGrouping<string, BossFight> boss in rides.SelectMany(ride => ride.Fights).GroupBy(fight => fight.Boss))
        {
            double hurt = boss.Average(fight => fight.Hurt / Math.Max(1, fight.Health));
            Console.WriteLine($"    {boss.Key,-16}{Count("won"),3} won {Count("lost"),3} lost {Count("away"),3} away"
                + $"{boss.Average(fight => fight.Seconds),6:0} s, hurt {hurt,4:0%}, left {boss.Average(fight => fight.Left),4:0%}");

            int Count(string end) => boss.Count(fight => fight.End == end);
        }
    }

    /// <summary>Writes the greatest parts of a sum with their shares.</summary>
    private static string Parts(List<CampaignRide> rides, Func<CampaignRide, Dictionary<string, double>> sums, int most)
    {
        // Adds up each name over all rides before sorting, so a long ride weighs more than a short
        // one.
        List<(string Name, double Sum)> parts = [.. rides.SelectMany(sums).GroupBy(part => part.Key, part => part.Value)
            .Select(part => (part.Key.Replace("ability_", ""), part.Sum())).OrderByDescending(part => part.Item2)];
        // The shares refer to all parts, also those not printed: sums of 60, 30 and 10 with most =
        // 2 give 60% and 30%. The lower bound of 1 avoids a division by zero when there was no
        // damage.
        double all = Math.Max(1, parts.Sum(part => part.Sum));
        return string.Join(" ", parts.Take(most).Where(part => part.Sum > 0).Select(part => $"{part.Name} {part.Sum / all:0%}"));
    }

    /// <summary>
    /// Compares the first abilities that a player can choose: none may be much worse than the others. Prints how far the same
    /// rides come with each.
    /// </summary>
    /// <param name="args">A level, "rides=N", and the abilities to compare; without names all of them.</param>
    public static void PrintChoices(IReadOnlyList<string> args)
    {
        string level = args.FirstOrDefault(arg => arg.StartsWith("level_", StringComparison.Ordinal)) ?? "level_14";
        int rides = ReadRides(args, 30);
        // Evolved weapons are left out, and the base of each family is added if it isn't there
        // yet. The names lose their "ability_" prefix, so arguments must be given without it too.
        string[] choices =
        [
            .. AbilitiesConstConfigs.AvailableInBattle.Where(id => !WeaponFamilies.IsEvolved(id))
                .Union(WeaponFamilies.All.Select(family => family.Base))
                .Select(id => id.GetMemberDescription()["ability_".Length..]),
        ];
        // Arguments that are no known ability, such as the level, drop out here; if nothing is
        // left, all choices are compared.
        if (choices.Intersect(args).ToArray() is { Length: > 0 } chosen)
            choices = chosen;
        var ways = new Dictionary<string, double>();
        Parallel.ForEach(choices, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, choice =>
        {
            List<CampaignRide> played = Play(level, "fair", rides, choice);
            double way = played.Average(ride => ride.Progress);
            // The standard error of the mean: the variance divided by the number of rides, under
            // the root. Four rides at 40%, 60%, 40% and 60% have a variance of 0.01, which gives
            // ±5.0%.
            double error = Math.Sqrt(played.Average(ride => Math.Pow(ride.Progress - way, 2)) / played.Count);
            lock (ways)
                ways[choice] = way;
            // Printed one by one, because the whole takes long.
            Console.WriteLine($"{choice,-24}{way,6:0.0%} ±{error:0.0%}");
        });
        Console.WriteLine();
        // The last column compares with the mean of all choices: ways of 60% and 40% print as +20%
        // and -20%.
        foreach ((string choice, double way) in ways.OrderByDescending(way => way.Value))
            Console.WriteLine($"{choice,-24}{way,6:0%}{way / ways.Values.Average() - 1,8:+0%;-0%}");
    }

    public static int ReadRides(IReadOnlyList<string> args, int otherwise) =>
        args.FirstOrDefault(arg => arg.StartsWith("rides=", StringComparison.Ordinal)) is { } count ? int.Parse(count[6..]) : otherwise;

    /// <summary>
    /// The values stand in the order of CampaignRide.Play's parameters. The first seed is 1 for
    /// every call, so levels, skills and choices are compared on the same seeds. An empty first
    /// ability means that none is forced.
    /// </summary>
    private static List<CampaignRide> Play(string level, string skill, int rides, string first = "") =>
        GameProcess.Run<CampaignRide>("campaign-ride", level, skill, DayOf(level), "1", $"{rides}", first);
}
