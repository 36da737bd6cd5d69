using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Ability;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Weapon;

/// <summary>
/// A bullet. It flies straight on and hits everything within a radius that grows on the way. It can pierce several targets and
/// loses damage with each.
/// </summary>
public class ProjectileBullet : Projectile
{
    /// <summary>Seconds between the deaths of two targets that the same bullet has pierced.</summary>
    private const float BurstSpacing = 0.025f;

    /// <summary>The mass in kilograms for which the forces in the config were chosen.</summary>
    public const float Mass = 1.5f;

    private const float MinRadius = 0.1f;
    private const int BufferSize = 16;

    /// <summary>The layers that a bullet can hit. The kart, pickups and auras are not among them.</summary>
    private static readonly int Mask = Physics.Mask(
        LayersConfig.Road.Id, LayersConfig.EnemyCommon.Id, LayersConfig.EnemySpecial.Id,
        LayersConfig.Obstacle.Id, LayersConfig.ObstacleDestroyable.Id);

    private readonly Hit[] _hits = new Hit[BufferSize];
    private readonly SceneObject?[] _buffer = new SceneObject?[BufferSize];
    private ShootingWeapon _weapon = null!;
    private AbilityShootingConfig _config = new();
    private Vector3 _velocity;
    private Vector3 _firstPosition;
    private Vector3 _lastPosition;
    private int _bufferIndex;
    private int _pierced;
    private int _collisionCounter;
    private float _maxDistance;
    private float _timer;
    private bool _isOver;

    /// <summary>Seconds after which the bullet disappears, even if it could fly further.</summary>
    public float TimeLive { get; set; } = 2;

    public bool IsIgnoreRoad { get; set; }

    /// <summary>The radius in which the bullet hits. It grows with the distance flown, also beyond the normal range.</summary>
    protected float Radius => Math.Max(MinRadius, Maths.LerpFree(_config.ProjectileRadiusMin, _config.ProjectileRadiusMax,
        _config.MaxDistance > 0 ? Vector3.Distance(_firstPosition, Transform.Position) / _config.MaxDistance : 1));

    protected Vector3 Direction { get; private set; }

    /// <summary>Where the bullet is drawn: it moves in each frame, its collisions only in each physics step.</summary>
    protected Vector3 ShownPosition => _firstPosition + _velocity * _timer;

    protected GunLook Look => _weapon.Look;

    private float Travelled => _maxDistance > 0 ? Maths.Clamp01(Vector3.Distance(_firstPosition, Transform.Position) / _maxDistance) : 1;

    public override void Setup(ShootingWeapon weapon, Transform ejector, SettingsModule settingsModule, bool isAlternative)
    {
        (_weapon, _config, IsAlternative) = (weapon, weapon.Config, isAlternative);
        Vector3 direction = ejector.Forward + Deviate(_config.Spread);
        _velocity = Push(direction, _config);
        Direction = _velocity.Normalized();
        _collisionCounter = _config.MaxCollisions + settingsModule.Modifiers.GetExtraBulletCollision();
        _maxDistance = settingsModule.Modifiers.GetBulletRange(_config.MaxDistance);
        Damage = weapon.RollDamage(isAlternative);
        Array.Clear(_buffer);
        _bufferIndex = _pierced = 0;
        _timer = 0;
        _isOver = false;
        _firstPosition = _lastPosition = ejector.Position;
        Transform.SetPose(_firstPosition, Maths.LookRotation(Direction));
    }

    /// <summary>A random change of direction for a gun that isn't exact.</summary>
    /// <param name="spread">The largest change on each axis, in hundredths of the direction's length.</param>
    public static Vector3 Deviate(float spread)
    {
        float x = Chance.Range(-spread, spread), y = Chance.Range(-spread, spread);
        return new Vector3(x, y, Chance.Range(-spread, spread)) / 100;
    }

    /// <summary>The bullet's velocity, from the force in the config.</summary>
    public static Vector3 Push(Vector3 direction, AbilityShootingConfig config) =>
        direction * (Chance.Range(config.MinForce, config.MaxForce) * Time.FixedDelta / Mass);

    protected override void OnUpdated()
    {
        _timer += Time.Delta;
        if (_timer >= TimeLive)
            End();
    }

    protected override void OnFixedUpdated()
    {
        Transform.Position += _velocity * Time.FixedDelta;
        CheckHits();
        _lastPosition = Transform.Position;
    }

    protected override void Draw(World3D world)
    {
        if ((IsAlternative ? Look.TracerAlternative : Look.Tracer) is { } tracer)
            tracer.Draw(world, ShownPosition, Direction, Vector3.Distance(_firstPosition, ShownPosition));
    }

    private void CheckHits()
    {
        if (Travelled >= 1)
        {
            End();
            return;
        }
        Vector3 way = Transform.Position - _lastPosition;
        int count = Physics.SphereCast(_lastPosition, Radius, way, way.Length(), Mask, _hits);
        for (int i = 0; i < count && !_isOver; i++)
            Meet(_hits[i]);
        Array.Clear(_hits, 0, count);
    }

    private void Meet(in Hit hit)
    {
        SceneObject body = hit.Body;
        if (LayersConfig.IsRoad(body.Layer))
        {
            if (IsIgnoreRoad)
                return;
            _weapon.OnImpacted(hit.Point, Maths.LookRotation(hit.Normal));
            End();
        }
        else if (ApplyDamage(body, hit) && _collisionCounter <= 0)
        {
            End();
        }
    }

    /// <summary>Damages what was hit. True when the bullet stops or weakens there.</summary>
    private bool ApplyDamage(SceneObject body, in Hit hit)
    {
        if (Array.IndexOf(_buffer, body) >= 0)
            return false;
        if (body.Get<ITarget>() is not { } target)
            return true;
        bool counts = Look.Freeze > 0 && target is EnemyCharacterBehaviour enemy
            ? enemy.ApplyFreezingDamage(_weapon.AbilityId, Damage, Look.Freeze + _pierced++ * BurstSpacing)
            : target.ApplyDamage(_weapon.AbilityId, Damage);
        if (!counts)
            return false;
        _weapon.OnImpacted(hit.Point, Transform.Rotation);
        _buffer[_bufferIndex] = body;
        _bufferIndex = (_bufferIndex + 1) % BufferSize;
        Damage = (int)Math.Max(0, Damage - _config.CollisionDamageReduce * Damage);
        _collisionCounter--;
        return true;
    }

    private void End()
    {
        if (_isOver)
            return;
        _isOver = true;
        _weapon.OnDestroyed(this);
    }
}
