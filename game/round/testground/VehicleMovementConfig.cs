namespace Game.Client.Vehicle;

/// <summary>How a vehicle drives. Speeds are in metres per second, torques in newton metres, forces in newtons.</summary>
public sealed class VehicleMovementConfig
{
    public float MaxSpeedForward { get; set; } = 50;
    public float MaxSpeedBackward { get; set; } = 10;
    public float AccelerationForceForward { get; set; } = 1000;
    public float AccelerationForceBackward { get; set; } = 500;
    public float BrakeForce { get; set; } = 1000;
    public float HandBrakeForce { get; set; } = 300;

    /// <summary>Metres from the vehicle's middle forwards to its centre of mass.</summary>
    public float BodyMassOffset { get; set; }

    public float BodyMass { get; set; } = 1200;

    /// <summary>Parts of the highest speed: above the first the motor stops, above the second the brakes help.</summary>
    public float MaxSpeedAccelerationStopThreshold { get; set; } = 1;
    public float MaxSpeedBreakingStartThreshold { get; set; } = 1.05f;

    public float NitroMaxSpeedFactor { get; set; } = 1.5f;
    public float NitroAccelerationForceFactor { get; set; } = 2;

    public WheeledSteeringConfig WheeledSteering { get; set; } = new();
    public TrackedSteeringConfig TrackedSteering { get; set; } = new();
    public HandbrakeUsageConfig HandbrakeUsage { get; set; } = new();

    public WheelMovementConfig FrontWheelsMovement { get; set; } = new() { SteeringFactor = 1, BrakeFactor = 0.7f };

    public WheelMovementConfig RearWheelsMovement { get; set; } = new()
    {
        MotorFactor = 1, BrakeFactor = 0.3f, HandBrakeFactor = 1, SidewaysFriction = new WheelFrictionConfig(0.2f, 1, 0.5f, 0.75f, 3),
    };

    public float GetMaxSpeed(bool isForwardMoving, bool isNitroActive) =>
        (isForwardMoving ? MaxSpeedForward : MaxSpeedBackward) * (isNitroActive ? NitroMaxSpeedFactor : 1);

    public float GetAccelerationForce(bool isForwardMoving, bool isNitroActive) =>
        (isForwardMoving ? AccelerationForceForward : AccelerationForceBackward) * (isNitroActive ? NitroAccelerationForceFactor : 1);
}

/// <summary>Steering for cars: the wheels turn.</summary>
public sealed class WheeledSteeringConfig
{
    public bool IsEnabled { get; set; } = true;
    public float MaxSteeringAngle { get; set; } = 35;

    /// <summary>The part of the remaining angle that the wheels turn in each physics step.</summary>
    public float SteeringSpeed { get; set; } = 0.3f;
}

/// <summary>Steering for tanks: the whole vehicle is turned.</summary>
public sealed class TrackedSteeringConfig
{
    public bool IsEnabled { get; set; }
    public float TrackedSteeringForce { get; set; } = 15000;

    /// <summary>Radians per second; the vehicle isn't turned faster than this.</summary>
    public float MaxAngularSpeed { get; set; } = 1.2f;

    public float DecelerationRatio { get; set; } = 0.3f;
}

/// <summary>How the tyres lose their grip under the handbrake and regain it. Increases and decreases are per second.</summary>
public sealed class HandbrakeUsageConfig
{
    public float SlipFactorIncrease { get; set; } = 2;
    public float SlipFactorDecrease { get; set; } = 2;
    public float StiffnessFactorIncrease { get; set; } = 0.3f;
    public float StiffnessFactorDecrease { get; set; } = 2;
    public float ExtremumSlipDuringBraking { get; set; } = 1;
    public float StiffnessDuringBraking { get; set; } = 0.1f;
}
