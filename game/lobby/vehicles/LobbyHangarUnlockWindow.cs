/*
 * Offers one locked vehicle, taken from the window's arguments, and shows its card, name and price
 * in the controls that Build made. The buy button then leads either to OnBought, which unlocks the
 * vehicle and puts it to use, or to SwitchToShop. Both act after hiding or while hiding the
 * window, and OnBought relies on the _vehicleId kept by the latest OnShow.
 */
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed record LobbyHangarUnlockWindowArgs(VehicleId VehicleId) : IWindowArgs;

/// <summary>Sells a vehicle for gems.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class LobbyHangarUnlockWindow : Window
{
    private const InventoryItemId PriceType = InventoryItemId.CurrencyGems;

    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    [FromContext] private readonly LobbyCameraModule _lobbyCameraModule = null!;
    private BuyButton _buttonBuy = null!;
    private UIObject _container = null!;
    private Paper _description = null!;
    private VehicleId _vehicleId;
    /// <summary>
    /// Null until the first showing; kept so that the next one can destroy it.
    /// </summary>
    private VehicleItemWidget? _vehicleObject;

    protected override void OnShow(IWindowArgs? args)
    {
        _vehicleId = ((LobbyHangarUnlockWindowArgs)args!).VehicleId;
        // Without this, a second showing would leave the previous vehicle's card in the container
        // next to the new one.
        _vehicleObject?.Object.Destroy();
        _vehicleObject = VehicleCards.CreateVehicleItemWidget(_vehicleId, _container, Context, CardWidth);
        _vehicleObject.AsPreview();
        string name = _localizationModule.Translate($"[{_vehicleId.GetMemberDescription()}]");
        _description.Text = _localizationModule.Translate("[lobby_hangar_unlock_window_desc]", name);
        // The vehicle must have a config, or this throws.
        _buttonBuy.SetPrice(PriceType, Context.GetVehicleConfigStorage().GetConfig(_vehicleId)!.PriceGems);
    }

    /// <summary>
    /// Takes no gems itself; it only hands over the vehicle, unlocking it before making it current.
    /// </summary>
    private void OnBought()
    {
        _equipmentModule.UnlockVehicle(_vehicleId);
        _equipmentModule.SetCurrentVehicleId(_vehicleId);
        AudioEvent.Play(AudioType.LobbyNewLevel);
        DirectlyHide();
        _lobbyCameraModule.HangarCamera?.PlayUpgrade();
    }

    private void SwitchToShop()
    {
        DirectlyHide();
        _lifecycleModule.SwitchToShop(PriceType);
    }
}
