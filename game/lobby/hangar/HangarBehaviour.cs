using System.Numerics;
using Engine;

namespace Game.Client.Lobby;

/// <summary>The vehicle on show.</summary>
public sealed class HangarBehaviour : Component
{
    private SceneObject? _currentVehicle;

    public Transform ContainerVehicle { get; set; } = null!;

    public void SpawnVehicle(VehicleId vehicleId)
    {
        Clear();
        if (VehiclesRegistry.Instance?.GetVehicle(vehicleId) is not { } template)
            return;
        _currentVehicle = Template.Make(() => template(ContainerVehicle.Object));
        _currentVehicle.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        _currentVehicle.Transform.LocalScale = VehiclesRegistry.Instance.GetLobbyScale(vehicleId);
    }

    public void Clear()
    {
        _currentVehicle?.Destroy();
        _currentVehicle = null;
    }
}
