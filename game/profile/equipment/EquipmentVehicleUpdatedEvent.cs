using Core;

namespace Game.Client;

/// <summary>A vehicle was chosen or unlocked.</summary>
public class EquipmentVehicleUpdatedEvent(VehicleId vehicleId) : Event
{
    public readonly VehicleId VehicleId = vehicleId;
}
