using Core;
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The spare parts, and the designs below them. A fitted part keeps its card, out of sight.</summary>
public sealed class LobbyEquipmentScroll : Component
{
    private const float EquipmentWidth = 252, DesignWidth = 208;

    private readonly EventObserver<InventoryItemsUpdatedEvent> _inventoryItemsObserver = new();
    private readonly EventObserver<InventoryEquipmentUpdatedEvent> _inventoryEquipmentObserver = new();
    private readonly List<InventoryItemWidget> _designs = [];
    private readonly EquipmentCards _equipmentWidgets = new();
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;
    private LobbyEquipmentSort? _sort;

    public UIObject ContainerEquipments { get; set; } = null!;

    public UIObject ContainerDesigns { get; set; } = null!;

    /// <summary>Their heading.</summary>
    public UIObject ObjectDesignsSeparator { get; set; } = null!;

    public ScrollView ScrollRect { get; set; } = null!;

    public IReadOnlyList<EquipmentItemWidget> Equipments => _equipmentWidgets.All;

    public IReadOnlyList<InventoryItemWidget> Designs => _designs;

    public void Setup(IClientContext context, LobbyEquipmentSort sort)
    {
        (_context, _sort) = (context, sort);
        context.Fill(this);
        SetupEquipments();
        SetupDesigns();
        ToTop();
    }

    public void ToTop() => ScrollRect.NormalizedPosition = new(0, 1);

    public void EnableItem(EquipmentItem item) => Show(item, true);

    public void DisableItem(EquipmentItem item) => Show(item, false);

    protected override void OnEnabled()
    {
        _inventoryItemsObserver.Subscribe(OnItemsUpdated);
        _inventoryEquipmentObserver.Subscribe(OnEquipmentUpdated);
    }

    protected override void OnDisabled()
    {
        _inventoryItemsObserver.Unsubscribe();
        _inventoryEquipmentObserver.Unsubscribe();
    }

    private void SetupEquipments()
    {
        _equipmentWidgets.Follow(_inventoryModule.EquipmentItems, item =>
            EquipmentRegistry.CreateEquipmentWidget(item, ContainerEquipments, _context, EquipmentWidth));
        foreach (EquipmentItemWidget card in Equipments)
        {
            card.Object.IsActive = !_equipmentModule.IsEquipmentInSlot(card.Item);
            card.ReDraw();
        }
    }

    private void SetupDesigns()
    {
        if (_designs.Count == 0)
        {
            foreach (InventoryItemId design in InventoryGroups.Designs)
                _designs.Add(InventoryRegistry.CreateInventoryItemWidget(design, ContainerDesigns, _context, DesignWidth));
        }
        foreach (InventoryItemWidget design in _designs)
            design.ReDraw();
        ObjectDesignsSeparator.IsActive = _designs.Any(design => design.Count > 0);
    }

    private void Show(EquipmentItem item, bool isShown)
    {
        if (_equipmentWidgets.Get(item) is { } card)
            card.Object.IsActive = isShown;
    }

    private void OnItemsUpdated(InventoryItemsUpdatedEvent e)
    {
        if (e.ItemId.IsDesign())
            SetupDesigns();
    }

    private void OnEquipmentUpdated(InventoryEquipmentUpdatedEvent e)
    {
        SetupEquipments();
        _sort?.ReDraw();
    }
}
