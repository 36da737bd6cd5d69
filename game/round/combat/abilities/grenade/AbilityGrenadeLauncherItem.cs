using System.Numerics;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>One grenade: it falls onto the road in a steep arc and does its damage a moment later.</summary>
public sealed class AbilityGrenadeLauncherItem(AbilityGrenadeLauncher launcher)
{
    /// <summary>Seconds from the landing until it does its damage.</summary>
    private const float DamageDelay = 0.15f;

    /// <summary>Metres ahead of the kart; a target closer than this is no longer followed.</summary>
    private const float Closest = 15;

    private AbilityGrenadeLauncherConfig _config = new();
    private Transform? _target;
    private Vector3 _from;
    private float _timer, _maxHeight;

    public bool IsActive { get; private set; }

    public bool HasLanded { get; private set; }

    public Vector3 Position { get; private set; }

    /// <summary>The point of the road where the grenade will land.</summary>
    public Vector3 Target { get; private set; }

    public Vector3 Normal { get; private set; } = Maths.Up;

    public float Radius => _config.DamageRadius;

    /// <summary>The finished part of the flight, 0 to 1.</summary>
    public float Way => AttackAbility.Share(_timer, _config.MoveTime);

    public void Reset() => (IsActive, _target) = (false, null);

    /// <returns>The place where it will be after a tenth of its flight.</returns>
    public Vector3 Launch(Vector3 from, Transform? target, Vector3 place)
    {
        _config = launcher.Config;
        IsActive = true;
        HasLanded = false;
        _timer = 0;
        _from = from;
        _target = target;
        (Target, Normal) = launcher.FindRoad(place);
        _maxHeight = _config.MoveHeight + (Target.Y + from.Y) / 2;
        Position = from;
        return GetNextPosition(0.1f);
    }

    public Vector3 GetNextPosition(float factor) => GetPosition(_from, Target, _maxHeight, factor);

    /// <summary>A place on the arc of any grenade: it rises steeply and is flat around its middle.</summary>
    public static Vector3 GetPosition(Vector3 from, Vector3 to, float maxHeight, float factor)
    {
        float share = Maths.Clamp01(factor), toMiddle = 1 - (share < 0.5f ? 2 * share : 2 - 2 * share);
        return Vector3.Lerp(from, to, share) + Maths.Up * ((1 - MathF.Pow(toMiddle, 4)) * maxHeight);
    }

    public void SimulateUpdate(float dt)
    {
        _timer += dt;
        // Follow the target, because it may be driving. One that has come close to the kart is left to other weapons.
        if (AttackAbility.IsThere(_target) && IsAhead(_target.Position))
            (Target, Normal) = launcher.FindRoad(_target.Position);
        Position = GetNextPosition(Way);
        if (!HasLanded && _timer >= _config.MoveTime)
        {
            HasLanded = true;
            launcher.ShowExplosion(Target, _config.DamageRadius);
        }
        if (_timer < _config.MoveTime + DamageDelay)
            return;
        Reset();
        launcher.DamageAround(Target, _config.DamageRadius, launcher.Config.Damage);
    }

    private bool IsAhead(Vector3 place) => Vector3.Dot(place - launcher.Kart.Transform.Position, launcher.Kart.Transform.Forward) > Closest;
}
