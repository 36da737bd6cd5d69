using System.Numerics;
using Engine;

namespace Game.Client.Round.Weapon;

/// <summary>A grenade in the air. It does no damage, and is gone when it lands.</summary>
public sealed class GrenadeProjectile : Component
{
    private Vector3 _from, _to;
    private float _timer, _time, _maxHeight;
    private bool _isMoving;

    public void SetupMove(Vector3 from, Vector3 to, float height, float time)
    {
        _from = from;
        _to = to;
        _timer = 0;
        _time = time;
        _isMoving = true;
        _maxHeight = height + (from.Y + to.Y) / 2;
        Transform.Position = from;
    }

    /// <summary>Ends the flight at once.</summary>
    public void Detonate()
    {
        if (!_isMoving)
            return;
        _isMoving = false;
        Object.Destroy();
    }

    protected override void OnUpdated()
    {
        if (!_isMoving)
            return;
        _timer += Time.Delta;
        Transform.Position = AbilityGrenadeLauncherItem.GetPosition(_from, _to, _maxHeight, AttackAbility.Share(_timer, _time));
        if (_timer >= _time)
            Detonate();
    }
}
