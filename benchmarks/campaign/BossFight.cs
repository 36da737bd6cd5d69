namespace Benchmarks.Campaign;

/// <summary>How one boss fight of a ride went.</summary>
public sealed record BossFight
{
    public string Boss { get; init; } = "";

    /// <summary>The kart's health when the fight began, and the most that it was below that.</summary>
    public double Health { get; init; }
    public double Hurt { get; set; }
    public double Seconds { get; set; }

    /// <summary>The part of its health that the boss still had, 0 to 1.</summary>
    public double Left { get; set; }

    /// <summary>"won", "lost", or "away" when a small boss was not beaten in time.</summary>
    public string End { get; set; } = "";
}
