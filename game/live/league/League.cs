namespace Game.Client;

/// <summary>One tier of the league, with the rows of its table around the player.</summary>
public class League(LeagueConfig config, int minPoints, int recordsCount, LeagueCalculator calculator)
{
    public LeagueConfig Config { get; } = config;

    public int MinPoints { get; } = minPoints;

    public int MaxPoints => Config.MaxPoints;

    /// <summary>The player's points as this tier sees them: at least its minimum.</summary>
    public int HeroPoints { get; private set; }

    /// <summary>Places in the table.</summary>
    public int LocalPlayers { get; private set; }

    /// <summary>Players of this tier all over the world.</summary>
    public int GlobalPlayers { get; private set; }

    public IReadOnlyList<LeagueRecord> Records { get; private set; } = [];

    public void Refresh(int heroPoints, int ticks)
    {
        HeroPoints = Math.Max(heroPoints, MinPoints);
        LocalPlayers = Config.LocalPlayersStart + Config.LocalPlayersIncrement * ticks;
        GlobalPlayers = Config.GlobalPlayersStart + Config.GlobalPlayersIncrement * ticks;
        Records = calculator.CreateRecords(this, HeroPoints, ticks, recordsCount);
    }

    /// <summary>How far through the tier the player is, 0 to 1.</summary>
    public float CalculateHeroPercentileFactor() =>
        MaxPoints == MinPoints ? 1 : Math.Clamp((HeroPoints - MinPoints) / (float)(MaxPoints - MinPoints), 0, 1);

    /// <summary>"Top so many per cent."</summary>
    public float CalculateHeroPercentile() =>
        Config.PercentileMin + (Config.PercentileMax - Config.PercentileMin) * CalculateHeroPercentileFactor();
}
