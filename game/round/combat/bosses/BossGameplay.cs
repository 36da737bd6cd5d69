using Core.Client.Context;
using Engine;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Boss;

/// <summary>A boss's health, and what becomes of everybody when it is used up.</summary>
public sealed class BossGameplay : BossElement
{
    /// <summary>Weak, and only so often: under steady fire it keeps its colours.</summary>
    private const float HitFlash = 0.1f, FlashPeriod = 0.5f;

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly BossModule _bossModule = null!;
    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;

    private BossBehaviour _behaviour = null!;
    private double _nextFlash;

    public int Damage { get; private set; }

    public int Health { get; private set; }

    public int MaxHealth { get; private set; }

    public bool IsAlive => Health > 0;

    /// <summary>The kart has touched it. It counts once.</summary>
    public bool IsHeroCollided { get; private set; }

    /// <summary>How hard it is follows from where it waits.</summary>
    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        _behaviour = behaviour;
        Health = MaxHealth = (int)(behaviour.SummaryConfig.Config.Health * behaviour.StartSector.HealthModifier);
        Damage = (int)(behaviour.SummaryConfig.Config.Damage * behaviour.StartSector.DamageModifier);
        IsHeroCollided = false;
    }

    public void OnHeroCollided() => IsHeroCollided = true;

    public bool ApplyDamage(AbilityId abilityId, int damage)
    {
        if (damage <= 0 || Health <= 0)
            return false;
        if (_behaviour.Shield.IsShield)
        {
            _statisticModule.OnDamageDealt(abilityId, damage);
            _behaviour.Shield.ApplyDamage(damage);
            return true;
        }
        int clampedDamage = Math.Min(Health, damage);
        _heroModule.OnHeroDamageEnemy(clampedDamage);
        _enemyModule.OnEnemyDamaged(_behaviour, clampedDamage, damage, MaxHealth);
        _statisticModule.OnDamageDealt(abilityId, clampedDamage);
        Health -= clampedDamage;
        if (Health == 0)
            Kill(abilityId);
        else
            Flash();
        return true;
    }

    /// <param name="abilityId">Undefined when nobody has beaten it.</param>
    public void Kill(AbilityId abilityId)
    {
        Health = 0;
        _enemyModule.IncrementKillScore();
        _statisticModule.OnEnemyKill(abilityId);
        _statisticModule.OnBossKill(_behaviour.IsMini);
        _heroModule.OnHeroKillEnemy();
        _behaviour.Markup.SetDeath();
        _behaviour.OnDeath(abilityId);
        _bossModule.OnBossKilled(_behaviour, abilityId != AbilityId.Undefined);
    }

    private void Flash()
    {
        if (Time.Now < _nextFlash)
            return;
        _nextFlash = Time.Now + FlashPeriod;
        _behaviour.Markup.Figure.Flash(HitFlash);
    }
}
