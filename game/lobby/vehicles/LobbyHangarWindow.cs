/*
 * Lets the player look through the visible vehicles and select or unlock one. OnShow starts from
 * the vehicle in use, creates the cards and calls ReDraw, which brings cards, title, figures,
 * model and buttons into line with _selectedId. Clicking a card changes only that field; the
 * equipment changes when Select is called. ReDraw also runs on vehicle updates while the window is
 * enabled, and needs the config storage that OnShow sets.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>All vehicles, to look at, choose and unlock.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyHangarWindow : Window
{
    private readonly EventObserver<EquipmentVehicleUpdatedEvent> _eventObserver = new();
    private readonly List<VehicleItemWidget> _vehicles = [];
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly HangarModule _hangarModule = null!;
    [FromContext] private readonly LobbyCameraModule _cameras = null!;
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    private CapButton _buttonSelect = null!;
    private CapButton _buttonUnlock = null!;
    private Plate _labelTitle = null!;
    private Counter _health = null!;
    private Counter _attack = null!;
    private UIObject _containerVehicle = null!;
    /// <summary>
    /// The vehicle being looked at, which may be locked and needn't be the one in use.
    /// </summary>
    private VehicleId _selectedId;
    private VehicleConfigStorage _configStorage = null!;

    protected override void OnEnabled() => _eventObserver.Subscribe(OnVehicleUpdated);

    /// <summary>Shows the player's own vehicle again, however this window is closed.</summary>
    protected override void OnDisabled()
    {
        _eventObserver.Unsubscribe();
        _hangarModule?.ResetVehicle();
    }

    protected override void OnShow(IWindowArgs? args)
    {
        // The equipment tab would be visible behind this window.
        UIModule.DirectlyHide<LobbyEquipmentWidget>();
        UIModule.Up<LobbyResourcesWidget>();
        _cameras.HangarCamera?.Look(HangarView.Vehicles);
        _selectedId = _equipmentModule.CurrentVehicleId;
        _configStorage = Context.GetVehicleConfigStorage();
        SetupList();
        ReDraw();
    }

    /// <summary>
    /// Creates the cards on the first showing and keeps them for later ones, which would otherwise
    /// add duplicates.
    /// </summary>
    private void SetupList()
    {
        if (_vehicles.Count > 0)
            return;
        foreach (VehicleConfig config in _configStorage.GetSorted().Values.Where(config => config.IsVisible))
        {
            VehicleItemWidget card = VehicleCards.CreateVehicleItemWidget(config.VehicleId, _containerVehicle, Context);
            card.SetCallback(OnVehicleSelected);
            _vehicles.Add(card);
        }
    }

    private void ReDraw()
    {
        foreach (VehicleItemWidget card in _vehicles)
            card.ReDraw(card.VehicleId == _selectedId);
        // The cards are already redrawn here; without a config, the title, figures, model and
        // buttons stay as they were.
        if (_configStorage.GetConfig(_selectedId) is not { } config)
            return;
        _labelTitle.Text = _localizationModule.Translate($"[{_selectedId.GetMemberDescription()}]");
        (_health.Text, _attack.Text) = ($"{config.Health}", $"{config.Attack}");
        _hangarModule.SpawnVehicle(_selectedId);

        // The vehicle in use and unplayable ones get neither button. A playable, locked vehicle
        // that isn't in use gets only the unlock button.
        bool isOffered = config.IsPlayable && _selectedId != _equipmentModule.CurrentVehicleId;
        bool isUnlocked = _equipmentModule.IsVehicleUnlocked(_selectedId);
        _buttonSelect.IsActive = isOffered && isUnlocked;
        _buttonUnlock.IsActive = isOffered && !isUnlocked;
    }

    private void OnVehicleSelected(VehicleItemWidget card)
    {
        // Another click on the selected card would only spawn the same vehicle again.
        if (card.VehicleId == _selectedId)
            return;
        _selectedId = card.VehicleId;
        ReDraw();
    }

    private void Select()
    {
        // Stored before leaving, because closing the window brings back the player's own vehicle,
        // which should already be the new one.
        _equipmentModule.SetCurrentVehicleId(_selectedId);
        AudioEvent.Play(AudioType.LobbyEquipmentOn);
        Leave();
    }

    private void Leave() => _lifecycleModule.SwitchToEquipment();

    /// <summary>
    /// An update can change which vehicle is unlocked or in use, and so which button applies.
    /// </summary>
    private void OnVehicleUpdated(EquipmentVehicleUpdatedEvent e) => ReDraw();
}
