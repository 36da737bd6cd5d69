/*
 * Supplies driving controls: UpdateInput refreshes them for the time step, and
 * VehicleMovementInput exposes the result.
 */
namespace Game.Client.Vehicle;

/// <summary>Steers a <see cref="VehicleBehaviour"/>.</summary>
public interface IVehicleMovementInputProvider
{
    VehicleMovementInput VehicleMovementInput { get; }

    void UpdateInput(float dt);
}
