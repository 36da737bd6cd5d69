using Core.Client.Context;
using Game.Client.Boss;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Boss;

/// <summary>Protects a boss from damage, for a set time or until the shield's own health is gone.</summary>
public sealed class BossShield : BossElement
{
    [FromContext] private readonly EnemyModule _enemyModule = null!;

    private BossBehaviour _behaviour = null!;

    public int Health { get; private set; }

    public int MaxHealth { get; private set; }

    /// <summary>Seconds until the shield ends.</summary>
    public float Timer { get; private set; }

    public bool IsShield { get; private set; }

    public override void Setup(IClientContext context, BossBehaviour behaviour) => _behaviour = behaviour;

    public override void Reset() => (Timer, Health, IsShield) = (0, 0, false);

    public void AddShield(BossAbilityConfig config)
    {
        if (config.Time > 0)
        {
            (Timer, Health, MaxHealth) = (config.Time, 0, 0);
        }
        else if (config.Health > 0)
        {
            int health = (int)(config.Health * _behaviour.Gameplay.MaxHealth);
            (Timer, Health, MaxHealth) = (0, health, health);
        }
    }

    public void Simulate(float dt)
    {
        Timer = Math.Max(0, Timer - dt);
        bool isUp = Timer > 0 || Health > 0;
        if (isUp != IsShield)
            _behaviour.Markup.Shield.Show(isUp);
        IsShield = isUp;
    }

    /// <summary>Damages the shield. Damage beyond the shield's health doesn't reach the boss.</summary>
    public void ApplyDamage(int damage)
    {
        if (Health > 0)
            _enemyModule.OnEnemyDamaged(_behaviour, damage, damage, MaxHealth);
        Health = Math.Max(0, Health - damage);
        Simulate(0);
        if (IsShield)
            _behaviour.Markup.Shield.Hit(MaxHealth > 0 ? 1 - Health / (float)MaxHealth : 0);
    }
}
