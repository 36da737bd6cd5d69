using Core.Client.Configs;
using Engine;

namespace Game.Client;

/// <summary>All vehicles.</summary>
public class VehicleConfigStorage : DictionaryConfigStorage<VehicleId, VehicleConfig>
{
    /// <summary>The vehicles in the order in which the hangar shows them.</summary>
    public IReadOnlyDictionary<VehicleId, VehicleConfig> GetSorted() =>
        new OrderedDictionary<VehicleId, VehicleConfig>(Data.OrderBy(vehicle => vehicle.Value.SortIndex));

    public IReadOnlyList<VehicleId> GetAvailableVehicles() => [.. Data.Keys];

    public void Debug()
    {
        foreach (var (id, config) in Data)
            Log.Info($"[{id}][{config.VehicleId}/{config.Health}]");
    }
}
