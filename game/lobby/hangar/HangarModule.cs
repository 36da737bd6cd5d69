using Core;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Weapon;
using Game.Client.Vehicle;

namespace Game.Client.Lobby;

/// <summary>Shows a vehicle on the hangar's turntable: the player's own, or one that he is looking at.</summary>
public sealed class HangarModule : IClientContextModule
{
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    private IClientContext _context = null!;
    private HangarBehaviour? _hangarBehaviour;
    private GateView? _gate;
    private VehicleId _spawnedVehicleId;

    /// <summary>The turntable on which the vehicle stands.</summary>
    public Turntable? Turntable { get; private set; }

    public void Setup(IClientContext context)
    {
        _context = context;
        context.AddDisposable(new EventObserver<EquipmentVehicleUpdatedEvent>(OnVehicleUpdated));
    }

    /// <summary>Loads the hangar's models. Can be called on any thread.</summary>
    public static void Preload()
    {
        ModelLibrary.Find(HangarScene.Room);
        foreach (AbilityId gun in GunLook.Guns)
            ModelLibrary.Find(GunLook.Of(gun).Model);
    }

    public async Task Load()
    {
        _hangarBehaviour = Scenes.Find<HangarBehaviour>(includeInactive: true);
        _gate = Scenes.Find<GateView>(includeInactive: true);
        Turntable = Scenes.Find<Turntable>(includeInactive: true);
        ShowRoad();
        await ModelLibrary.Prepare(KartTemplates.ModelsOf(_equipmentModule.CurrentVehicleId));
        ResetVehicle();
    }

    public void SpawnVehicle(VehicleId vehicleId)
    {
        if (_hangarBehaviour == null || vehicleId == _spawnedVehicleId)
            return;
        _hangarBehaviour.SpawnVehicle(_context, vehicleId);
        _spawnedVehicleId = vehicleId;
    }

    /// <summary>Shows the road of the chosen level through the gate.</summary>
    public void ShowRoad() =>
        _gate?.Show(_context.GetLevelDescriptionConfigStorage().Data[_campaignModule.CurrentLevelId].ColoringId);

    public void ResetVehicle() => SpawnVehicle(_equipmentModule.CurrentVehicleId);

    /// <summary>A new vehicle received as a reward is shown at once.</summary>
    private void OnVehicleUpdated(EquipmentVehicleUpdatedEvent e)
    {
        if (e.VehicleId == _equipmentModule.CurrentVehicleId)
            ResetVehicle();
    }
}
