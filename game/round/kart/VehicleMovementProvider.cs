using Game.Client.Round.Level;
using Game.Client.Vehicle;

namespace Game.Client.Round;

/// <summary>Sits at the wheel of a vehicle on the ride's road and touches nothing, so that the vehicle only rolls on.</summary>
public sealed class VehicleMovementProvider(VehicleBehaviour vehicle, LevelModule level) : IVehicleMovementInputProvider
{
    public VehicleBehaviour Vehicle { get; } = vehicle;

    public LevelModule Level { get; } = level;

    /// <summary>How far the wheels can be turned, in degrees.</summary>
    public float MaxSteeringAngle { get; } = vehicle.Configuration.MovementConfig.WheeledSteering.MaxSteeringAngle;

    public VehicleMovementInput VehicleMovementInput => default;

    /// <summary>1 for a place to the right, -1 for one to the left.</summary>
    public static float AsSide(float factor) => KartInputProvider.AsSide(factor);

    public void UpdateInput(float dt)
    {
    }
}
