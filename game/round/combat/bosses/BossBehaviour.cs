using Engine;

namespace Game.Client.Round.Boss;

/// <summary>A boss on the road.</summary>
public class BossBehaviour : Component
{
    public BossGameplay Gameplay { get; } = new();

    public BossShield Shield { get; } = new();

    public bool IsAlive => Gameplay.IsAlive;

    /// <summary>The kart has touched it. It counts once.</summary>
    public bool IsHeroCollided { get; private set; }

    public void OnHeroCollided() => IsHeroCollided = true;
}
