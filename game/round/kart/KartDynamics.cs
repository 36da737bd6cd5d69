namespace Game.Client.Round;

/// <summary>How the kart moves at the moment.</summary>
public sealed class KartDynamics
{
    /// <summary>Metres a second.</summary>
    public float Speed { get; set; }
}
