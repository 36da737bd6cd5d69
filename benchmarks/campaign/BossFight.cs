namespace Benchmarks.Campaign;

/// <summary>How a fight of a ride went.</summary>
public sealed record BossFight
{
    public string Boss { get; init; } = "";

    /// <summary>The kart's, when it began, and what it has lost at most.</summary>
    public double Health { get; init; }
    public double Hurt { get; set; }
    public double Seconds { get; set; }

    /// <summary>The share of the boss's health that was left.</summary>
    public double Left { get; set; }

    /// <summary>"won", "lost", or "away" when a small boss was not beaten in time.</summary>
    public string End { get; set; } = "";
}
