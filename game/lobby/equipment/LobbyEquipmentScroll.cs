/*
 * Keeps the list of spare equipment and the designs in step with the inventory. Setup must come
 * first, as it fills in the modules and draws both parts. After that, equipment, gear and sort
 * changes only set _isChanged, and the list is rebuilt in the next OnUpdated, or earlier if
 * OrderedItems is read. Design changes are drawn at once, because they touch only a fixed set of
 * widgets.
 */
using Core;
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The list of equipment that isn't in use, and the designs below it.</summary>
public sealed class LobbyEquipmentScroll : Component
{
    private const float DesignWidth = 208;

    private readonly EventObserver<InventoryItemsUpdatedEvent> _inventoryItemsObserver = new();
    private readonly EventObserver<InventoryEquipmentUpdatedEvent> _inventoryEquipmentObserver = new();
    private readonly EventObserver<EquipmentGearOnEvent> _gearOnObserver = new();
    private readonly EventObserver<EquipmentGearOffEvent> _gearOffObserver = new();
    private readonly List<InventoryItemWidget> _designs = [];
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;
    /// <summary>
    /// Whether the list is out of date; SetupEquipments clears it.
    /// </summary>
    private bool _isChanged;

    public EquipmentList Equipments { get; set; } = null!;

    public LobbyEquipmentSort Sort { get; set; } = null!;

    public UIObject ContainerDesigns { get; set; } = null!;

    /// <summary>The title above the designs.</summary>
    public UIObject ObjectDesignsSeparator { get; set; } = null!;

    /// <summary>Shown if the player has neither equipment nor designs.</summary>
    public UIObject ObjectEmpty { get; set; } = null!;

    /// <summary>The unused equipment in the order in which it is shown.</summary>
    public IReadOnlyList<EquipmentItem> OrderedItems
    {
        get
        {
            // A caller may ask in the same frame as a change, before OnUpdated, so the list is
            // brought up to date first.
            if (_isChanged)
                SetupEquipments();
            return Equipments.Items;
        }
    }

    public void Setup(IClientContext context)
    {
        _context = context;
        context.Fill(this);
        // Comes before SetupEquipments, which sorts with it.
        Sort.Reset();
        SetupEquipments();
        SetupDesigns();
        Equipments.ToTop();
    }

    protected override void OnCreated()
    {
        Sort.Changed += OnChanged;
        Equipments.Dress = Dress;
    }

    protected override void OnEnabled()
    {
        _inventoryItemsObserver.Subscribe(OnItemsUpdated);
        _inventoryEquipmentObserver.Subscribe(OnEquipmentUpdated);
        _gearOnObserver.Subscribe(OnGearOn);
        _gearOffObserver.Subscribe(OnGearOff);
    }

    protected override void OnDisabled()
    {
        _inventoryItemsObserver.Unsubscribe();
        _inventoryEquipmentObserver.Unsubscribe();
        _gearOnObserver.Unsubscribe();
        _gearOffObserver.Unsubscribe();
    }

    /// <summary>Updates the list at most once in a frame, because merging many items raises many events.</summary>
    protected override void OnUpdated()
    {
        if (_isChanged)
            SetupEquipments();
    }

    private void SetupEquipments()
    {
        _isChanged = false;
        // Items in a slot are left out, which is why gear events also mark the list as changed.
        var spare = _inventoryModule.EquipmentItems.Where(item => !_equipmentModule.IsEquipmentInSlot(item));
        Equipments.Show(_context, Sort.Sort(spare, _equipmentModule));
        UpdateEmpty();
    }

    /// <summary>Marks items that would be an improvement: any for an empty slot, otherwise better ones.</summary>
    private void Dress(EquipmentItemWidget card) => card.ShowEquipmentNotification(
        !_equipmentModule.IsEquipmentInSlot(card.EquipmentType) || _equipmentModule.IsEquipmentBetter(card.EquipmentType, card.Item));

    private void SetupDesigns()
    {
        // The widgets are made once, in the order of InventoryGroups.Designs, and only redrawn
        // from then on.
        if (_designs.Count == 0)
        {
            foreach (InventoryItemId design in InventoryGroups.Designs)
                _designs.Add(InventoryRegistry.CreateInventoryItemWidget(design, ContainerDesigns, _context, DesignWidth));
        }
        foreach (InventoryItemWidget design in _designs)
            design.ReDraw();
        // One design with a count above zero is enough to show the title.
        ObjectDesignsSeparator.IsActive = _designs.Any(design => design.Count > 0);
        // Needed again after SetupEquipments, since the separator has only now got its state.
        UpdateEmpty();
    }

    private void UpdateEmpty() => ObjectEmpty.IsActive = Equipments.Items.Count == 0 && !ObjectDesignsSeparator.IsActive;

    private void OnItemsUpdated(InventoryItemsUpdatedEvent e)
    {
        if (e.ItemId.IsDesign())
            SetupDesigns();
    }

    /// <summary>
    /// A change of the sort before Setup is ignored: there is no context to build cards with yet,
    /// and Setup builds the list anyway.
    /// </summary>
    private void OnChanged() => _isChanged = _context != null;

    private void OnEquipmentUpdated(InventoryEquipmentUpdatedEvent e) => OnChanged();

    private void OnGearOn(EquipmentGearOnEvent e) => OnChanged();

    private void OnGearOff(EquipmentGearOffEvent e) => OnChanged();
}
