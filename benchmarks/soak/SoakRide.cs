namespace Benchmarks.Soak;

/// <summary>The state of the game after one ride of a long run, measured in the lobby.</summary>
public sealed record SoakRide
{
    public int Seed { get; init; }
    public string Level { get; init; } = "";

    /// <summary>How the ride ended: "won", "dead", "exit" or "quit".</summary>
    public string End { get; init; } = "";
    public double Seconds { get; init; }
    public double Megabytes { get; init; }

    /// <summary>The number of objects, by the window or the object that they belong to.</summary>
    public Dictionary<string, int> Objects { get; init; } = [];
    public List<string> Faults { get; init; } = [];

    /// <summary>The last commands before the first fault.</summary>
    public List<string> Way { get; init; } = [];
}
