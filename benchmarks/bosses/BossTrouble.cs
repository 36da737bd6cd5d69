using Game.Client.Round;

namespace Benchmarks.Bosses;

/// <summary>How a fight went in the middle of which something happened.</summary>
public sealed record BossTrouble
{
    public int Seed { get; init; }
    public string Level { get; init; } = "";
    public string Boss { get; set; } = "";

    /// <summary>One of <see cref="TroubledFight.Troubles"/>.</summary>
    public string Trouble { get; init; } = "";

    /// <summary>"beaten", "away" when a small one was left behind, "dead" when the kart was, or "exit".</summary>
    public string End { get; set; } = "";
    public int Drops { get; set; }

    /// <summary>Pickups that counted, by their kind.</summary>
    public Dictionary<CollectableType, int> Credited { get; set; } = [];
    public HashSet<string> Faults { get; } = [];
}
