using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Moves the kart according to the input. It steers like a car towards a point ahead on the road.</summary>
public sealed class KartMovement : KartElement
{
    private const float Gravity = -9.8f;

    /// <summary>The greatest falling speed in metres per second, as a negative number.</summary>
    private const float DownfallDefault = -100;

    /// <summary>
    /// If something holds the kart back, it only accelerates until its intended speed is this many metres per second above its
    /// real one.
    /// </summary>
    private const float SpeedLead = 1;

    /// <summary>A wreck brakes this many times harder, so that it stays in the picture and in its own explosion.</summary>
    private const float WreckBraking = 3;

    [FromContext] private readonly LevelModule _levelModule = null!;
    private KartSettings _settings = null!;
    private KartBehaviour _kart = null!;
    private CharacterController _controller = null!;
    private KartMovementInput _input;
    private float _fallSpeed;
    private Vector3 _steering;
    private Vector3 _strafing;
    private float _speed;
    private float _strafeSpeed = 1;

    /// <summary>Whether the kart draws where it steers.</summary>
    public static bool Debug { get; set; }

    public bool IsAccelerating { get; private set; }

    public float Acceleration => _input.Acceleration;

    public Vector3 RoadDirection => _input.SectorDirection;

    /// <summary>The horizontal direction from the kart to the point that it steers at.</summary>
    public Vector3 SteeringDirection { get; private set; }

    /// <summary>The movement that the kart attempted in the last frame.</summary>
    public Vector3 Move { get; private set; }

    public ref readonly KartMovementInput Input => ref _input;

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        Debug = false;
        _kart = behaviour;
        _settings = behaviour.KartSettings;
        _controller = behaviour.Controller;
        _strafeSpeed = Math.Max(1, context.GetCommonConfig().RoundCommon.StrafeSpeed);
    }

    public override void Reset()
    {
        _speed = 0;
        _steering = _kart.Transform.Forward with { Y = 0 };
        _fallSpeed = 0;
        _strafing = Vector3.Zero;
    }

    public void SetInput(in KartMovementInput input) => _input = input;

    public void SlowDown(float braking) => _speed = Math.Max(0, _speed - braking);

    public void ResetDownfall() => _fallSpeed = 0;

    public void Simulate(float dt)
    {
        if (dt == 0)
            return;
        bool isAlive = _kart.Hero.IsAlive;
        SimulateAcceleration(dt, isAlive);
        SimulateSteering(dt);
        if (isAlive)
            SimulateStrafing(dt);
        SimulateGravity(dt);

        Vector3 steering = _steering with { Y = 0 };
        if (!Maths.Approximately(steering, Vector3.Zero))
            _kart.Transform.Rotation = Maths.LookRotation(steering);
        Move = steering * (_speed * dt) + Maths.Up * (_fallSpeed * dt) + _strafing;
        _controller.Move(Move);
        _levelModule.UpdatePlayersSector();
    }

    private void SimulateAcceleration(float dt, bool isAlive)
    {
        IsAccelerating = isAlive && _input.Acceleration > 0 && _speed - _kart.Dynamics.Speed <= SpeedLead;
        float factor = _controller.IsGrounded ? 1 : _settings.MovementFlightAccelerationFactor;
        _speed += factor * (IsAccelerating ? _settings.Acceleration : -_settings.Deceleration * (isAlive ? 1 : WreckBraking)) * dt;
        _speed = Math.Clamp(_speed, 0, _settings.MaxSpeed);
    }

    private void SimulateSteering(float dt)
    {
        Vector3 toTarget = ((_input.TargetSmoothedPositionFuture - _kart.Transform.Position) with { Y = 0 }).Normalized();
        Vector3 forward = (_kart.Transform.Forward with { Y = 0 }).Normalized();
        float angle = Maths.Angle(toTarget, forward);
        float speedFactor = Maths.Clamp01(
            (_speed - _settings.MovementMinSpeedForSteer) / (_settings.MovementMaxSpeedSteering - _settings.MovementMinSpeedForSteer));
        // The part of the remaining angle that the kart can turn in this frame; infinite when the angle is 0.
        float lerp = _settings.MovementSteeringSpeed / angle * dt * speedFactor;
        if (!_controller.IsGrounded && !_kart.Tracking.IsForceSteering)
            lerp *= _settings.MovementFlightSteeringFactor;
        if (lerp > 0)
            _steering = Maths.Lerp(forward, toTarget, lerp).Normalized();
        SteeringDirection = toTarget;

        if (!Debug || _kart.Debug is not { } debug)
            return;
        debug.UpdateInputTargetAim(_input.TargetAbsolutePositionFuture with { Y = 0 });
        debug.UpdateInputTargetLine(_input.TargetSmoothedPositionFuture with { Y = 0 });
        debug.ShowSteering(speedFactor, angle, lerp);
    }

    private void SimulateStrafing(float dt)
    {
        _strafing = Vector3.Zero;
        if (!_input.IsStrafing)
            return;
        Vector3 side = Maths.AngleAxis(90, Maths.Up).Rotate(_input.SectorDirection).Normalized();
        Vector3 toTarget = (_input.TargetPosition - _kart.Transform.Position).Normalized();
        _strafing = Maths.Project(toTarget * (_strafeSpeed * dt), side);
    }

    private void SimulateGravity(float dt)
    {
        if (_kart.Dynamics.IsRamp)
            _fallSpeed = 0;
        else
            _fallSpeed = Math.Max(DownfallDefault, _fallSpeed) + _settings.MovementGravityFactor * Gravity * dt;
        if (_kart.Dynamics.IsRampEdge)
            _fallSpeed = Math.Min(_kart.Dynamics.AscentUpwardVelocity, _settings.MovementMaxRampVelocity);
    }
}
