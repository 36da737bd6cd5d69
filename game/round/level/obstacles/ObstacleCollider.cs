using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>What the kart finds when it drives into an obstacle.</summary>
public sealed class ObstacleCollider : Component
{
    private ObstacleDestroyable? _obstacleDestroyable;

    public int Damage => _obstacleDestroyable?.Damage ?? 0;

    /// <summary>Metres a second that the kart loses.</summary>
    public int Braking => _obstacleDestroyable?.Braking ?? 0;

    public void Setup(ObstacleDestroyable obstacleDestroyable) => _obstacleDestroyable = obstacleDestroyable;

    /// <summary>Breaks it, with its effect at a place. Its colliders are off from then on.</summary>
    public void Kill(Vector3 position) => _obstacleDestroyable?.Kill(position);
}
