using Game.Client;

namespace Benchmarks.Days;

/// <summary>What one day of play has brought, and how far the player is at its end.</summary>
public sealed record DayRecord
{
    public int Day { get; init; }
    public int Rides { get; set; }
    public int Won { get; set; }

    public Dictionary<Source, int> Coins { get; init; } = [];
    public Dictionary<Source, int> CoinsSpent { get; init; } = [];
    public Dictionary<Source, int> Gems { get; init; } = [];
    public Dictionary<Source, int> Designs { get; init; } = [];

    /// <summary>Pieces of equipment gained, by source; merged ones count too.</summary>
    public Dictionary<Source, int> Gear { get; init; } = [];

    /// <summary>After how many rides the player found nothing to equip, merge, learn, level up, open or claim.</summary>
    public int IdleReturns { get; set; }
    public List<string> Purchases { get; init; } = [];
    public int Levels { get; set; }
    public int DriverLevel { get; set; }
    public double GearLevel { get; set; }
    public double Grade { get; set; }
    public int Attack { get; set; }
    public int Health { get; set; }
    public int Talents { get; set; }
    public int Vehicles { get; set; }
    public int SeasonLevel { get; set; }

    /// <summary>Whether the player has won each fight with the first boss that holds the road.</summary>
    public List<bool> FirstBossFights { get; init; } = [];
    public List<string> Faults { get; init; } = [];
}
