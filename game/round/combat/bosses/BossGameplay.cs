using Core.Client.Context;
using Engine;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Boss;

/// <summary>A boss's health, and what happens when it reaches 0.</summary>
public sealed class BossGameplay : BossElement
{
    /// <summary>
    /// How strongly a hit lights the boss up, and the least number of seconds between two such flashes: under steady fire its
    /// colours must stay visible.
    /// </summary>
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

    /// <summary>Whether the kart has run into the boss; only the first time pushes it aside.</summary>
    public bool IsHeroCollided { get; private set; }

    /// <summary>Calculates the boss's health from the difficulty of the sector in which it waits.</summary>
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

    /// <param name="abilityId">The ability that has beaten the boss; Undefined when it only stays behind.</param>
    public void Kill(AbilityId abilityId)
    {
        Health = 0;
        _enemyModule.IncrementKillScore();
        _statisticModule.OnEnemyKill(abilityId);
        _statisticModule.OnBossKill(_behaviour.IsMini);
        _heroModule.OnHeroKillEnemy();
        _behaviour.Markup.SetDeath();
        // First the road ahead is filled anew, then the prize falls onto it.
        _bossModule.OnBossKilled(_behaviour, abilityId != AbilityId.Undefined);
        _behaviour.OnDeath(abilityId);
    }

    private void Flash()
    {
        if (Time.Now < _nextFlash)
            return;
        _nextFlash = Time.Now + FlashPeriod;
        _behaviour.Markup.Figure.Flash(HitFlash);
    }
}
