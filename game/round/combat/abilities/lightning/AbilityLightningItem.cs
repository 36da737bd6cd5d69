/*
 * Holds the state of one reusable strike, driven by a single timer. Shoot starts the warning,
 * Simulate moves it on to the bolt and finally to Reset, and the visual reads the public state in
 * between. Sound, damage and the search for the road are left to the owning AbilityLightning.
 */
using System.Numerics;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>One strike of lightning: a warning, which may follow an enemy, and then the bolt.</summary>
public sealed class AbilityLightningItem(AbilityLightning lightning)
{
    private AbilityLightningConfig _config = new();
    private Transform? _target;
    private Vector3 _targetPosition;
    private float _timer;

    public bool IsActive { get; private set; }

    public bool IsTriggered { get; private set; }

    /// <summary>The point of the road that is struck.</summary>
    public Vector3 Position { get; private set; }

    public Vector3 Normal { get; private set; } = Maths.Up;

    public float Radius => _config.ShotRadius;

    /// <summary>The finished part of the warning, 0 to 1.</summary>
    public float Warning => AttackAbility.Share(_timer, _config.VisualDelay);

    /// <summary>Seconds since the bolt struck.</summary>
    public float Age => _timer - _config.VisualDelay;

    public void Reset()
    {
        IsActive = false;
        IsTriggered = false;
        _target = null;
        _timer = 0;
    }

    public void Shoot(Transform? target, Vector3 position)
    {
        // The config is kept for the whole strike, so a new level during the warning doesn't
        // change its radius, timing or damage.
        _config = lightning.Config;
        IsActive = true;
        IsTriggered = false;
        _target = target;
        _targetPosition = position;
        _timer = 0;
        // Finds the road at once, so that even a strike that doesn't follow has a valid place and
        // normal.
        Follow();
    }

    public void Simulate(float dt)
    {
        if (!IsActive)
            return;
        _timer += dt;
        if (!IsTriggered && _config.IsFollow)
            Follow();
        // Age is negative during the warning. With a delay of 1 s and a life of 0.5 s, the bolt
        // lands once at 1 s and the item is free at 1.5 s.
        if (!IsTriggered && Age >= 0)
        {
            IsTriggered = true;
            lightning.ShowLanding(Position);
            lightning.DamageAround(Position, _config.ShotRadius, _config.Damage);
        }
        if (Age >= _config.VisualLifeTime)
            Reset();
    }

    private void Follow()
    {
        // If the target is gone, its last known position is used.
        if (AttackAbility.IsThere(_target))
            _targetPosition = _target.Position;
        (Position, Normal) = lightning.FindRoad(_targetPosition);
    }
}
