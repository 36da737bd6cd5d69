namespace Game.Client;

/// <summary>One division of the league, and the part of its table around the player.</summary>
public class League(LeagueConfig config, int minPoints, int recordsCount, LeagueCalculator calculator)
{
    public LeagueConfig Config { get; } = config;

    public int MinPoints { get; } = minPoints;

    public int MaxPoints => Config.MaxPoints;

    /// <summary>The player's points in this division; at least its minimum.</summary>
    public int HeroPoints { get; private set; }

    /// <summary>The number of players in the table.</summary>
    public int LocalPlayers { get; private set; }

    /// <summary>The number of players in this division all over the world.</summary>
    public int GlobalPlayers { get; private set; }

    public IReadOnlyList<LeagueRecord> Records { get; private set; } = [];

    public void Refresh(int heroPoints, int ticks)
    {
        HeroPoints = Math.Max(heroPoints, MinPoints);
        LocalPlayers = Config.LocalPlayersStart + Config.LocalPlayersIncrement * ticks;
        GlobalPlayers = Config.GlobalPlayersStart + Config.GlobalPlayersIncrement * ticks;
        Records = calculator.CreateRecords(this, HeroPoints, ticks, recordsCount);
    }

    /// <summary>The player's position between the lowest and the highest points of the division, 0 to 1.</summary>
    public float CalculateHeroPercentileFactor() =>
        MaxPoints == MinPoints ? 1 : Math.Clamp((HeroPoints - MinPoints) / (float)(MaxPoints - MinPoints), 0, 1);

    /// <summary>The player's position in per cent, as in "top 20 %".</summary>
    public float CalculateHeroPercentile() =>
        Config.PercentileMin + (Config.PercentileMax - Config.PercentileMin) * CalculateHeroPercentileFactor();
}
