using Engine;

namespace Game.Client.Round.Boss;

/// <summary>A boss on the road.</summary>
public abstract class BossBehaviour : Component
{
    public abstract bool IsAlive { get; }

    /// <summary>The kart has touched it. It counts once.</summary>
    public bool IsHeroCollided { get; private set; }

    public void OnHeroCollided() => IsHeroCollided = true;
}
