/*
 * Translates the state of the physics into what the player sees, without applying any force. The
 * constructor pairs each wheel's parts with a skid effect and notes whether it is driven or held
 * by the handbrake. Simulate then runs once per frame: it places the wheels, switches their skid
 * effects, leans the body and shows the nitro. It reads VehicleMovement and VehicleDynamics, so
 * the input should be set before it runs.
 */
using System.Numerics;
using Engine;

namespace Game.Client.Vehicle;

/// <summary>Animates a vehicle: its wheels turn and bounce, its body leans, its tyres leave marks, its nitro burns.</summary>
public sealed class VehicleAppearance
{
    /// <summary>
    /// Compared with the motor's share from 0 to 1 in VehicleMovement, not with a measured
    /// acceleration.
    /// </summary>
    private const float SkidAcceleration = 0.5f;
    private const float TiltRate = 5;

    private readonly VehicleConfiguration _configuration;
    private readonly VehicleVisualConfig _config;
    private readonly VehicleDynamics _dynamics;
    private readonly VehicleMovement _movement;
    private readonly Wheel[] _wheels;

    public VehicleAppearance(VehicleConfiguration configuration, VehicleDynamics dynamics, VehicleMovement movement)
    {
        _configuration = configuration;
        _config = configuration.VisualConfig;
        _dynamics = dynamics;
        _movement = movement;
        _wheels = [.. configuration.Wheels.Select(wheel =>
        {
            WheelMovementConfig axle = configuration.GetWheelMovementConfig(wheel.WheelLocation);
            var skid = new SkidEffect(wheel.SkidMarkRenderer, wheel.SkidSmokeParticles);
            // Both flags are worked out once here, so changing an axle's factors later doesn't
            // change which wheels can leave marks.
            return new Wheel(wheel, skid, axle.HandBrakeFactor > 0, axle.MotorFactor > 0);
        })];
    }

    public void Simulate(float dt)
    {
        foreach (Wheel wheel in _wheels)
            Show(wheel);
        TiltBody(dt);
        if (_configuration.NitroEffect != null)
            _configuration.NitroEffect.IsActive = _movement.IsNitroActive;
    }

    private void Show(Wheel wheel)
    {
        WheelCollider collider = wheel.Parts.WheelCollider;
        // The wheel must be moved first, because the suspension and the skid test below use its
        // new position.
        collider.UpdateTransform(wheel.Parts.WheelTransform);
        Vector3 position = wheel.Parts.WheelTransform.Position;
        wheel.Parts.Suspension.Position = position;
        // A grounded tyre marks the road for any one of three reasons. With the default settings
        // these are sliding sideways faster than 5, a driven wheel pulling hard below 15, or a
        // pulled handbrake on a wheel that it holds.
        wheel.Skid.IsEnabled = collider.IsGrounded
            && (_dynamics.GetSidewaysSpeedAtPosition(position) > _config.SkidMinSpeedSideways
                || wheel.IsDriven && _dynamics.AbsForwardSpeed < _config.SkidMaxSpeedForward && _movement.Acceleration > SkidAcceleration
                || wheel.IsHandBraked && _movement.IsHandBraking);
    }

    private void TiltBody(float dt)
    {
        float forward = _dynamics.ForwardAcceleration, sideways = _dynamics.SidewaysAcceleration;
        // The sign of the acceleration picks both the direction and the limit: by default 6
        // degrees when slowing down and -12 when speeding up.
        float pitch = VehicleMath.Share(forward, _config.MaxAccelerationForward)
            * (forward < 0 ? _config.MaxTiltAngleForward : -_config.MaxTiltAngleBackward);
        float roll = -VehicleMath.Share(sideways, _config.MaxAccelerationSideways)
            * _config.MaxTiltAngleSideways * (sideways >= 0 ? 1 : -1);
        VehicleMath.Lean(_configuration.BodyTransform, pitch, roll, TiltRate * dt);
    }

    private sealed record Wheel(WheelConfiguration Parts, SkidEffect Skid, bool IsHandBraked, bool IsDriven);
}
