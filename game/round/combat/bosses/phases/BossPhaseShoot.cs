using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>The boss fires bursts of shots at the kart. Shots already fired fly on when the phase ends.</summary>
public sealed class BossPhaseShoot : BossPhaseBase
{
    private const int PoolSize = 10;

    /// <summary>Seconds from the last shot to the end of the phase.</summary>
    private const float Aftermath = 0.25f;

    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;

    private Pool<BossPhaseShootItem>? _poolProjectile;
    private RoadAhead _road = null!;
    private BossBehaviour _behaviour = null!;
    private BossAbilityConfig _config = new();
    private int _adjustCounter, _shotIndex, _shotCount, _shotRepeats;
    private float _shotCooldown, _shotCooldownRepeat, _shotTime;
    private bool _isComplete;

    public override bool IsComplete => _isComplete;

    /// <summary>The lines on the road that show where the shots will pass.</summary>
    public BossShotLines Lines { get; private set; } = null!;

    /// <summary>Seconds until the next burst; <see cref="float.MaxValue"/> during a burst and after the last one.</summary>
    public float SecondsToBurst => _shotCount == 0 && _shotRepeats < _config.Repeats
        ? Math.Max(0, _config.CooldownRepeat - _shotCooldownRepeat)
        : float.MaxValue;

    /// <summary>The damage of one shot, by the difficulty of the road where the phase began.</summary>
    public int Damage { get; private set; }

    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        _behaviour = behaviour;
        _road = new RoadAhead(_levelModule);
        Lines = Object.Add<BossShotLines>(lines => (lines.Road, lines.Boss) = (_road, behaviour));
        _poolProjectile ??= new Pool<BossPhaseShootItem>(BossTemplates.MakeShot, PoolSize);
    }

    public override void Enable(BossAbilityConfig config)
    {
        _config = config;
        Damage = (int)(config.Damage * (_levelModule.CurrentSector ?? _behaviour.StartSector).DamageModifier);
        _shotIndex = _shotCount = _shotRepeats = 0;
        _shotCooldown = _shotCooldownRepeat = 999;
        _shotTime = 0;
        _adjustCounter = Chance.Range(0, 10);
        _isComplete = false;
        Lines.Announce(config);
    }

    public override void Reset() => _isComplete = false;

    public override void Simulate(float dt)
    {
        if (_isComplete)
            return;
        _shotCooldownRepeat += dt;
        _shotTime += dt;
        _shotCooldown += dt;
        if (SecondsToBurst < BossPhase.AnnouncementTime)
            Lines.Announce(_config);
        if (_shotRepeats >= _config.Repeats)
        {
            _isComplete = _shotTime > Aftermath;
        }
        else if (_shotCount >= _config.Count)
        {
            (_shotCount, _shotCooldown, _shotCooldownRepeat) = (0, 999, 0);
            _shotRepeats++;
        }
        else if (_shotCooldownRepeat > _config.CooldownRepeat && _shotCooldown >= _config.Cooldown)
        {
            _shotCooldown = _shotTime = 0;
            _shotCount++;
            int line = TakeLine();
            if (_behaviour.Phase.IsCanShotSpeedRation)
                Shoot(line);
            else
                Lines.Skip(line);
            _shotIndex++;
        }
    }

    public void OnProjectileDestroyed(BossPhaseShootItem projectile, KartBehaviour? kart)
    {
        Lines.OnPassed(projectile.Line);
        if (kart != null)
            _effectModule.PlayOn(kart.Transform, KartEffects.Hit, projectile.Transform.Position - kart.Transform.Position);
        _poolProjectile!.Release(projectile);
    }

    protected override void OnDestroyed() => _poolProjectile?.Destroy();

    /// <summary>
    /// The line for the next shot: a sweep uses its lines one after another, back and forth; all other shots use the same line.
    /// </summary>
    private int TakeLine()
    {
        if (_config.SpreadAdjusted < 2)
            return 0;
        int index = _shotIndex % _config.SpreadAdjusted;
        if (index == 0)
            _adjustCounter++;
        return _adjustCounter % 2 == 0 ? index : _config.SpreadAdjusted - 1 - index;
    }

    private void Shoot(int line)
    {
        _audioModule.SimplePlay(AudioType.BossShot);
        BossMarkup markup = _behaviour.Markup;
        Vector3 aim = GetAimLocalPosition(line), ejector = markup.WeaponEjector.Position;
        Vector3 local = _behaviour.Transform.InverseTransformPoint(ejector);
        var boss = new Vector2(_road.SideOf(_behaviour.Phase.RoadLine), _behaviour.Phase.DistanceToHero);
        Vector2 start = boss + new Vector2(local.X, local.Z);
        Vector2 end = Lines.Keep(line, start, boss + new Vector2(aim.X, aim.Z));
        markup.Aim(new Vector3(end.X - boss.X, aim.Y, end.Y - boss.Y));
        _effectModule.PlayOn(markup.WeaponMuzzle, KartEffects.Hit, Vector3.Zero, 0.7f);
        _poolProjectile!.Create(ejector).Setup(this, _road, ejector, start, end, line, _config);
        Lines.OnShot(line);
    }

    /// <summary>
    /// The point at which a shot is aimed, in the boss's own space: somewhere within the spread, or on one of the sweep's lines.
    /// </summary>
    private Vector3 GetAimLocalPosition(int line)
    {
        float range = Chance.Range(_config.DistanceMin, _config.DistanceMax), half = _config.Spread / 2, aside = Chance.Range(-half, half);
        if (_config.SpreadAdjusted >= 2)
            aside = line / (_config.SpreadAdjusted - 1f) * _config.Spread - half;
        return Maths.AngleAxis(_config.AimAngle + aside, Maths.Up).Rotate(-Maths.Forward) * range;
    }
}
