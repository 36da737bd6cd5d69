using Driver;
using Game.Client;

namespace Benchmarks.Days;

/// <summary>
/// Lets scripted players live their first days with the game and prints the results beside what the game data's README promises.
/// </summary>
public static class DaysReport
{
    private const int Days = 10, Lives = 4;
    private const string Skill = "fair";

    /// <param name="args">"days=N", "lives=N" and a skill, in any order.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        int days = Number("days", Days), lives = Number("lives", Lives);
        string skill = args.FirstOrDefault(arg => arg is "careless" or "good") ?? Skill;
        var all = new List<DayRecord>();
        Parallel.For(1, lives + 1, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed =>
        {
            List<DayRecord> life = SimulatedDays.Live(seed, days, skill);
            lock (all)
                all.AddRange(life);
        });

        Console.WriteLine("day  won/rides   a ride   coins    gear  skills  gems  parts merges  idle |  levels    driver      gear     grade  skills   karts  season  attack health");
        foreach (IGrouping<int, DayRecord> day in all.GroupBy(day => day.Day).OrderBy(day => day.Key))
            Print(day.Key, [.. day]);
        Sources("coins", day => day.Coins);
        Sources("gems", day => day.Gems);
        Sources("designs", day => day.Designs);
        Sources("parts", day => day.Gear);
        Console.WriteLine($"the first boss was beaten in fight {string.Join(", ", all.Where(day => day.Day == 1).Select(day => day.FirstBossFights.IndexOf(true) + 1))} (0: not on the first day)");
        Console.WriteLine($"bought: {string.Join(", ", all.SelectMany(day => day.Purchases.Select(what => (day.Day, what))).GroupBy(buy => buy.what).Select(buy => $"{buy.Key} on day {string.Join(' ', buy.Select(one => one.Day).Order())}"))}");
        foreach (IGrouping<string, int> fault in all.SelectMany(day => day.Faults.Select(text => (text, day.Day))).GroupBy(fault => fault.text, fault => fault.Day).OrderByDescending(fault => fault.Count()))
            Console.WriteLine($"{fault.Count()} times, first on day {fault.Min()}: {fault.Key}");

        void Sources(string what, Func<DayRecord, Dictionary<Source, int>> sums) => Console.WriteLine($"{what} a day: " + string.Join(", ",
            all.SelectMany(sums).GroupBy(sum => sum.Key, sum => sum.Value).OrderByDescending(sum => sum.Sum()).Select(sum => $"{sum.Key} {sum.Sum() / all.Count}")));

        int Number(string name, int usual) =>
            args.FirstOrDefault(arg => arg.StartsWith($"{name}=", StringComparison.Ordinal)) is { } arg ? int.Parse(arg[(name.Length + 1)..]) : usual;
    }

    private static void Print(int day, IReadOnlyList<DayRecord> lives)
    {
        var told = TypicalProgress.Ways.FirstOrDefault(way => way.Days == day);
        Console.WriteLine($"{day,3}{Mean(life => life.Won),6:0.0}/{Mean(life => life.Rides),-4:0}{lives.Sum(life => life.Coins.GetValueOrDefault(Source.RoundResult)) / Math.Max(1, lives.Sum(life => life.Rides)),8}" +
            $"{Sum(life => life.Coins),8:0}{Mean(life => life.CoinsSpent.GetValueOrDefault(Source.LevelUp)),8:0}{Mean(life => life.CoinsSpent.GetValueOrDefault(Source.Talents)),8:0}" +
            $"{Sum(life => life.Gems),6:0}{Sum(life => life.Gear) - Merges(),7:0}{Merges(),7:0.0}{Mean(life => life.IdleReturns),6:0.0} |" +
            Beside(life => life.Levels, told.Levels) + Beside(life => life.DriverLevel, told.AccountLevel) + Beside(life => life.GearLevel, told.GearLevel) +
            Beside(life => life.Grade, told.Grade) + $"{Mean(life => life.Talents),8:0}" + Beside(life => life.Vehicles, told.Vehicles) + $"{Mean(life => life.SeasonLevel),6:0}{Mean(life => life.Attack),8:0}{Mean(life => life.Health),7:0}");

        double Sum(Func<DayRecord, Dictionary<Source, int>> sums) => Mean(life => sums(life).Values.Sum());

        double Merges() => Mean(life => life.Gear.GetValueOrDefault(Source.Merge));

        double Mean(Func<DayRecord, double> value) => lives.Average(value);

        string Beside(Func<DayRecord, double> value, float wanted) => $"{Mean(value),6:0.0}{(told.Days == 0 ? "" : $"({wanted})"),-4}";
    }
}
