/*
 * Takes one blade through three states: idle, flying out and flying back. Shoot fixes the path and
 * the config, Simulate moves the blade along the path and tells the ability when it is home, and
 * SimulateFixed sweeps for enemies at the position that Simulate last set. Reset ends a flight
 * without that report, so the ability has to clear its own counters.
 */
using System.Numerics;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>One thrown blade. It flies out and back at a fixed height above the road and moves along with the kart.</summary>
public sealed class AbilityBoomerangItem(AbilityBoomerang boomerang, AudioSource audioSource)
{
    private const float FullTurn = 360;

    private readonly SweepAttack _sweep = new();
    private AbilityBoomerangConfig _config = new();
    private Vector3 _start, _end, _thrownFrom;
    private float _timer, _timerSpin;

    public bool IsFlying { get; private set; }

    public bool IsReturning { get; private set; }

    public Vector3 Position { get; private set; }

    /// <summary>The blade's rotation in degrees.</summary>
    public float Turn { get; private set; }

    public float Radius => _config.ShotRadius;

    /// <summary>The point of the road below the blade, and the road's normal there.</summary>
    public Vector3 Ground { get; private set; }

    public Vector3 Normal { get; private set; } = Maths.Up;

    /// <summary>Where the blade last turned back, and the seconds since then.</summary>
    public (Vector3 Place, float Age) Turning { get; private set; } = (default, float.MaxValue);

    private Vector3 Home => boomerang.Transform.Position + boomerang.Transform.Forward * _config.ShotOffset;

    public void Reset()
    {
        IsFlying = IsReturning = false;
        Turning = (default, float.MaxValue);
        audioSource.Stop();
    }

    public void Shoot(Vector3 direction)
    {
        // Kept until the next throw, so a level gained during the flight doesn't change this
        // blade's times or damage.
        _config = boomerang.Config;
        IsFlying = true;
        IsReturning = false;
        _timer = 0;
        _timerSpin = 0;
        (_thrownFrom, _start) = (boomerang.Transform.Position, Home);
        _end = _start + direction * boomerang.ShotDistance;
        audioSource.Prepare(AudioType.AbilityBoomerang, boomerang.IsEvolved);
        // A step of zero seconds puts the blade at its start and plays the first sound. It
        // therefore comes after Prepare, and before the sweep begins at Position.
        Simulate(0);
        _sweep.Begin(Position);
    }

    public void Simulate(float dt)
    {
        Turning = Turning with { Age = Turning.Age + dt };
        if (!IsFlying)
            return;
        _timer += dt;
        Spin(dt);
        float share = IsReturning ? 1 : AttackAbility.Share(_timer, _config.ShotForwardTime);
        // The path is shifted by the distance between the kart and the place of the throw, so that
        // a moving kart doesn't catch up with the blade. If _end is 20 from _start and the kart is
        // 6 further on, the blade turns back at 26.
        float carried = Vector3.Distance(boomerang.Transform.Position, _thrownFrom);
        Vector3 point = Vector3.Lerp(_start, _end, share) + (_end - _start).Normalized() * carried;
        if (!IsReturning)
        {
            Place(point);
            // Place has just updated Position, so this stores the real turning point. The timer
            // restarts for the way back.
            if (share >= 1)
                (IsReturning, _timer, Turning) = (true, 0, (Position, 0));
            return;
        }
        // Home is read anew in each step, so the blade ends at the kart wherever that has gone
        // meanwhile.
        share = AttackAbility.Share(_timer, _config.ShotBackwardTime);
        Place(Vector3.Lerp(point, Home, share));
        if (share < 1)
            return;
        IsFlying = IsReturning = false;
        audioSource.Stop();
        boomerang.OnBladeReturn();
    }

    public void SimulateFixed(float dt)
    {
        if (IsFlying)
            _sweep.Step(boomerang, Position, _config.ShotRadius, _config.Damage, _config.CollisionLifeTime, dt);
    }

    private void Place(Vector3 point)
    {
        (Ground, Normal) = boomerang.FindRoad(point);
        Position = Ground + Maths.Up * _config.ShotAltitude;
    }

    /// <summary>Turns the blade and plays its sound once for each full turn.</summary>
    private void Spin(float dt)
    {
        float speed = _config.SelfRotationSpeed;
        Turn = Maths.Repeat(Turn + speed * dt, FullTurn);
        _timerSpin -= dt;
        if (_timerSpin > 0 || speed <= 0)
            return;
        // At 720 degrees per second this gives a sound every 0.5 seconds. The check above also
        // keeps a speed of zero out of this division.
        _timerSpin = FullTurn / speed;
        audioSource.Play();
    }
}
