namespace Game.Client.Round.Level;

/// <summary>What comes to lie on the road during the ride.</summary>
public enum ObstacleSpecialId
{
    /// <summary>A wet enemy's last trace.</summary>
    WetPuddle = 0,
    Explosion = 1,

    /// <summary>Thrown by a boss.</summary>
    WetPuddleSimple = 2,
    Mine = 3,
}
