/*
 * Aims and fires one gun of the kart and recycles its projectiles. OnCreated builds the look,
 * model, beam and sound from AbilityId; Setup then brings the config and the modules, creates the
 * projectile pool on its first call and fills the ammunition. After that, Fire takes a projectile
 * from the pool and hands it this gun, and OnDestroyed(Projectile) puts it back. Subclasses change
 * the kind of projectile in MakeProjectile and add to a shot in OnEjected.
 */
using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round.Weapon;

/// <summary>A gun on the kart: aims at its target, fires, and counts its ammunition. Its ability decides when it fires.</summary>
public class ShootingWeapon : Component, IShootingWeapon
{
    private const int PreloadSize = 5;

    [FromContext] private readonly SettingsModule _settingsModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    private AudioSource _audioSourceFire = null!;
    private Pool<Projectile>? _poolProjectile;
    private KartBehaviour _behaviour = null!;
    private RailBeam? _beam;
    private ITarget? _target;

    /// <summary>
    /// Must be set before OnCreated runs, which derives the look and the sound from it; a later
    /// change reaches neither.
    /// </summary>
    public AbilityId AbilityId { get; set; }

    public AbilityShootingConfig Config { get; private set; } = new();

    public int AmmoCount { get; private set; }

    /// <summary>The factor by which the shots of the super mode do more damage.</summary>
    public float AlternativeDamageFactor { get; set; } = 1;

    public GunLook Look { get; private set; } = null!;

    /// <summary>
    /// Taken from the aim node, which turns to the target at once, so it can differ from the drawn
    /// model while that is still turning.
    /// </summary>
    public Vector3 Position => Visual.Aim.Position;

    public Vector3 Direction => Visual.Aim.Forward;

    /// <summary>The position from which projectiles start.</summary>
    public Vector3 Ejector => Visual.Ejector.Position;

    protected ShootingWeaponVisual Visual { get; private set; } = null!;

    protected EffectModule Effects => _effectModule;

    public virtual void Setup(IClientContext context, KartBehaviour kart, AbilityId abilityId, AbilityShootingConfig config)
    {
        // Has to come before Initialize, which already uses the effect module that this fills in.
        context.Fill(this);
        _behaviour = kart;
        Config = config;
        // A missing pool marks the first call. Later calls swap the kart and the config and
        // refill, but keep the pool.
        if (_poolProjectile == null)
            Initialize();
        Refill();
    }

    public void Refill() => AmmoCount = Config.AmmoCount;

    public void SetTarget(ITarget? target) => _target = target;

    public void Fire(bool ignoreAmmo, bool isAlternative)
    {
        // With ignoreAmmo the gun fires even when empty and the count stays as it is, so firing
        // never takes it below zero.
        if (!ignoreAmmo && AmmoCount <= 0)
            return;
        // Aims again because the target may have moved since the last update. It must precede
        // OnFired, which snaps the model to the current aim, and the reading of the ejector below.
        Visual.AimAt(_target, Config.MaxAngle);
        _audioSourceFire.Play();
        Visual.OnFired(isAlternative);
        if (Look.Shell is { } shell)
            Effects.Play(shell, Visual.Shell.Position, 1, _behaviour.Controller.Velocity, Visual.Shell.Rotation);

        Transform ejector = Visual.Ejector;
        if (Look.Breath is { } breath)
            Effects.Play(breath, ejector.Position, 1, _behaviour.Controller.Velocity, ejector.Rotation);
        _beam?.Fire(ejector);
        Projectile projectile = _poolProjectile!.Create(ejector.Position, ejector.Rotation);
        projectile.Setup(this, ejector, _settingsModule, isAlternative);
        if (!ignoreAmmo)
            AmmoCount--;
        // Comes after the projectile's Setup, so that an override receives a shot that is ready;
        // the shotgun ties its pellets to it.
        OnEjected(ejector, projectile);
        if (KartAbilities.Debug)
        {
            Log.Info($"[WEAPON] max distance = {_settingsModule.Modifiers.GetBulletRange(Config.MaxDistance)};"
                + $" damage = {projectile.Damage}");
        }
    }

    /// <summary>Calculates the damage of one shot: each call decides anew whether it is critical.</summary>
    public int RollDamage(bool isAlternative) =>
        (int)(Config.Damage * _settingsModule.GetAttack(AbilityId) * (isAlternative ? AlternativeDamageFactor : 1));

    /// <summary>A projectile has hit something.</summary>
    public void OnImpacted(Vector3 point, Quaternion rotation) =>
        Effects.Play(Look.Impact, point, rotation: rotation);

    /// <summary>A projectile has ended and can be reused.</summary>
    public void OnDestroyed(Projectile projectile) => _poolProjectile!.Release(projectile);

    protected override void OnCreated()
    {
        Look = GunLook.Of(AbilityId);
        Visual = Object.Add<ShootingWeaponVisual>(visual => visual.Gun = Look);
        if (Look.Beam is { } beam)
            _beam = Object.Add<RailBeam>(visual => visual.Look = beam);
        _audioSourceFire = Object.Add<AudioSource>(source => source.Prepare(WeaponFamilies.Find(AbilityId)!.Sound));
    }

    protected override void OnUpdated()
    {
        // Follows a moving target; without one the gun keeps its last direction.
        if (_target != null)
            Visual.AimAt(_target, Config.MaxAngle);
    }

    protected override void OnDestroyed()
    {
        // The pool is still null if the gun is destroyed before its first Setup.
        _poolProjectile?.Reset();
        _poolProjectile?.Destroy();
    }

    /// <summary>Called once, when the gun is set up for the first time.</summary>
    protected virtual void Initialize()
    {
        _poolProjectile = new Pool<Projectile>(parent => MakeProjectile(new SceneObject("projectile", parent)), PreloadSize);
        Effects.Prepare(Look.Impact, PreloadSize);
        if (Look.Shell is { } shell)
            Effects.Prepare(shell, PreloadSize);
    }

    /// <summary>
    /// Bullets of guns with a beam ignore the road.
    /// </summary>
    protected virtual Projectile MakeProjectile(SceneObject projectile) =>
        projectile.Add<ProjectileBullet>(bullet => bullet.IsIgnoreRoad = Look.Beam != null);

    /// <summary>Called when a projectile has been fired.</summary>
    protected virtual void OnEjected(Transform ejector, Projectile projectile)
    {
    }
}
