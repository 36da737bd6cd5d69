/*
 * Keeps one vehicle and the weapons placed on it. SpawnVehicle replaces both, while the gear
 * events, observed only while the component is enabled, replace just the weapons.
 */
using System.Numerics;
using Core;
using Core.Client.Context;
using Engine;
using Game.Client.Round;

namespace Game.Client.Lobby;

/// <summary>The vehicle shown in the hangar, with the weapons from the player's equipment.</summary>
public sealed class HangarBehaviour : Component
{
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private readonly EventObserver<EquipmentGearOnEvent> _gearOnObserver = new();
    private readonly EventObserver<EquipmentGearOffEvent> _gearOffObserver = new();
    private readonly List<BaseAbility> _weapons = [];
    private SceneObject? _currentVehicle;
    private KartBehaviour? _currentBehaviour;

    public Transform ContainerVehicle { get; set; } = null!;

    /// <summary>
    /// Fill comes first because UpdateEquipment needs the injected module. The old vehicle is
    /// removed before the lookup, so an id without a template leaves the turntable empty.
    /// </summary>
    public void SpawnVehicle(IClientContext context, VehicleId vehicleId)
    {
        context.Fill(this);
        Clear();
        if (VehiclesRegistry.Instance.GetVehicle(vehicleId) is not { } template)
            return;
        _currentVehicle = Template.Make(() => template(ContainerVehicle.Object));
        _currentBehaviour = _currentVehicle.Get<KartBehaviour>()!;
        _currentBehaviour.Markup.EnableAnimation();
        _currentVehicle.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        _currentVehicle.Transform.LocalScale = VehiclesRegistry.Instance.GetLobbyScale(vehicleId);
        UpdateEquipment();
    }

    /// <summary>
    /// Rebuilds all weapons instead of comparing old and new. Without a vehicle it does nothing, so
    /// a gear event may arrive before the first spawn or after Clear.
    /// </summary>
    public void UpdateEquipment()
    {
        if (_currentBehaviour == null)
            return;
        ClearWeapons();
        foreach (AbilityId abilityId in _equipmentModule.GetEquipmentsAbilities())
        {
            // PlaceFake can return null for an ability; only weapons that were really placed are
            // remembered for removal.
            if (KartAbilities.PlaceFake(_currentBehaviour, abilityId) is { } weapon)
                _weapons.Add(weapon);
        }
    }

    public void Clear()
    {
        ClearWeapons();
        // Both references are dropped together, since UpdateEquipment judges by _currentBehaviour
        // whether a vehicle exists.
        _currentVehicle?.Destroy();
        (_currentVehicle, _currentBehaviour) = (null, null);
    }

    protected override void OnEnabled()
    {
        _gearOnObserver.Subscribe(OnGearOn);
        _gearOffObserver.Subscribe(OnGearOff);
    }

    protected override void OnDisabled()
    {
        _gearOnObserver.Unsubscribe();
        _gearOffObserver.Unsubscribe();
    }

    private void ClearWeapons()
    {
        foreach (BaseAbility weapon in _weapons)
            weapon.Object.Destroy();
        // Without this the next call would destroy the same objects again.
        _weapons.Clear();
    }

    private void OnGearOn(EquipmentGearOnEvent e) => UpdateEquipment();

    private void OnGearOff(EquipmentGearOffEvent e) => UpdateEquipment();
}
