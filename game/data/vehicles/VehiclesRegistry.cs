/*
 * Looks up by VehicleId what the game needs to show a vehicle. A missing template or icon is
 * logged as an error and returned as null, which callers must handle, while a missing scale
 * quietly becomes 1.
 */
using System.Numerics;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client;

/// <summary>The templates, icons and cards of the vehicles.</summary>
[AssetSettings("registry_vehicles", "Resources/Registries")]
public sealed partial class VehiclesRegistry : AssetSettings<VehiclesRegistry>
{
    public Dictionary<VehicleId, VehicleRegistryItem> Vehicles { get; init; } = [];

    /// <summary>The size of vehicles in the hangar; 1 for those not listed.</summary>
    public Dictionary<VehicleId, float> LobbyScales { get; init; } = [];

    public Dictionary<VehicleId, Sprite> Icons { get; init; } = [];

    public Func<SceneObject?, SceneObject>? GetVehicle(VehicleId id)
    {
        if (Vehicles.TryGetValue(id, out var vehicle))
            return vehicle.Template;

        Log.Error($"no element for vehicle id = {id}");
        return null;
    }

    public Sprite? GetItemIcon(VehicleId id)
    {
        if (Icons.TryGetValue(id, out var icon))
            return icon;

        Log.Error($"no icon for vehicle = {id}");
        return null;
    }

    /// <summary>
    /// The one number fills all three axes, so a listed 0.8 gives (0.8, 0.8, 0.8).
    /// </summary>
    public Vector3 GetLobbyScale(VehicleId id) => new(LobbyScales.GetValueOrDefault(id, 1f));
}
