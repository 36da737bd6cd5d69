namespace Benchmarks.Soak;

/// <summary>What one ride of a long run left behind, measured in the lobby after it.</summary>
public sealed record SoakRide
{
    public int Seed { get; init; }
    public string Level { get; init; } = "";

    /// <summary>How it ended: "won", "dead", "exit" or "quit".</summary>
    public string End { get; init; } = "";
    public double Seconds { get; init; }
    public double Megabytes { get; init; }

    /// <summary>By the window or the thing that they belong to.</summary>
    public Dictionary<string, int> Objects { get; init; } = [];
    public List<string> Faults { get; init; } = [];

    /// <summary>The last commands before the first fault.</summary>
    public List<string> Way { get; init; } = [];
}
