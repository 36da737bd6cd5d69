/*
 * Tells the wheels of a vehicle apart by axle and side, and front from rear.
 */
namespace Game.Client.Vehicle;

public enum WheelLocation
{
    FrontLeft,
    FrontRight,
    RearLeft,
    RearRight,
}

public static class WheelLocationExtensions
{
    public static bool IsFront(this WheelLocation location) => location is WheelLocation.FrontLeft or WheelLocation.FrontRight;
}
