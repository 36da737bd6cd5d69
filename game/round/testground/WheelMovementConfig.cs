namespace Game.Client.Vehicle;

/// <summary>How much the wheels of an axle steer, drive and brake, 0 to 1, and how their tyres grip.</summary>
public sealed class WheelMovementConfig
{
    public float SteeringFactor { get; set; }
    public float MotorFactor { get; set; }
    public float BrakeFactor { get; set; }
    public float HandBrakeFactor { get; set; }
    public WheelFrictionConfig ForwardFriction { get; set; } = new(0.4f, 1, 0.8f, 0.5f, 5);
    public WheelFrictionConfig SidewaysFriction { get; set; } = new(0.2f, 1, 0.5f, 0.75f, 5);
}
