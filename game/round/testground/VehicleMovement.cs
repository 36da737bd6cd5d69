/*
 * Drives the rigid body and its wheel colliders from the driver's input. The constructor sets the
 * mass and the tyres' grip; afterwards SetInput stores the input, limited by the current speed,
 * and Simulate applies it to the wheels in each physics step. The two may run at different rates,
 * because Simulate uses whatever was stored last. Speeds come from VehicleDynamics, which has to
 * be simulated as well, or the speed limit has nothing to go by.
 */
using System.Numerics;
using Engine;

namespace Game.Client.Vehicle;

/// <summary>Turns the driver's input into the wheels' torque, steering angle, braking force and grip.</summary>
public sealed class VehicleMovement
{
    /// <summary>In square metres per square second: below this speed the vehicle counts as standing, and the brakes do nothing.</summary>
    private const float StandingSpeedSquared = 0.01f;

    private readonly VehicleMovementConfig _config;
    private readonly VehicleDynamics _dynamics;
    private readonly RigidBody _body;
    private readonly WheelMovement[] _wheels;
    /// <summary>
    /// Both factors run from 0 for normal grip to 1 for full handbrake grip. They are shared by the
    /// wheels and carried from step to step.
    /// </summary>
    private float _slipFactor;
    private float _stiffnessFactor;
    private float _speedRatio;

    public VehicleMovement(VehicleConfiguration configuration, VehicleDynamics dynamics)
    {
        (_config, _dynamics, _body) = (configuration.MovementConfig, dynamics, configuration.Rigidbody);
        // Mass, centre of mass and forward grip are copied only here, so later changes to their
        // settings have no effect. Forces, steering and speeds are read from the settings anew
        // each time.
        _body.Mass = _config.BodyMass;
        _body.CenterOfMass = new Vector3(0, 0, _config.BodyMassOffset);
        _wheels = [.. configuration.Wheels.Select(wheel =>
            new WheelMovement(wheel.WheelCollider, configuration.GetWheelMovementConfig(wheel.WheelLocation)))];
        foreach (WheelMovement wheel in _wheels)
        {
            wheel.Collider.ForwardGrip = wheel.Config.ForwardFriction.ToWheelFrictionCurve();
            wheel.Collider.SidewaysGrip = wheel.Config.SidewaysFriction.ToWheelFrictionCurve();
            wheel.Collider.SetSubsteps(5, 12, 15);
        }
    }

    public bool IsNitroActive { get; private set; }

    public bool IsForwardMoving { get; private set; }

    public float Acceleration { get; private set; }

    public float Braking { get; private set; }

    public float HandBraking { get; private set; }

    public float Steering { get; private set; }

    public bool IsAccelerating => Acceleration > float.Epsilon;

    public bool IsBraking => Braking > float.Epsilon;

    public bool IsHandBraking => HandBraking > float.Epsilon;

    /// <summary>The speed as a part of the highest one allowed.</summary>
    public float SpeedRatio => _speedRatio;

    public void SetInput(in VehicleMovementInput input)
    {
        (IsNitroActive, IsForwardMoving) = (input.IsNitroActive, input.IsForwardMoving);
        (Braking, HandBraking, Steering) = (input.Braking, input.HandBraking, input.Steering);

        // Speed2d has no direction, so a vehicle rolling forwards in reverse gear is measured
        // against the lower reverse limit. The limit must not be zero.
        _speedRatio = _dynamics.Speed2d / _config.GetMaxSpeed(IsForwardMoving, IsNitroActive);
        if (_speedRatio > _config.MaxSpeedAccelerationStopThreshold)
        {
            Acceleration = 0;
            // Overrides the driver's brake. With the default settings, a vehicle at 60 when the
            // nitro ends goes from 60 / 75 = 0.8 to 60 / 50 = 1.2 and is braked fully.
            if (_speedRatio > _config.MaxSpeedBreakingStartThreshold)
                Braking = 1;
        }
        else
            Acceleration = Drive(_speedRatio) * input.Acceleration;
        if (_config.TrackedSteering.IsEnabled)
            Acceleration *= 1 - _config.TrackedSteering.DecelerationRatio * Steering;
    }

    public void Simulate(float dt)
    {
        foreach (WheelMovement wheel in _wheels)
        {
            // Steering also works in the air, and so does the change of grip below; motor and
            // brakes need the ground.
            Steer(wheel);
            if (wheel.Collider.IsGrounded)
            {
                float force = _config.GetAccelerationForce(IsForwardMoving, IsNitroActive) * Acceleration * wheel.Config.MotorFactor;
                wheel.Collider.MotorTorque = IsForwardMoving ? force : -force;
                Brake(wheel);
            }
            Grip(wheel, dt);
        }
    }

