using Core;
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.Items;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The equipment that can be merged, the most useful first.</summary>
public sealed class LobbyMergeWindowScroll : Component
{
    private readonly EventObserver<InventoryEquipmentUpdatedEvent> _inventoryEquipmentObserver = new();
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;
    private LobbyMergeWindow _window = null!;
    private (EquipmentItem Origin, IReadOnlyList<EquipmentItem> Selected)? _mask;
    private bool _isChanged;

    public EquipmentList Equipments { get; set; } = null!;

    /// <summary>Shown when the list is empty.</summary>
    public UIObject Empty { get; set; } = null!;

    private IEnumerable<EquipmentItem> Mergeable =>
        _inventoryModule.EquipmentItems.Where(item => item.Grade < _equipmentModule.MaxMergeGrade);

    public void Setup(IClientContext context, LobbyMergeWindow window)
    {
        (_context, _window) = (context, window);
        context.Fill(this);
    }

    /// <summary>Shows equipment that can be merged first, then sorted by grade, slot, kind and level.</summary>
    /// <param name="type">Shows only this slot; null for all.</param>
    public void ShowByQuality(EquipmentTypeId? type) => Show(type, Mergeable
        .OrderByDescending(_equipmentModule.IsMergeable)
        .ThenByDescending(item => item.Grade)
        .ThenBy(GetEquipmentType)
        .ThenByDescending(item => item.EquipmentId, StringComparer.Ordinal)
        .ThenByDescending(item => item.Level));

    /// <summary>Shows the chosen item first, then others of its kind that can be used for it, then the rest of its slot.</summary>
    public void ShowByItem(EquipmentItem origin)
    {
        int grade = EquipmentConstConfig.ItemsRequiredForMerge(origin).grade;
        var items = Mergeable.OrderByDescending(item => item.Grade).ToLookup(item =>
            item == origin ? 0 : item.EquipmentId == origin.EquipmentId && item.Grade == grade ? 1 : 2);
        Show(GetEquipmentType(origin), [.. items[0], .. items[1].Reverse(), .. items[2]]);
    }

    /// <summary>Marks the chosen items and darkens those that can't be used.</summary>
    public void SetMask(EquipmentItem origin, IReadOnlyList<EquipmentItem> selected)
    {
        _mask = (origin, selected);
        Equipments.ReDress();
    }

    public void ResetMasks()
    {
        _mask = null;
        Equipments.ReDress();
    }

    /// <summary>Whether an item can be used up for another. Equipped items never are.</summary>
    public bool IsFit(EquipmentItem origin, EquipmentItem item) =>
        !_equipmentModule.IsEquipmentInSlot(item) && EquipmentConstConfig.IsFitForMerge(_equipmentModule, origin, item);

    /// <summary>The cards of these items, in the same order. Items without a card are left out.</summary>
    public List<EquipmentItemWidget> GetWidgets(IEnumerable<EquipmentItem> items) =>
        [.. items.Select(Equipments.GetCard).OfType<EquipmentItemWidget>()];

    protected override void OnCreated() => (Equipments.Dress, Equipments.Pressed) = (Dress, card => _window.Factory.OnItemSelected(card));

    protected override void OnEnabled() => _inventoryEquipmentObserver.Subscribe(OnEquipmentUpdated);

    protected override void OnDisabled() => _inventoryEquipmentObserver.Unsubscribe();

    /// <summary>Updates the list at most once in a frame, because merging many items raises many events.</summary>
    protected override void OnUpdated()
    {
        if (_isChanged)
            _window.Filter.Filter();
    }

    private void Show(EquipmentTypeId? type, IEnumerable<EquipmentItem> items)
    {
        _isChanged = false;
        Equipments.Show(_context, type == null ? items : items.Where(item => GetEquipmentType(item) == type));
        Empty.IsActive = Equipments.Items.Count == 0;
    }

    private void Dress(EquipmentItemWidget card)
    {
        bool isSelected = _mask?.Selected.Contains(card.Item) == true;
        card.SetMaskSelected(isSelected);
        card.SetMaskDisabled(_mask is { } mask && !isSelected && !IsFit(mask.Origin, card.Item));
        card.SetEquipped(_equipmentModule.IsEquipmentInSlot(card.Item));
        card.CheckIsMergeable();
        // While an item is being merged, only what can be used for it is marked.
        if (_mask != null)
            card.Card.Lamp = null;
    }

    private EquipmentTypeId GetEquipmentType(EquipmentItem item) => _equipmentModule.GetEquipmentTypeId(item.EquipmentId);

    private void OnEquipmentUpdated(InventoryEquipmentUpdatedEvent e) => _isChanged = true;
}
