namespace Game.Client.Round.Level;

/// <summary>Dangers that appear on the road during the ride.</summary>
public enum ObstacleSpecialId
{
    /// <summary>Left behind by a wet enemy.</summary>
    WetPuddle = 0,
    Explosion = 1,

    /// <summary>Thrown by a boss.</summary>
    WetPuddleSimple = 2,
    Mine = 3,
}
