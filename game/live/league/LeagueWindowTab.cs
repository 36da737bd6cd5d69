namespace Game.Client;

public enum LeagueWindowTab
{
    Undefined = -1,

    /// <summary>The table around the player.</summary>
    Local = 0,

    /// <summary>All divisions.</summary>
    Global = 1,

    /// <summary>Unused: this page doesn't exist yet.</summary>
    World = 2,
}
