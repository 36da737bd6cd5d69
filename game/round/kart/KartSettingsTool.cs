namespace Game.Client.Round;

/// <summary>Converts a vehicle's game data into the settings of a kart.</summary>
public static class KartSettingsTool
{
    /// <summary>Creates a kart's driving settings from the vehicle's config.</summary>
    public static KartSettings Convert(VehicleConfig config) => new()
    {
        Scale = config.Scale,
        InteractionRadius = config.InteractionRadius,
        InputScreenWidth = config.InputScreenWidth,
        InputRoadFutureMin = config.InputRoadFutureMin,
        InputFutureChangeSpeed = config.InputFutureChangeSpeed,
        InputRoadFutureVelocityFactor = config.InputRoadFutureVelocityFactor,
        MaxSpeed = config.MaxSpeed,
        Acceleration = config.Acceleration,
        Deceleration = config.Deceleration,
        MovementGravityFactor = config.MovementGravityFactor,
        MovementSteeringSpeed = config.MovementSteeringSpeed,
        MovementMinSpeedForSteer = config.MovementMinSpeedForSteer,
        MovementMaxSpeedSteering = config.MovementMaxSpeedSteering,
        MovementMaxRampVelocity = config.MovementMaxRampVelocity,
        MovementFlightSteeringFactor = config.MovementFlightSteeringFactor,
        MovementFlightAccelerationFactor = config.MovementFlightAccelerationFactor,
        MovementEjectionThreshold = config.MovementEjectionThreshold,
        VisualAccelerationSideways = config.VisualTiltSideAcceleration,
        VisualTiltAngleSideways = config.VisualTiltSide,
        VisualAccelerationForward = config.VisualTiltAcceleration,
        VisualTiltAngleForward = config.VisualTiltForward,
        VisualTiltAngleBackward = config.VisualTiltRear,
        VisualSkidMaxSpeedForward = config.VisualSkidMaxSpeedForward,
        VisualSkidMinSpeedSideways = config.VisualSkidMinSpeedSideways,
    };
}
