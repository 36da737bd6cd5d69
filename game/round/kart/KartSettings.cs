namespace Game.Client.Round;

/// <summary>
/// How a kart drives: speeds, steering, gravity and tilting. All parts of a kart share one object and see every change at once.
/// </summary>
public sealed class KartSettings
{
    public float Scale = 1;
    public float InteractionRadius = 5;

    public float InputScreenWidth = 0.4f;
    public float InputRoadFutureMin = 5;
    public float InputFutureChangeSpeed = 10;
    public float InputRoadFutureVelocityFactor = 0.2f;

    public float MaxSpeed = 60;
    public float Acceleration = 45;
    public float Deceleration = 30;

    public float MovementGravityFactor = 5;
    public float MovementSteeringSpeed = 180;
    public float MovementMinSpeedForSteer = 2;
    public float MovementMaxSpeedSteering = 35;
    public float MovementMaxRampVelocity = 22;
    public float MovementFlightSteeringFactor = 0.2f;
    public float MovementFlightAccelerationFactor = 0.2f;
    public float MovementEjectionThreshold = 1.05f;

    public float VisualAccelerationSideways = 15;
    public float VisualTiltAngleSideways = 8;
    public float VisualAccelerationForward = 30;
    public float VisualTiltAngleForward = 8;
    public float VisualTiltAngleBackward = 12;
    public float VisualSkidMaxSpeedForward = 15;
    public float VisualSkidMinSpeedSideways = 3;
    public float VisualMaxSteeringAngle = 35;
}
