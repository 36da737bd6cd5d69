namespace Game.Client;

public enum LeagueWindowTab
{
    Undefined = -1,

    /// <summary>The table round the player.</summary>
    Local = 0,

    /// <summary>All tiers.</summary>
    Global = 1,

    /// <summary>There is no such page yet.</summary>
    World = 2,
}
