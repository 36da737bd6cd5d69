using Game.Client.Round;

namespace Benchmarks.Bosses;

/// <summary>The result of a boss fight that was disturbed, for example by a pause.</summary>
public sealed record DisturbedFightResult
{
    public int Seed { get; init; }
    public string Level { get; init; } = "";
    public string Boss { get; set; } = "";

    /// <summary>What disturbed the fight: one of <see cref="DisturbedFight.Troubles"/>.</summary>
    public string Trouble { get; init; } = "";

    /// <summary>"beaten", "away" when a small boss was left behind, "dead" when the kart was wrecked, or "exit".</summary>
    public string End { get; set; } = "";
    public int Drops { get; set; }

    /// <summary>The pickups that had their effect, by kind.</summary>
    public Dictionary<CollectableType, int> Credited { get; set; } = [];
    public HashSet<string> Faults { get; } = [];
}
