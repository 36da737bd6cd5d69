namespace Game.Client.Season;

/// <summary>The pages of the season window.</summary>
public enum SeasonTab
{
    Undefined = -1,
    Missions = 0,
    Rewards = 1,
    Daily = 2,
}
