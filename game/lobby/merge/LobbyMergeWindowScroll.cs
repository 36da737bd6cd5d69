using Core;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Items;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The parts that can still be merged, in the order in which they help.</summary>
public sealed class LobbyMergeWindowScroll : Component
{
    private const float CardWidth = 252;

    private readonly EventObserver<InventoryEquipmentUpdatedEvent> _inventoryEquipmentObserver = new();
    private readonly EquipmentCards _equipmentWidgets = new();
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;
    private LobbyMergeWindow _window = null!;
    private bool _isChanged;

    public UIObject ContainerEquipments { get; set; } = null!;

    public ScrollView ScrollRect { get; set; } = null!;

    public IReadOnlyList<EquipmentItemWidget> Equipments
    {
        get
        {
            if (_isChanged)
                SetupEquipments();
            return _equipmentWidgets.All;
        }
    }

    public void Setup(IClientContext context, LobbyMergeWindow window)
    {
        (_context, _window) = (context, window);
        context.Fill(this);
        SetupEquipments();
        ToTop();
    }

    /// <summary>What can be merged first, then by grade, slot, kind and level.</summary>
    public void SortByQuality() => Arrange(Equipments
        .OrderByDescending(card => card.IsMergeable)
        .ThenByDescending(card => card.Item.Grade)
        .ThenBy(card => card.EquipmentType)
        .ThenByDescending(card => card.Item.EquipmentId, StringComparer.Ordinal)
        .ThenByDescending(card => card.Item.Level));

    /// <summary>The item itself first, then others of its kind that it could swallow.</summary>
    public void SortByItem(EquipmentItem item)
    {
        int grade = EquipmentConstConfig.ItemsRequiredForMerge(item).grade;
        var cards = Equipments.OrderByDescending(card => card.Item.Grade).ToLookup(card =>
            card.Item.ItemId == item.ItemId ? 0 : card.Item.EquipmentId == item.EquipmentId && card.Item.Grade == grade ? 1 : 2);
        Arrange([.. cards[0], .. cards[1].Reverse(), .. cards[2]]);
    }

    public void Filter(EquipmentTypeId type)
    {
        foreach (EquipmentItemWidget card in Equipments)
            card.Object.IsActive = card.EquipmentType == type;
        ToTop();
    }

    public void ResetFilter()
    {
        foreach (EquipmentItemWidget card in Equipments)
            card.Object.IsActive = true;
    }

    public void ToTop()
    {
        if (ContainerEquipments.Children.FirstOrDefault(card => card.IsActive) is UIObject first)
            ScrollRect.FocusOnItem(first.Rect);
    }

    /// <summary>Marks what is chosen and dims what would not fit.</summary>
    public void SetMask(EquipmentItem origin, IReadOnlyList<EquipmentItem> selected)
    {
        foreach (EquipmentItemWidget card in Equipments)
        {
            bool isSelected = selected.Contains(card.Item);
            card.SetMaskSelected(isSelected);
            card.SetMaskDisabled(!isSelected && !IsFit(origin, card.Item));
        }
    }

    public void ResetMasks()
    {
        foreach (EquipmentItemWidget card in Equipments)
            ResetMasks(card);
    }

    /// <summary>What is fitted to the vehicle is never swallowed by choice.</summary>
    public bool IsFit(EquipmentItem origin, EquipmentItem item) =>
        !_equipmentModule.IsEquipmentInSlot(item) && EquipmentConstConfig.IsFitForMerge(_equipmentModule, origin, item);

    /// <summary>In the order asked for; what has no card is left out.</summary>
    public List<EquipmentItemWidget> GetWidgets(IEnumerable<EquipmentItem> items) =>
        [.. items.Select(item => Equipments.FirstOrDefault(card => card.Item.ItemId == item.ItemId)).OfType<EquipmentItemWidget>()];

    protected override void OnEnabled() => _inventoryEquipmentObserver.Subscribe(OnEquipmentUpdated);

    protected override void OnDisabled() => _inventoryEquipmentObserver.Unsubscribe();

    protected override void OnUpdated()
    {
        if (_isChanged)
            SetupEquipments();
    }

    private static void ResetMasks(EquipmentItemWidget card)
    {
        card.SetMaskSelected(false);
        card.SetMaskDisabled(false);
    }

    private void SetupEquipments()
    {
        _isChanged = false;
        _equipmentWidgets.Follow(_inventoryModule.EquipmentItems.Where(item => item.Grade < _equipmentModule.MaxMergeGrade), Create);
        foreach (EquipmentItemWidget card in _equipmentWidgets.All)
        {
            card.Object.IsActive = true;
            card.CheckIsMergeable();
            card.ReDraw();
            ResetMasks(card);
            card.SetEquipped(_equipmentModule.IsEquipmentInSlot(card.Item));
        }
        SortByQuality();
    }

    private EquipmentItemWidget Create(EquipmentItem item)
    {
        EquipmentItemWidget card = EquipmentRegistry.CreateEquipmentWidget(item, ContainerEquipments, _context, CardWidth);
        card.SetCustomInteractable(pressed => _window.Factory.OnItemSelected(pressed));
        return card;
    }

    private void Arrange(IEnumerable<EquipmentItemWidget> cards) => ContainerEquipments.Arrange(cards.Select(card => card.Object));

    /// <summary>Merging everything tells of each merge; once a frame is enough.</summary>
    private void OnEquipmentUpdated(InventoryEquipmentUpdatedEvent e) => _isChanged = true;
}
