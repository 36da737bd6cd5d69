/*
 * Keeps the slots, the flying copies and the two totals in step with the equipment module. Gear
 * and vehicle events redraw at once, while inventory events only set _isChanged for the next
 * OnUpdated. Order matters around a redraw: a departing card is copied before it, an arriving one
 * after it. Setup must come before any redraw, because it gives the slots and this component their
 * modules.
 */
using System.Numerics;
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>The six equipment slots around the vehicle, and the resulting attack and health.</summary>
public sealed class LobbyEquipmentSlots : Component
{
    private readonly EventObserver<EquipmentGearOnEvent> _gearOnObserver = new();
    private readonly EventObserver<EquipmentGearOffEvent> _gearOffObserver = new();
    private readonly EventObserver<InventoryEquipmentUpdatedEvent> _equipmentUpdateObserver = new();
    private readonly EventObserver<EquipmentVehicleUpdatedEvent> _vehicleUpdateObserver = new();
    private readonly Restartable _counters = new();
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private bool _isChanged;

    public IReadOnlyList<LobbyEquipmentSlot> Slots { get; set; } = [];

    /// <summary>Two flights, because one item can arrive while another leaves.</summary>
    public LobbyEquipmentFlight FlightOn { get; set; } = null!;

    public LobbyEquipmentFlight FlightOff { get; set; } = null!;

    /// <summary>The place that items fly from and to.</summary>
    public UIObject AnimationAnchor { get; set; } = null!;

    public Label LabelAttack { get; set; } = null!;

    public Label LabelHealth { get; set; } = null!;

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        foreach (LobbyEquipmentSlot slot in Slots)
            slot.Setup(context);
        ResetAnimations();
        UpdateStats();
    }

    public void ReDraw()
    {
        // Cleared here, so a redraw caused by a gear event also settles a waiting one.
        _isChanged = false;
        // Passing false keeps the card of an unchanged item and only redraws it.
        foreach (LobbyEquipmentSlot slot in Slots)
            slot.ReDraw(false);
        UpdateStats();
    }

    public LobbyEquipmentSlot? GetSlot(EquipmentItem item) => Slots.FirstOrDefault(slot => slot.Item == item);

    public LobbyEquipmentSlot? GetSlot(EquipmentTypeId type) => Slots.FirstOrDefault(slot => slot.Type == type);

    protected override void OnEnabled()
    {
        _gearOnObserver.Subscribe(OnGearOn);
        _gearOffObserver.Subscribe(OnGearOff);
        _equipmentUpdateObserver.Subscribe(OnEquipmentUpdated);
        _vehicleUpdateObserver.Subscribe(OnVehicleUpdated);
    }

    protected override void OnDisabled()
    {
        // Ends the flights and shows the cards again, so that no slot stays hidden when the
        // component comes back.
        ResetAnimations();
        _gearOnObserver.Unsubscribe();
        _gearOffObserver.Unsubscribe();
        _equipmentUpdateObserver.Unsubscribe();
        _vehicleUpdateObserver.Unsubscribe();
    }

    /// <summary>Updates the slots at most once in a frame, because merging many items raises many events.</summary>
    protected override void OnUpdated()
    {
        if (_isChanged)
            ReDraw();
    }

    private void UpdateStats()
    {
        EquipmentSummary total = _equipmentModule.GetTotalSummary();
        // Restarted for each new total, so a counter for old values doesn't compete with the new
        // one over a label.
        CancellationToken token = _counters.Restart(Life);
        Count(LabelAttack, total.Attack, token);
        Count(LabelHealth, total.Health, token);
    }

    private static void Count(Label label, int value, CancellationToken token)
    {
        // An empty label gets its first number at once; later changes run through the counter.
        if (label.Text.Length == 0)
            label.Text = $"{value}";
        else
            label.DOCounter(value, 1).Ease(Ease.Linear).ToTask(token).Forget();
    }

    private void ResetAnimations()
    {
        FlightOn.Reset();
        FlightOff.Reset();
        foreach (LobbyEquipmentSlot slot in Slots)
            slot.ShowIcon(true);
    }

    private void OnGearOn(EquipmentGearOnEvent e)
    {
        // Comes first, because GetSlot finds the new item only after its slot has taken it over.
        ReDraw();
        if (GetSlot(e.Item) is { } slot)
            AnimateOn(slot).Forget();
    }

    private void OnGearOff(EquipmentGearOffEvent e)
    {
        // At this moment the slot still has the card that the flight copies.
        if (GetSlot(e.Type) is { Widget: { } card } slot)
            FlightOff.Fly(card.Card, Place(slot), AnimationAnchor.Rect.ScreenCenter, isComing: false).Forget();
        // Comes last, since this destroys the card once its item has left the slot.
        ReDraw();
    }

    private async Task AnimateOn(LobbyEquipmentSlot slot)
    {
        // Fly copies the card before its first await, so the copy is taken while the card is still
        // shown.
        Task flight = FlightOn.Fly(slot.Widget!.Card, AnimationAnchor.Rect.ScreenCenter, Place(slot), isComing: true);
        slot.ShowIcon(false);
        // The real card returns even if the flight is cancelled, for example by a newer one.
        try
        {
            await flight;
        }
        finally
        {
            slot.ShowIcon(true);
        }
    }

    private static Vector2 Place(LobbyEquipmentSlot slot) => slot.Container.Rect.ScreenCenter;

    /// <summary>
    /// Unlike the gear events there is no flight to start here, so the redraw can wait for
    /// OnUpdated.
    /// </summary>
    private void OnEquipmentUpdated(InventoryEquipmentUpdatedEvent e) => _isChanged = true;

    private void OnVehicleUpdated(EquipmentVehicleUpdatedEvent e) => ReDraw();
}
