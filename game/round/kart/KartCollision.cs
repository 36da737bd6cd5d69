/*
 * Finds what the kart touches and applies the consequences to both sides. SimulateEnemies tests a
 * sphere around the kart for enemies and bosses, while SimulateObstacles sweeps a sphere along the
 * kart's last attempted movement. Each hit goes to the RunInto overload for its type, which passes
 * on damage, sideways push, braking, sound and statistics. The query buffers are fields, reused by
 * each call, so a loop may only read the first count entries.
 */
using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Handles the kart's collisions with enemies and obstacles.</summary>
public sealed class KartCollision : KartElement
{
    /// <summary>
    /// A query can fill at most this many entries, which limits the hits handled in one call.
    /// </summary>
    private const int BufferSize = 16;
    private const float EnemyNearRadius = 4;
    private const float EnemyNearTopSpeed = 30;
    private const float EnemyNearCooldown = 2;
    private const float BossStrafeDistance = 3;
    private const float StrafeRadiusMin = 0.01f;

    private static readonly AudioType[] EnemyNearSounds = [AudioType.EnemyNear01, AudioType.EnemyNear02];

    [FromContext] private readonly InputModule _inputModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    [FromContext] private readonly CameraModule _cameraModule = null!;
    private readonly Stopwatch _timerEnemyNear = Stopwatch.StartNew();
    private readonly Hit[] _hits = new Hit[BufferSize];
    private readonly Collider[] _colliders = new Collider[BufferSize];
    private readonly Collider[] _colliderNear = new Collider[1];
    private KartBehaviour _kart = null!;

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _kart = behaviour;

    public void SimulateEnemies(float dt)
    {
        Vector3 position = _kart.Transform.Position;
        int mask = 1 << LayersConfig.EnemyCommon.Id;
        int count = Physics.OverlapSphere(position, _kart.Controller.Radius, mask, _colliders);
        for (int i = 0; i < count; i++)
        {
            // An enemy earlier in this list may have exploded and killed this one.
            if (!_colliders[i].IsActiveAndEnabled)
                continue;
            if (_colliders[i].Get<EnemyBehaviour>() is { } enemy)
                RunInto(enemy);
            else if (_colliders[i].Get<BossBehaviour>() is { IsAlive: true, IsHeroCollided: false } boss)
                RunInto(boss);
        }
        Array.Clear(_colliders);

        // The timer and the speed are tested first, so the wider query only runs when a sound may
        // play at all. One slot is enough for its result, because only the presence of an enemy
        // matters.
        if (_timerEnemyNear.ElapsedSeconds() >= EnemyNearCooldown && _kart.Dynamics.Speed <= EnemyNearTopSpeed
            && Physics.OverlapSphere(position, EnemyNearRadius, mask, _colliderNear) > 0)
        {
            AudioEvent.Play(Chance.Pick(EnemyNearSounds));
            _timerEnemyNear.Restart();
        }
        Array.Clear(_colliderNear);
    }

    public void SimulateObstacles(float dt)
    {
        Vector3 move = _kart.Movement.Move, position = _kart.Transform.Position;
        int layer = LayersConfig.ObstacleDestroyable.Id;
        // Move covers falling and strafing too, so the sweep follows the real path. Its reach is
        // twice that step: a Move 0.3 long is checked 0.6 ahead.
        int count = Physics.SphereCast(position, _kart.Controller.Radius, move, move.Length() * 2, 1 << layer, _hits);
        for (int i = 0; i < count; i++)
        {
            Collider collider = _hits[i].Collider;
            // An obstacle can have several colliders; when the first one was hit, the obstacle broke and the others were switched off.
            if (!collider.IsActiveAndEnabled)
                continue;
            if (collider.Get<ObstacleCollider>() is { } obstacle)
            {
                RunInto(obstacle, position);
            }
            else if (collider.Get<EnemyBehaviour>() is { } enemy)
            {
                RunInto(enemy);
                _statisticModule.OnCollidedEnemy(enemy.EnemyType);
            }
        }
        Array.Clear(_hits);
    }

    /// <summary>
    /// Applies only the kart's side of the contact. The enemy stays alive here; RunInto kills it
    /// afterwards.
    /// </summary>
    public void OnEnemyCollided(EnemyBehaviour enemy)
    {
        // The push needs both a radius above the minimum and a shoving kind; the damage is dealt
        // either way.
        if (enemy.Config.StrafeRadius > StrafeRadiusMin && enemy.Kind.IsShoving)
            _inputModule.Strafe(enemy.Config.StrafeRadius);
        _kart.Hero.ApplyDamage(enemy.Damage, DamageSource.Enemy);
    }

    private void RunInto(EnemyBehaviour enemy)
    {
        OnEnemyCollided(enemy);
        enemy.OnCollided(_kart);
        enemy.Kill(AbilityId.Undefined, true, true);
    }

    private void RunInto(BossBehaviour boss)
    {
        boss.OnHeroCollided();
        AudioEvent.Play(AudioType.RoundObstacleImpact);
        _inputModule.Strafe(BossStrafeDistance);
    }

    private void RunInto(ObstacleCollider obstacle, Vector3 position)
    {
        // Both values are read before Kill, so the braking and damage below don't depend on the
        // state in which Kill leaves the obstacle.
        int damage = obstacle.Damage, braking = obstacle.Braking;
        obstacle.Kill(position);
        _cameraModule.Shake();
        _kart.Movement.SlowDown(braking);
        _kart.Hero.ApplyDamage(damage, DamageSource.Obstacle);
        AudioEvent.Play(AudioType.RoundObstacleImpact);
        _statisticModule.OnCollidedObstacle();
    }
}
