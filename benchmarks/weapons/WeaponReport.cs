namespace Benchmarks.Weapons;

/// <summary>Checks that each ability does as much damage as its data promises, at any frame rate.</summary>
public static class WeaponReport
{
    private const double Tolerance = 0.1;
    private static readonly int[] Rates = [30, 120];

    /// <summary>A line for the trials of an ability's level, one for each frame rate.</summary>
    private static readonly Table<WeaponTrial[]> Table = new(
        ("ability", -32, trials => trials[0].Ability),
        ("level", 6, trials => $"{trials[0].Level}"),
        ("promised", 10, trials => $"{trials[0].Promised:0.0}"),
        ($"at {Rates[0]}", 10, trials => $"{trials[0].Actual:0.0}"),
        ("off", 7, trials => $"{trials[0].Deviation:+0%;-0%;0%}"),
        ($"at {Rates[1]}", 10, trials => $"{trials[1].Actual:0.0}"),
        ("off", 7, trials => $"{trials[1].Deviation:+0%;-0%;0%}"),
        ("", 0, trials => IsRight(trials) ? "" : "   <--"));

    /// <param name="args">Names of abilities, without them all, and "window" to see the fights.</param>
    public static void Print(IReadOnlyList<string> args)
    {
        List<WeaponTrial>[] found = [.. Rates.AsParallel().AsOrdered()
            .Select(rate => GameProcess.Run<WeaponTrial>(["shooting-range", $"{rate}", .. args]))];
        Console.WriteLine(Table.Head);
        bool isGood = found[0].Count > 0;
        IEnumerable<WeaponTrial[]> pairs = found.SelectMany(trials => trials)
            .GroupBy(trial => (trial.Ability, trial.Level))
            .Select(group => group.ToArray());
        foreach (WeaponTrial[] trials in pairs)
        {
            // At one of the frame rates the range may have been left early.
            if (trials.Length < Rates.Length)
            {
                Console.WriteLine($"{trials[0].Ability} has no result at every frame rate");
                isGood = false;
                continue;
            }
            isGood &= IsRight(trials);
            Console.WriteLine(Table.Row(trials));
        }
        if (!isGood)
            Environment.ExitCode = 1;
    }

    private static bool IsRight(WeaponTrial[] trials) =>
        Array.TrueForAll(trials, trial => Math.Abs(trial.Deviation) <= Tolerance)
            && Math.Abs(trials[0].Deviation - trials[1].Deviation) <= Tolerance;
}
