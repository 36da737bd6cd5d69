namespace Game.Client.Vehicle;

/// <summary>Whoever drives a <see cref="VehicleBehaviour"/>.</summary>
public interface IVehicleMovementInputProvider
{
    VehicleMovementInput VehicleMovementInput { get; }

    void UpdateInput(float dt);
}
