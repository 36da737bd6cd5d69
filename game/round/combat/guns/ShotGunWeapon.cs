/*
 * Adds a fan of visible pellets to the ordinary shot of a gun. The base class handles aiming,
 * ammunition and the real projectile, then calls OnEjected, which takes the pellets from a second
 * pool and links them to that projectile. Pellets report back through OnImpact, which plays their
 * hit effect.
 */
using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round.Weapon;

/// <summary>A shotgun. It fires one wide invisible shot that does the damage, and a fan of pellets for show.</summary>
public sealed class ShotGunWeapon : ShootingWeapon
{
    private const int PreloadFractions = 30;

    private Pool<ShotGunFraction> _poolFractions = null!;
    private AbilityShotGunConfig _shotGunConfig = new();

    public override void Setup(IClientContext context, KartBehaviour kart, AbilityId abilityId, AbilityShootingConfig config)
    {
        // Runs Initialize on the first call, before the config below is stored, so Initialize must
        // not read _shotGunConfig. Any other type of config makes the cast throw.
        base.Setup(context, kart, abilityId, config);
        _shotGunConfig = (AbilityShotGunConfig)config;
    }

    /// <summary>The direction of a pellet, in degrees from the barrel's direction.</summary>
    public static float GetAngle(int pellet, int count, float radius, float distance)
    {
        // Takes the sine of half the opening angle as radians, which is close for narrow fans:
        // radius 4 at distance 20 gives 2 / 20.1, about 5.7 degrees.
        float half = radius / 2 / MathF.Sqrt(radius * radius / 4 + distance * distance) * Maths.RadToDeg;
        // With half = 6 and 4 pellets, the angles are -6, -3, 0 and 3.
        return half * 2 / count * pellet - half;
    }

    public void OnImpact(Vector3 position, Quaternion rotation) => Effects.Play(WeaponEffects.PelletHit, position, rotation: rotation);

    protected override void Initialize()
    {
        base.Initialize();
        Effects.Prepare(WeaponEffects.PelletHit, PreloadFractions);
        _poolFractions = new Pool<ShotGunFraction>(parent =>
        {
            var pellet = new SceneObject("pellet", parent);
            // Added before the pellet, whose OnCreated looks it up.
            pellet.Add<PoolAutoRelease>(release => release.Seconds = 1);
            return pellet.Add<ShotGunFraction>();
        }, PreloadFractions);
    }

    protected override Projectile MakeProjectile(SceneObject projectile) =>
        projectile.Add<ProjectileShotgunBullet>(bullet => bullet.IsIgnoreRoad = true);

    protected override void OnEjected(Transform ejector, Projectile projectile)
    {
        int count = _shotGunConfig.FractionsCount;
        for (int i = 0; i < count; i++)
        {
            float angle = GetAngle(i, count, _shotGunConfig.ProjectileRadiusMax, _shotGunConfig.MaxDistance);
            // Turning about the up axis spreads the fan sideways, not in height.
            Vector3 direction = Maths.AngleAxis(angle, Maths.Up).Rotate(ejector.Forward);
            _poolFractions.Create(ejector.Position, Maths.LookRotation(direction))
                .Setup(_shotGunConfig, projectile, ejector.Position, direction, this);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _poolFractions?.Reset();
        _poolFractions?.Destroy();
    }
}
