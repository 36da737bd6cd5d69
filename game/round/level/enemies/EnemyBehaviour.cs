using Engine;
using Game.Client.Presets;

namespace Game.Client.Round.Enemy;

/// <summary>An enemy, on foot or in a vehicle.</summary>
public abstract class EnemyBehaviour : Component
{
    public EnemyType EnemyType { get; protected set; }

    public PresetEnemyConfig Config { get; protected set; } = new();

    /// <summary>What it costs the kart to run into it.</summary>
    public int Damage { get; protected set; }

    /// <param name="isHeroKilled">Counts as the player's kill.</param>
    public abstract void Kill(AbilityId abilityId, bool isHeroKilled, bool isAnimated);

    public abstract void OnCollided(KartBehaviour kartBehaviour);
}
