using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>It fires back at the kart, in bursts. Shots that have left it fly on whatever happens.</summary>
public sealed class BossPhaseShoot : BossPhaseBase
{
    private const int PoolSize = 10;

    /// <summary>Seconds after the last shot before the phase is over.</summary>
    private const float Aftermath = 0.25f;

    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;

    private Pool<BossPhaseShootItem>? _poolProjectile;
    private BossBehaviour _behaviour = null!;
    private BossAbilityConfig _config = new();
    private int _adjustCounter, _shotIndex, _shotCount, _shotRepeats;
    private float _shotCooldown, _shotCooldownRepeat, _shotTime;
    private bool _isComplete;

    public override bool IsComplete => _isComplete;

    /// <summary>Of one shot, as hard as the road where the phase began.</summary>
    public int Damage { get; private set; }

    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        _behaviour = behaviour;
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
    }

    public override void Reset() => _isComplete = false;

    public override void Simulate(float dt)
    {
        if (_isComplete)
            return;
        _shotCooldownRepeat += dt;
        _shotTime += dt;
        _shotCooldown += dt;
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
            if (_behaviour.Phase.IsCanShotSpeedRation)
                Shoot();
            _shotIndex++;
        }
    }

    public void OnProjectileDestroyed(BossPhaseShootItem projectile, KartBehaviour? kart)
    {
        if (kart != null)
            _effectModule.PlayOn(kart.Transform, Effects.RoadEffects.Bang, projectile.Transform.Position - kart.Transform.Position);
        _poolProjectile!.Release(projectile);
    }

    protected override void OnDestroyed() => _poolProjectile?.Destroy();

    private void Shoot()
    {
        _audioModule.SimplePlay(AudioType.BossShot);
        BossMarkup markup = _behaviour.Markup;
        Vector3 aim = GetAimLocalPosition();
        markup.Aim(aim);
        _effectModule.PlayOn(markup.WeaponMuzzle, Effects.RoadEffects.Bang, Vector3.Zero, 0.7f);
        _poolProjectile!.Create(markup.WeaponEjector.Position).Setup(
            this, _heroModule.Kart, _levelModule, markup.WeaponEjector.Position, Transform.TransformPoint(aim), _config);
    }

    /// <summary>Behind the boss: anywhere within the spread, or in even steps across it, back and forth.</summary>
    private Vector3 GetAimLocalPosition()
    {
        float range = Chance.Range(_config.DistanceMin, _config.DistanceMax), half = _config.Spread / 2, angle = _config.AimAngle + Chance.Range(-half, half);
        if (_config.SpreadAdjusted >= 2)
        {
            int index = _shotIndex % _config.SpreadAdjusted;
            if (index == 0)
                _adjustCounter++;
            float step = index / (_config.SpreadAdjusted - 1f) * _config.Spread;
            angle = _config.AimAngle + (_adjustCounter % 2 == 0 ? step - half : half - step);
        }
        return Maths.AngleAxis(angle, Maths.Up).Rotate(-Maths.Forward) * range;
    }
}
