using Engine;

namespace Game.Client.Round;

/// <summary>The player's kart.</summary>
public sealed class KartBehaviour : Component
{
    public KartDynamics Dynamics { get; } = new();
}
