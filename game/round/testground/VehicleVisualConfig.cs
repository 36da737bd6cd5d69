namespace Game.Client.Vehicle;

/// <summary>How far a vehicle's body leans (degrees) at which acceleration, and the speeds from which its tyres leave marks.</summary>
public sealed class VehicleVisualConfig
{
    public float MaxTiltAngleForward { get; set; } = 6;
    public float MaxTiltAngleBackward { get; set; } = 12;
    public float MaxAccelerationForward { get; set; } = 30;
    public float MaxTiltAngleSideways { get; set; } = 8;
    public float MaxAccelerationSideways { get; set; } = 15;
    public float SkidMaxSpeedForward { get; set; } = 15;
    public float SkidMinSpeedSideways { get; set; } = 5;
}
