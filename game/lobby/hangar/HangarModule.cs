using Core.Client.Context;
using Engine;

namespace Game.Client.Lobby;

/// <summary>Keeps the right vehicle on the turntable: the player's own, or the one he is looking at.</summary>
public sealed class HangarModule : IClientContextModule
{
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;
    private HangarBehaviour? _hangarBehaviour;
    private VehicleId _spawnedVehicleId;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _hangarBehaviour = Scenes.Find<HangarBehaviour>(includeInactive: true);
        ResetVehicle();
        return Task.CompletedTask;
    }

    public void SpawnVehicle(VehicleId vehicleId)
    {
        if (vehicleId == _spawnedVehicleId)
            return;
        _hangarBehaviour?.SpawnVehicle(_context, vehicleId);
        _spawnedVehicleId = vehicleId;
    }

    public void ResetVehicle() => SpawnVehicle(_equipmentModule.CurrentVehicleId);
}
