/*
 * Switches a gun ability between charging and super mode with two timers, one running at a time.
 * SimulateUpdate moves the mode on before the base class shoots, so a switch already counts for
 * that frame's shots. The base class reads IsAlternative and Cooldown as it fires, which is how
 * the mode reaches the guns.
 */
using Core.Client.Context;
using Game.Client.Ability;

namespace Game.Client.Round.Weapon;

/// <summary>A gun that goes into a super mode every few seconds: it then fires faster and harder, and uses no ammunition.</summary>
public abstract class AbilityShootingSuperWeapon : AbilityShootingWeapon
{
    private AbilityShootingSuperConfig _config = new();
    private SuperModeRing _ring = null!;
    private float _superCooldownTimer;
    private float _superActiveTimer;
    private bool _isSuperMode;

    public override bool IsAlternative => _isSuperMode;

    public override int AmmoCount => _isSuperMode ? 1 : base.AmmoCount;

    public override float AlternativeFactor => 1 - Share(_superActiveTimer, _config.SuperTime);

    /// <summary>
    /// A cooldown of 0.2 and a factor of 2 give 0.1; a factor of 0 leaves 0.2 and avoids a division
    /// by zero.
    /// </summary>
    protected override float Cooldown =>
        _isSuperMode && _config.SuperRateFactor > 0 ? base.Cooldown / _config.SuperRateFactor : base.Cooldown;

    public override void SimulateUpdate(float dt)
    {
        if (dt > 0)
            SimulateSuper(dt);
        base.SimulateUpdate(dt);
    }

    protected override void SetupWeapon(IClientContext context, KartBehaviour kart, AbilityId abilityId, AbilityShootingConfig config)
    {
        // Has to come first, because it mounts the guns that the loop below goes through.
        base.SetupWeapon(context, kart, abilityId, config);
        _config = (AbilityShootingSuperConfig)config;
        foreach (ShootingWeapon weapon in Weapons)
            weapon.AlternativeDamageFactor = _config.SuperDamageFactor;
        _ring.Color = GunLook.Of(abilityId).Glow;
    }

    /// <summary>Reloading waits until the super mode is over.</summary>
    protected override void SimulateReloading(float dt)
    {
        // The base timer stands still meanwhile, so a reload under way goes on from where it
        // stopped.
        if (!_isSuperMode)
            base.SimulateReloading(dt);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _ring = Object.Add<SuperModeRing>();
    }

    private void SimulateSuper(float dt)
    {
        ref float timer = ref _isSuperMode ? ref _superActiveTimer : ref _superCooldownTimer;
        timer += dt;
        if (timer < (_isSuperMode ? _config.SuperTime : _config.SuperCooldown))
            return;
        _isSuperMode = !_isSuperMode;
        _superActiveTimer = _superCooldownTimer = 0;
        _ring.IsOn = _isSuperMode;
    }
}
