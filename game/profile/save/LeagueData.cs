namespace Game.Client;

/// <summary>Reads and changes the saved progress in the league.</summary>
public class LeagueData(LocalProfile.League data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.League _data = data;

    /// <summary>When the league last moved on, in milliseconds since 1970; 0 before it has started.</summary>
    public long Timestamp => _data.Timestamp;

    public int Ticks => _data.Ticks;

    public int Points => _data.Points;

    public void SetTime(long timestamp, int ticks)
    {
        _data.Timestamp = timestamp;
        _data.Ticks = ticks;
        Save(true);
    }

    public void AddPoints(int points)
    {
        _data.Points += points;
        Save(true);
    }

    public void Reset()
    {
        _data.Points = 0;
        Save(true);
    }
}
