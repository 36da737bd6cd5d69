using Core;
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>A slot for equipment with the card of the item in it. An arrow shows that the player can pay for its next level.</summary>
public sealed class LobbyEquipmentSlot : Component
{
    private const float CardWidth = 228;

    private readonly EventObserver<InventoryItemsUpdatedEvent> _inventoryUpdatedObserver = new();
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;

    public EquipmentTypeId Type { get; set; }

    /// <summary>The parent of the card.</summary>
    public UIObject Container { get; set; } = null!;

    public EquipmentItem? Item { get; private set; }

    public EquipmentItemWidget? Widget { get; private set; }

    public void Setup(IClientContext context)
    {
        _context = context;
        context.Fill(this);
        ReDraw(true);
    }

    /// <summary>Shows the present item.</summary>
    /// <param name="force">Creates the card anew even if the item is the same.</param>
    public void ReDraw(bool force)
    {
        EquipmentItem? item = _equipmentModule.GetEquipmentItem(Type);
        if (item != Item || force)
        {
            Widget?.Object.Destroy();
            Item = item;
            Widget = item == null ? null : EquipmentRegistry.CreateEquipmentWidget(item, Container, _context, CardWidth);
        }
        else
        {
            Widget?.ReDraw();
        }
        ShowIcon(true);
        ReDrawArrow();
    }

    /// <summary>Hides the card while a copy of it is flying.</summary>
    public void ShowIcon(bool isShown)
    {
        if (Widget != null)
            Widget.Object.IsActive = isShown;
    }

    protected override void OnEnabled() => _inventoryUpdatedObserver.Subscribe(OnInventoryUpdated);

    protected override void OnDisabled() => _inventoryUpdatedObserver.Unsubscribe();

    private void ReDrawArrow()
    {
        if (Widget != null)
            Widget.Card.CanLevelUp = _equipmentModule.CanLevelUp(Item!);
    }

    private void OnInventoryUpdated(InventoryItemsUpdatedEvent e)
    {
        if (e.ItemId.IsDesign() || e.ItemId == InventoryItemId.CurrencyCoins)
            ReDrawArrow();
    }
}
