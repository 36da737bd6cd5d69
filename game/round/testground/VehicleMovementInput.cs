namespace Game.Client.Vehicle;

/// <summary>A driver's use of the pedals and the steering wheel. Steering goes from -1 (left) to 1, everything else from 0 to 1.</summary>
public record struct VehicleMovementInput(
    float Acceleration, float Braking, float Steering, float HandBraking, bool IsForwardMoving, bool IsNitroActive);
