/*
 * Simulates several lives in parallel and prints one table row per day, averaged over the lives,
 * followed by summaries of all days. Print gives each life its own seed and gathers the day
 * records in one list, guarded by a lock. The list is in the order in which the lives finish, so
 * everything after it groups by day, source or text. The columns of the table expect records of a
 * single day, which the grouping in Print provides.
 */
using Driver;
using Game.Client;

namespace Benchmarks.Days;

/// <summary>
/// Lets scripted players live their first days with the game and prints the results beside what the game data's README promises.
/// </summary>
public static class DaysReport
{
    /// <summary>
    /// Used when the arguments give no numbers of their own.
    /// </summary>
    private const int Days = 10, Lives = 4;
    private const string Skill = "fair";

    /// <summary>The lives of one day. What the game data's README promises stands in brackets.</summary>
    private static readonly Table<List<DayRecord>> Table = new(
        ("day", 3, lives => $"{lives[0].Day}"),
        ("won", 6, lives => $"{lives.Average(life => life.Won):0.0}"),
        ("/rides", -7, lives => $"/{lives.Average(life => life.Rides):0}"),
        ("a ride", 6, lives =>
            $"{lives.Sum(life => life.Coins.GetValueOrDefault(Source.RoundResult)) / Math.Max(1, lives.Sum(life => life.Rides))}"),
        ("coins", 8, lives => $"{Sum(lives, life => life.Coins):0}"),
        ("gear", 8, lives => $"{lives.Average(life => life.CoinsSpent.GetValueOrDefault(Source.LevelUp)):0}"),
        ("skills", 8, lives => $"{lives.Average(life => life.CoinsSpent.GetValueOrDefault(Source.Talents)):0}"),
        ("gems", 6, lives => $"{Sum(lives, life => life.Gems):0}"),
        ("parts", 7, lives => $"{Sum(lives, life => life.Gear) - Merges(lives):0}"),
        ("merges", 7, lives => $"{Merges(lives):0.0}"),
        ("idle", 6, lives => $"{lives.Average(life => life.IdleReturns):0.0}"),
        (" |", -2, _ => " |"),
        ("levels", 10, lives => Beside(lives, life => life.Levels, way => way.Levels)),
        ("driver", 10, lives => Beside(lives, life => life.DriverLevel, way => way.AccountLevel)),
        ("gear", 10, lives => Beside(lives, life => life.GearLevel, way => way.GearLevel)),
        ("grade", 10, lives => Beside(lives, life => life.Grade, way => way.Grade)),
        ("skills", 8, lives => $"{lives.Average(life => life.Talents):0}"),
        ("karts", 10, lives => Beside(lives, life => life.Vehicles, way => way.Vehicles)),
        ("season", 8, lives => $"{lives.Average(life => life.SeasonLevel):0}"),
        ("attack", 8, lives => $"{lives.Average(life => life.Attack):0}"),
        ("health", 7, lives => $"{lives.Average(life => life.Health):0}"));

    /// <param name="args">"days=N", "lives=N" and a skill, in any order.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int days = Number("days", Days), lives = Number("lives", Lives);
        // Only the two other skills are looked for; "fair" and any unknown word both end at the
        // default.
        string skill = args.FirstOrDefault(arg => arg is "careless" or "good") ?? Skill;
        var all = new List<DayRecord>();
        // The upper bound is exclusive, so four lives get the seeds 1 to 4. The same seeds are
        // used in each run, which keeps runs comparable.
        Parallel.For(1, lives + 1, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed =>
        {
            List<DayRecord> life = SimulatedDays.Live(seed, days, skill);
            lock (all)
                all.AddRange(life);
        });

        Console.WriteLine(Table.Head);
        // Each group holds one day of all lives, and so makes one row.
        foreach (IGrouping<int, DayRecord> day in all.GroupBy(day => day.Day).OrderBy(day => day.Key))
            Console.WriteLine(Table.Row([.. day]));
        Sources("coins", day => day.Coins);
        Sources("gems", day => day.Gems);
        Sources("designs", day => day.Designs);
        Sources("parts", day => day.Gear);
        // One number per life: IndexOf counts from 0 and gives -1 if there was no victory, so
        // fights lost, lost, won become 3, and a day without a win becomes 0.
        IEnumerable<int> firstBosses = all.Where(day => day.Day == 1).Select(day => day.FirstBossFights.IndexOf(true) + 1);
        Console.WriteLine($"the first boss was beaten in fight {string.Join(", ", firstBosses)} (0: not on the first day)");
        // A day is repeated for each life that bought the same thing then, so "1 1 3" stands for
        // three purchases.
        IEnumerable<string> purchases = all.SelectMany(day => day.Purchases.Select(what => (day.Day, what)))
            .GroupBy(buy => buy.what, buy => buy.Day)
            .Select(buys => $"{buys.Key} on day {string.Join(' ', buys.Order())}");
        Console.WriteLine($"bought: {string.Join(", ", purchases)}");
        // The most frequent faults come first, each with the earliest day on which it appeared in
        // any life.
        IEnumerable<IGrouping<string, int>> faults = all.SelectMany(day => day.Faults.Select(text => (text, day.Day)))
            .GroupBy(fault => fault.text, fault => fault.Day)
            .OrderByDescending(fault => fault.Count());
        foreach (IGrouping<string, int> fault in faults)
            Console.WriteLine($"{fault.Count()} times, first on day {fault.Min()}: {fault.Key}");

        // Prints the average of each source per day record, the largest first. The division is one
        // of whole numbers: 1000 coins over 40 records give 25, and a source with fewer than 40
        // shows as 0.
        void Sources(string what, Func<DayRecord, Dictionary<Source, int>> sums)
        {
            IEnumerable<string> shares = all.SelectMany(sums)
                .GroupBy(sum => sum.Key, sum => sum.Value)
                .OrderByDescending(sum => sum.Sum())
                .Select(sum => $"{sum.Key} {sum.Sum() / all.Count}");
            Console.WriteLine($"{what} a day: {string.Join(", ", shares)}");
        }

        // Finds the first argument that starts with the name and "=", and reads the rest as a
        // number: "days=5" gives 5.
        int Number(string name, int usual) =>
            args.FirstOrDefault(arg => arg.StartsWith($"{name}=", StringComparison.Ordinal)) is { } arg
                ? int.Parse(arg[(name.Length + 1)..])
                : usual;
    }

    /// <summary>
    /// Adds up all sources within a life before averaging over the lives.
    /// </summary>
    private static double Sum(List<DayRecord> lives, Func<DayRecord, Dictionary<Source, int>> sums) =>
        lives.Average(life => sums(life).Values.Sum());

    /// <summary>
    /// Gear counts merged pieces among those gained, so the "parts" column subtracts this: 12
    /// pieces with 3 from merging show as 9 parts and 3.0 merges.
    /// </summary>
    private static double Merges(List<DayRecord> lives) => lives.Average(life => life.Gear.GetValueOrDefault(Source.Merge));

    /// <summary>
    /// Puts the promised value in brackets behind the average of the lives: 3 and 4 with a promise
    /// of 5 give "3.5(5)". The day is taken from the first record, so all must be of the same day.
    /// On a day without a promise the average stands alone.
    /// </summary>
    private static string Beside(List<DayRecord> lives, Func<DayRecord, double> value, Func<TypicalProgress.Way, float> promised)
    {
        string wanted = TypicalProgress.Ways.Where(way => way.Days == lives[0].Day).Select(way => $"({promised(way)})").FirstOrDefault("");
        return $"{lives.Average(value):0.0}{wanted}";
    }
}
