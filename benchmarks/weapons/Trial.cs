namespace Benchmarks.Weapons;

/// <summary>What an ability promises and what it does: damage a second, or the factor by which it helps.</summary>
public sealed record Trial(string Ability, int Level, double Promised, double Actual)
{
    public double Deviation => Actual / Promised - 1;
}
