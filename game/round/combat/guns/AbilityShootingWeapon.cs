/*
 * Mounts guns on the kart's platforms, aims and fires them in turn, and reloads them together.
 * Setup finds the config and passes it to SetupWeapon, which mounts the guns once, configures them
 * and fills them. After that SimulateUpdate drives everything: it adds to the shot timer, lets
 * SimulateShooting spend it, and then lets SimulateReloading look for an empty gun. The guns share
 * one shot timer and one reload timer, so more guns bring more ammunition but no shorter wait
 * between shots.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Level;

namespace Game.Client.Round.Weapon;

/// <summary>
/// An ability that puts a gun on each suitable mount of the kart. The guns fire in turn, share one ammunition counter, and all
/// reload when one is empty.
/// </summary>
public abstract class AbilityShootingWeapon : BaseAbility, IShootingWeaponInfo
{
    private const float SightRadius = 0.15f;

    private readonly List<WeaponPlatform> _platforms = [];
    private readonly List<ShootingWeapon> _weapons = [];

    [FromContext] private readonly TargetModule _targetModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;

    private AudioSource _audioSourceReload = null!;
    /// <summary>
    /// Starts as a default config, so that the properties can be read before Setup.
    /// </summary>
    private AbilityShootingConfig _config = new();
    private float _globalTimer;
    private float _reloadingTimer;
    /// <summary>
    /// The gun whose turn it is. It is kept between frames, so a gun that waits for the cooldown
    /// doesn't lose its turn.
    /// </summary>
    private int _lastIndex;

    public virtual bool IsAlternative => false;

    public bool IsReloading { get; private set; }

    public virtual int AmmoCount { get; private set; }

    public int MaxAmmoCount { get; private set; }

    /// <summary>
    /// Tells the progress of a reload only while IsReloading is true, because the timer also runs
    /// between reloads.
    /// </summary>
    public float ReloadingFactor => Share(_reloadingTimer, _config.ReloadTime);

    public virtual float AlternativeFactor => 0;

    /// <summary>Seconds between two shots.</summary>
    protected virtual float Cooldown => _config.GlobalCooldown;

    protected IReadOnlyList<ShootingWeapon> Weapons => _weapons;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        if (FindConfig(context.GetAbilityConfigStorage(), abilityId, level) is { } config)
            SetupWeapon(context, kart, abilityId, config);
        else
            Log.Error($"wrong class for ability id = {abilityId}");
    }

    public override void SimulateUpdate(float dt)
    {
        if (dt == 0)
            return;
        _globalTimer += dt;
        SimulateShooting(dt);
        SimulateReloading(dt);
    }

    /// <summary>
    /// Mounts the guns without a config: neither Setup nor Refill is called on them here, and the
    /// ammunition counters are left alone.
    /// </summary>
    public override void PlaceFake(KartBehaviour kart, AbilityId abilityId)
    {
        kart.Object.GetInChildren(_platforms);
        foreach (WeaponPlatform platform in _platforms)
            platform.Reset();
        Mount(abilityId);
    }

    /// <summary>The config of a level; null for an ability that this class doesn't serve.</summary>
    protected abstract AbilityShootingConfig? FindConfig(AbilityConfigStorage configs, AbilityId abilityId, int level);

    protected virtual ShootingWeapon MakeWeapon(SceneObject gun, AbilityId abilityId) =>
        gun.Add<ShootingWeapon>(weapon => weapon.AbilityId = abilityId);

    /// <summary>Sets all guns up for a level and fills their ammunition.</summary>
    protected virtual void SetupWeapon(IClientContext context, KartBehaviour kart, AbilityId abilityId, AbilityShootingConfig config)
    {
        _config = config;
        // A repeated setup, for example for a higher level, keeps the platforms and guns it
        // already has. They just get the new config and full ammunition.
        if (_platforms.Count == 0)
            kart.Object.GetInChildren(_platforms);
        if (_weapons.Count == 0)
            Mount(abilityId);
        foreach (ShootingWeapon weapon in _weapons)
            weapon.Setup(context, kart, abilityId, config);
        Refill();
    }

    protected virtual void SimulateReloading(float dt)
    {
        _reloadingTimer += dt;
        if (!IsReloading)
        {
            if (!_weapons.Exists(static weapon => weapon.AmmoCount == 0))
                return;
            IsReloading = true;
            // The timer has been running since the last refill, so without this the reload could
            // end at once.
            _reloadingTimer = 0;
            _audioSourceReload.Play();
        }
        else if (_reloadingTimer >= _settingsModule.Modifiers.GetRechargeTime(_config.ReloadTime))
        {
            Refill();
            if (KartAbilities.Debug)
                Log.Info($"[WEAPON] reload time = {_settingsModule.Modifiers.GetRechargeTime(_config.ReloadTime)};");
        }
    }

    protected override void OnCreated()
    {
        _audioSourceReload = Object.Add<AudioSource>(source => source.Prepare(AudioType.AbilityReload));
    }

    protected override void OnDestroyed()
    {
        foreach (ShootingWeapon weapon in _weapons)
        {
            // Guns hang on the platforms' transforms, not on this ability's object, so they are
            // removed here one by one. The target module lets go of a gun first, even if its
            // object is already gone.
            _targetModule?.ReleaseWeapon(weapon);
            if (weapon.Exists())
                weapon.Object.Destroy();
        }
    }

    private void Mount(AbilityId abilityId)
    {
        foreach (WeaponPlatform platform in _platforms)
        {
            if (platform.IsFit(abilityId))
                _weapons.Add(platform.Setup(parent => MakeWeapon(new SceneObject("gun", parent), abilityId)));
        }
    }

    private void Refill()
    {
        IsReloading = false;
        _reloadingTimer = 0;
        // Three mounted guns with 30 rounds each give 90; with no gun it is 0.
        MaxAmmoCount = _config.AmmoCount * _weapons.Count;
        foreach (ShootingWeapon weapon in _weapons)
            weapon.Refill();
        CountAmmo();
    }

    /// <summary>Lets the guns fire in turn, each at most once in a frame. A gun that has to wait is the first in the next frame.</summary>
    private void SimulateShooting(float dt)
    {
        if (_lastIndex >= _weapons.Count)
            _lastIndex = 0;
        for (; _lastIndex < _weapons.Count; _lastIndex++)
        {
            ShootingWeapon weapon = _weapons[_lastIndex];
            ITarget? target = _targetModule.ValidateTarget(Transform, weapon, weapon.Config);
            // A target behind the road counts as none. The gun is then passed over without
            // spending the cooldown, and the next one gets its chance in the same frame.
            if (target != null && SectorRoadTool.IsRoadAhead(weapon.Ejector, target.Position, SightRadius))
                target = null;
            weapon.SetTarget(target);
            if (target == null)
                continue;
            // With a cooldown of 0.1, a frame of 0.03 and a timer of 0.12, late is 0.02 and
            // carries over. After 5 seconds without a target it is 4.9, longer than the frame, so
            // the timer restarts at 0 and the idle time isn't paid back as a burst.
            float late = _globalTimer - Cooldown;
            if (late < 0)
                return;
            weapon.Fire(IsAlternative, IsAlternative);
            CountAmmo();
            // If the frame was late, shorten the next wait by that much; otherwise guns would fire less at low frame rates.
            _globalTimer = late < dt ? late : 0;
        }
    }

    private void CountAmmo()
    {
        int ammo = 0;
        foreach (ShootingWeapon weapon in _weapons)
            ammo += weapon.AmmoCount;
        AmmoCount = ammo;
    }
}
