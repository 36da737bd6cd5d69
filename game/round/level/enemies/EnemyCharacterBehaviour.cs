/*
 * Turns hits on a walking enemy into lost health, statistics and death, and links its movement to
 * its figure. ApplyDamage calls Kill of the base class once health is used up, and Kill calls back
 * OnKilledByHero. In a physics step the controller moves the body first, then its direction and
 * alert state go to the figure.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Weapon;

namespace Game.Client.Round.Enemy;

/// <summary>An enemy on foot: walks, can be shot at, and bursts.</summary>
public sealed class EnemyCharacterBehaviour : EnemyBehaviour, ITarget, IContactListener
{
    private static readonly AudioType[] AudioEnemyDeath = [AudioType.EnemyCollision01, AudioType.EnemyCollision02];

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;

    private readonly EnemyController _enemyController = new();

    public EnemyFigure Figure { get; set; } = null!;

    /// <summary>Weapons aim at its chest.</summary>
    public Transform TransformAim { get; set; } = null!;

    public override Vector3 Position => TransformAim.Position;

    public bool ShowTargetMarker() => true;

    public void HideTargetMarker()
    {
    }

    public bool ApplyDamage(AbilityId abilityId, int realDamage)
    {
        if (IsDead || realDamage <= 0 || Health <= 0)
            return false;
        // With 30 health left, a hit of 50 counts as 30 for the hero and the statistics; the enemy
        // module gets both numbers.
        int clampedDamage = Math.Min(Health, realDamage);
        _heroModule.OnHeroDamageEnemy(clampedDamage);
        EnemyModule.OnEnemyDamaged(this, clampedDamage, realDamage, MaxHealth);
        _statisticModule.OnDamageDealt(abilityId, clampedDamage);
        Health -= clampedDamage;
        if (Health <= 0)
            Kill(abilityId, true, true);
        else
            Figure.Flinch();
        return true;
    }

    /// <summary>A hit that makes the enemy stand still and white for a moment. If it was deadly, the enemy dies only after that.</summary>
    public bool ApplyFreezingDamage(AbilityId abilityId, int damage, float seconds)
    {
        // Set before the damage, because a deadly hit starts the death visual inside ApplyDamage.
        Visual.Delay = seconds;
        bool counts = ApplyDamage(abilityId, damage);
        // A survivor must not carry the delay into a later death.
        if (!IsDead)
            Visual.Delay = 0;
        if (counts)
            Figure.Freeze(seconds);
        return counts;
    }

    public override void Revive()
    {
        base.Revive();
        // Setup of the controller doesn't clear a stop, so an enemy that died touching the kart
        // would stand still in its next life.
        _enemyController.Resume();
        Figure.Revive();
    }

    public override void OnCollided(KartBehaviour kartBehaviour) => Visual.Ram(kartBehaviour);

    /// <summary>An enemy that touches the kart stops, so that it doesn't push the kart.</summary>
    public void OnContactBegan(in Contact contact) => _enemyController.Stop();

    public void OnContactEnded(in Contact contact) => _enemyController.Resume();

    /// <summary>
    /// Added on creation, not in Setup: the list is kept across lives and would grow with each one.
    /// </summary>
    protected override void OnCreated() => AddElements(_enemyController, new EnemySpecial());

    protected override void OnFixedUpdated()
    {
        if (IsDead)
            return;
        _enemyController.Walk();
        (Figure.Direction, Figure.IsAlert) = (_enemyController.Direction, _enemyController.IsTriggered);
    }

    protected override void OnKilledByHero(AbilityId abilityId)
    {
        // Kill has already set IsDead here, so damage caused by the remains can't kill this enemy
        // again.
        Kind.Remains?.Invoke(Sector.Obstacles, this);
        _audioModule.SimplePlay(Chance.Pick(AudioEnemyDeath));
        EnemyModule.IncrementKillScore();
        _statisticModule.OnEnemyKill(abilityId);
        _statisticModule.OnEnemyKill(EnemyType);
        _heroModule.OnHeroKillEnemy();
    }
}
