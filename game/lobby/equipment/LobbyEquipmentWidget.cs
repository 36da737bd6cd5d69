/*
 * Runs the equipment tab while it is shown; its interface is built by the other half of the class.
 * When it is shown, it turns the hangar's camera to the gear view and sets up the list and the
 * slots. Inventory events are observed only while the widget is enabled.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>The equipment tab: the vehicle, its equipment, and the list of unused equipment.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyEquipmentWidget : Window
{
    private readonly EventObserver<InventoryEquipmentUpdatedEvent> _equipmentObserver = new();
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly LobbyCameraModule _cameras = null!;
    private Lamp _notifyMerge = null!;
    /// <summary>
    /// Set by the event and cleared by UpdateNotifications. Several changes before the next update
    /// thus cost only one HasAnyMerge.
    /// </summary>
    private bool _isChanged;

    public Button ButtonMerge { get; private set; } = null!;

    public LobbyEquipmentScroll Scroll { get; private set; } = null!;

    public LobbyEquipmentSort Sort { get; private set; } = null!;

    public LobbyEquipmentSlots Slots { get; private set; } = null!;

    protected override void OnEnabled() => _equipmentObserver.Subscribe(OnEquipmentUpdated);

    protected override void OnDisabled() => _equipmentObserver.Unsubscribe();

    /// <summary>
    /// Refreshes the lamp whatever _isChanged says, since changes made while unsubscribed leave no
    /// mark.
    /// </summary>
    protected override void OnShow(IWindowArgs? args)
    {
        _cameras.HangarCamera?.Look(HangarView.Gear);
        Scroll.Setup(Context);
        Slots.Setup(Context);
        UpdateNotifications();
    }

    private void ShowVehicles() => UIModule.Show<LobbyHangarWindow>();

    protected override void OnUpdated()
    {
        if (_isChanged)
            UpdateNotifications();
    }

    private void UpdateNotifications()
    {
        _isChanged = false;
        _notifyMerge.IsActive = _equipmentModule.HasAnyMerge();
    }

    private void OnEquipmentUpdated(InventoryEquipmentUpdatedEvent e) => _isChanged = true;
}
