namespace Benchmarks.Weapons;

/// <summary>Checks that each ability does as much damage as its data promises, at any frame rate.</summary>
public static class WeaponReport
{
    private const double Tolerance = 0.1;
    private static readonly int[] Rates = [30, 120];

    /// <param name="args">Names of abilities, without them all, and "window" to see the fights.</param>
    /// <returns>False when an ability is off by more than a tenth.</returns>
    public static bool Print(IReadOnlyList<string> args)
    {
        List<WeaponTrial>[] found = [.. Rates.AsParallel().AsOrdered().Select(rate => GameProcess.Run<WeaponTrial>(["shooting-range", $"{rate}", .. args]))];
        Console.WriteLine($"{"ability",-32}{"level",6}{"promised",10}{string.Concat(Rates.Select(rate => $"{$"at {rate}",10}{"",7}"))}");
        bool isGood = found.All(trials => trials.Count == found[0].Count && trials.Count > 0);
        foreach (WeaponTrial[] same in found.SelectMany(trials => trials).GroupBy(trial => (trial.Ability, trial.Level)).Select(group => group.ToArray()))
        {
            bool isRight = Array.TrueForAll(same, trial => Math.Abs(trial.Deviation) <= Tolerance)
                && Math.Abs(same[0].Deviation - same[^1].Deviation) <= Tolerance;
            isGood &= isRight;
            Console.WriteLine($"{same[0].Ability,-32}{same[0].Level,6}{same[0].Promised,10:0.0}" +
                $"{string.Concat(same.Select(trial => $"{trial.Actual,10:0.0}{trial.Deviation,7:+0%;-0%;0%}"))}{(isRight ? "" : "   <--")}");
        }
        return isGood;
    }
}
