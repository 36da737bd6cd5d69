using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>Tells the kart what happens when it drives into an obstacle.</summary>
public sealed class ObstacleCollider : Component
{
    private ObstacleDestroyable? _obstacleDestroyable;

    public int Damage => _obstacleDestroyable?.Damage ?? 0;

    /// <summary>Metres per second that the kart loses in the collision.</summary>
    public int Braking => _obstacleDestroyable?.Braking ?? 0;

    public void Setup(ObstacleDestroyable obstacleDestroyable) => _obstacleDestroyable = obstacleDestroyable;

    /// <summary>Breaks the obstacle and shows that at the given place. Its colliders are off afterwards.</summary>
    public void Kill(Vector3 position) => _obstacleDestroyable?.Kill(position);
}
