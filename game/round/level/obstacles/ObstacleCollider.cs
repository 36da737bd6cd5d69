using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>What the kart finds when it drives into an obstacle.</summary>
public abstract class ObstacleCollider : Component
{
    public abstract int Damage { get; }

    /// <summary>Metres a second that the kart loses.</summary>
    public abstract int Braking { get; }

    /// <summary>Breaks it, with its effect at a place. Its colliders are off from then on.</summary>
    public abstract void Kill(Vector3 position);
}
