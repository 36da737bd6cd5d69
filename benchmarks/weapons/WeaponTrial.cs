namespace Benchmarks.Weapons;

/// <summary>
/// What an ability should do by its data, and what it really does: damage per second, or the factor by which it improves the
/// kart.
/// </summary>
public sealed record WeaponTrial(string Ability, int Level, double Promised, double Actual)
{
    public double Deviation => Actual / Promised - 1;
}
