/*
 * Moves and draws one pellet of a shotgun blast. Setup starts it afresh each time it leaves the
 * pool, fixed updates move it and test for hits, and Draw places its streak by the time since the
 * start. End reports the impact to the gun and returns the pellet to its pool.
 */
using System.Numerics;
using Core.Util;
using Engine;
using Engine.Drawing;
using Game.Client.Ability;

namespace Game.Client.Round.Weapon;

/// <summary>
/// A visible pellet of a shotgun, which does no damage. It ends where it hits something, at the latest with the real shot.
/// </summary>
public sealed class ShotGunFraction : WorldVisual
{
    private static readonly Tracer Line = new(4, 0.55f, RideColors.Amber, RideColors.Ivory);

    private ShotGunWeapon _weapon = null!;
    private PoolAutoRelease _poolAutoRelease = null!;
    private Projectile _projectile = null!;
    private Vector3 _velocity;
    private Vector3 _firstPosition;
    private float _timer;

    public void Setup(AbilityShotGunConfig config, Projectile projectile, Vector3 position, Vector3 direction, ShotGunWeapon weapon)
    {
        _weapon = weapon;
        _projectile = projectile;
        _firstPosition = position;
        // Pellets are reused; without this the streak would start as far ahead as the last flight
        // lasted.
        _timer = 0;
        _velocity = ProjectileBullet.Push(direction + ProjectileBullet.Deviate(config.FractionsSpread), config);
    }

    protected override void OnCreated() => _poolAutoRelease = Get<PoolAutoRelease>()!;

    protected override void OnUpdated() => _timer += Time.Delta;

    protected override void OnFixedUpdated()
    {
        // The real shot is pooled too, so it may be inactive instead of destroyed.
        if (!_projectile.Exists() || !_projectile.Object.IsActiveInHierarchy)
        {
            End(Transform.Position, Transform.Rotation);
            return;
        }
        Vector3 last = Transform.Position, way = _velocity * Time.FixedDelta;
        Transform.Position = last + way;
        // The ray covers just the stretch of this step, so a fast pellet can't skip a thin
        // obstacle: at 50 m/s and steps of 0.02 s it is 1 m long.
        if (Physics.Raycast(last, way, way.Length(), LayersConfig.DamageableAndRoadLayerMask, out Hit hit))
            End(hit.Point, Maths.LookRotation(hit.Normal));
    }

    protected override void Draw(World3D world) =>
        Line.Draw(world, _firstPosition + _velocity * _timer, _velocity.Normalized(), _velocity.Length() * _timer);

    private void End(Vector3 point, Quaternion rotation)
    {
        _weapon.OnImpact(point, rotation);
        _poolAutoRelease.Release();
    }
}
