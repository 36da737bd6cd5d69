using System.Numerics;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>One rocket. It follows its target while that is roughly ahead of it, and explodes on whatever it hits.</summary>
public sealed class AbilityRocketItem(AbilityRocket rocket)
{
    /// <summary>Seconds after the launch before which it can't explode.</summary>
    private const float Fuse = 0.25f;

    /// <summary>The rocket follows its target if it has to turn by no more than this many degrees.</summary>
    private const float TurnAngle = 20;

    /// <summary>The least height above the road, in metres; lower only near the target.</summary>
    private const float Clearance = 1.6f;

    private AbilityRocketConfig _config = new();
    private Transform? _target;
    private Vector3 _startPosition, _lastPosition;
    private float _maxDistance;
    private bool _isLast;

    public bool IsFlying { get; private set; }

    public Vector3 Position { get; private set; }

    public Vector3 Direction { get; private set; }

    /// <summary>Seconds since the launch.</summary>
    public float Age { get; private set; }

    /// <summary>Metres left to the target.</summary>
    public float Left { get; private set; }

    private Vector3 Aim => _target!.Position + Maths.Up * _config.AimUpOffset;

    public void Reset() => (IsFlying, _target) = (false, null);

    public void Launch(Vector3 from, Transform target, bool isLast)
    {
        _config = rocket.Config;
        IsFlying = true;
        _target = target;
        _isLast = isLast;
        Age = 0;
        Position = _startPosition = _lastPosition = from;
        Direction = (Aim - from).Normalized();
        Left = Vector3.Distance(Aim, from);
        _maxDistance = rocket.MaxDistance + 2 * _config.BackOffset;
        rocket.Voices.Play(AudioType.AbilityRocketLaunch);
    }

    public void SimulateUpdate(float dt)
    {
        Age += dt;
        if (AttackAbility.IsThere(_target))
        {
            Vector3 way = (Aim - Position).Normalized();
            if (Maths.Angle(Direction, way) <= TurnAngle)
                Direction = way;
            Left = Vector3.Distance(Aim, Position);
        }
        Position += Direction * (_config.Speed * dt);
        // Keeps the rocket above the road, so that a hill in between doesn't stop it.
        float low = rocket.FindRoad(Position).Position.Y + Math.Min(Clearance, Left / 10);
        if (_target != null && Position.Y < low)
            Position = Position with { Y = low };
    }

    public void SimulateFixed(float dt)
    {
        if (Age >= Fuse)
            CheckCollision();
        _lastPosition = Position;
    }

    private void CheckCollision()
    {
        Vector3 way = Position - _lastPosition;
        if (Vector3.Distance(_startPosition, Position) >= _maxDistance)
            Explode(Position);
        else if (Physics.SphereCast(_lastPosition, _config.ProjectileRadius, way, way.Length(),
            LayersConfig.DamageableAndRoadLayerMask, out Hit hit))
        {
            Explode(hit.Point);
        }
    }

    private void Explode(Vector3 position)
    {
        Reset();
        rocket.Explode(position, _config, _isLast);
    }
}