    /// <summary>
    /// Sets only the pose; VehicleBehaviour.Place also clears the velocities.
    /// </summary>
    public void Teleport(Vector3 position, Vector3 direction) => _body.Transform.SetPose(position, Maths.LookRotation(direction));

    /// <summary>The motor's force at a speed: full until shortly before the highest speed.</summary>
    private static float Drive(float speedRatio)
    {
        // The share of speed still to gain. The force stays near full and fades late: 0.5 left
        // gives about 0.94, and 0.1 left gives about 0.43.
        float left = 1 - Maths.Clamp01(speedRatio);
        return left == 0 ? 1 : 1 - MathF.Pow(2, -8 * left);
    }

    private void Steer(WheelMovement wheel)
    {
        TrackedSteeringConfig tracked = _config.TrackedSteering;
        // The torque stops once the vehicle turns faster than the limit. In reverse its sign
        // flips, so the vehicle backs along the same curve, as a car does.
        if (tracked.IsEnabled && _dynamics.AbsAngularSpeed <= tracked.MaxAngularSpeed)
            _body.AddTorque(Maths.Up * (tracked.TrackedSteeringForce * (IsForwardMoving ? Steering : -Steering)));

        WheeledSteeringConfig wheeled = _config.WheeledSteering;
        if (wheeled.IsEnabled)
        {
            float target = Steering * wheeled.MaxSteeringAngle * wheel.Config.SteeringFactor;
            // Closes a fixed part of the gap per step, regardless of dt. At 0.3 and a target of 35
            // the angle goes 0, 10.5, 17.85.
            wheel.Collider.SteerAngle = Maths.Lerp(wheel.Collider.SteerAngle, target, wheeled.SteeringSpeed);
        }
    }

    private void Brake(WheelMovement wheel)
    {
        wheel.Collider.GetPose(out Vector3 position, out _);
        // The brakes push on the body where the tyre meets the ground, straight against the
        // horizontal motion there, including any sideways slide.
        Vector3 contact = position - Maths.Up * wheel.Collider.Radius;
        Vector3 velocity = _body.VelocityAt(contact) with { Y = 0 };
        float speedSquared = velocity.LengthSquared();
        if (speedSquared <= StandingSpeedSquared)
            return;
        float force = HandBraking * wheel.Config.HandBrakeFactor * _config.HandBrakeForce
            + wheel.Config.BrakeFactor * Braking * _config.BrakeForce;
        // Below 0.5 metres per second the force fades with the square of the speed: at 0.2 only
        // 0.16 of it is left. At full strength it could push a slow vehicle backwards and make it
        // shake.
        if (force != 0)
            _body.AddForceAt(-velocity.Normalized() * (force * Math.Min(4 * speedSquared, 1)), contact);
    }

    /// <summary>Lowers the tyres' grip under the handbrake and raises it again afterwards, a little in each step.</summary>
    private void Grip(WheelMovement wheel, float dt)
    {
        HandbrakeUsageConfig usage = _config.HandbrakeUsage;
        if (IsHandBraking)
        {
            _slipFactor = Maths.Clamp01(_slipFactor + usage.SlipFactorIncrease * dt);
            _stiffnessFactor = Maths.Lerp(_stiffnessFactor, 1, usage.StiffnessFactorIncrease * dt);
        }
        else
        {
            _slipFactor = Maths.Clamp01(_slipFactor - usage.SlipFactorDecrease * dt);
            _stiffnessFactor = Maths.Clamp01(_stiffnessFactor - usage.StiffnessFactorDecrease * dt);
        }
        WheelFrictionConfig friction = wheel.Config.SidewaysFriction;
        // The slip changes on all wheels alike, while the stiffness is weighted by the wheel's
        // handbrake factor, so a wheel with factor 0 keeps its own. With both factors at 0.5, a
        // default rear wheel gets a slip of 0.6 and a stiffness of 1.55.
        wheel.Collider.SetSidewaysExtremumSlip(Maths.Lerp(friction.ExtremumSlip, usage.ExtremumSlipDuringBraking, _slipFactor));
        wheel.Collider.SetSidewaysStiffness(
            Maths.Lerp(friction.Stiffness, usage.StiffnessDuringBraking, _stiffnessFactor * wheel.Config.HandBrakeFactor));
    }
}
