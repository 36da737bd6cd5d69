using Core.Client.Context;
using Core.Util;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>The grades of items, and cards for them.</summary>
public static class InventoryRegistry
{
    private const float CardWidth = 256;

    public static Sprite? GetItemIcon(InventoryItemId itemId) => Art.Item(itemId.GetMemberDescription());

    /// <summary>Creates a card that shows the amount that the player owns.</summary>
    public static InventoryItemWidget CreateInventoryItemWidget(
        InventoryItemId itemId, UIObject root, IClientContext context, float width = CardWidth)
    {
        var widget = ItemWidget.Make<InventoryItemWidget>(root, width);
        widget.Setup(context, itemId);
        return widget;
    }

    /// <summary>Creates a card with a fixed amount.</summary>
    public static InventoryItemWidget CreateInventoryItemWidget(
        InventoryItemId itemId, int count, UIObject root, IClientContext context, float width = CardWidth)
    {
        var widget = ItemWidget.Make<InventoryItemWidget>(root, width);
        widget.Setup(context, itemId, count);
        return widget;
    }

    /// <summary>The grade of an item, which never changes. It decides the colour of the card.</summary>
    public static GradeId GetGrade(this InventoryItemId itemId) => itemId switch
    {
        InventoryItemId.CurrencyGems or InventoryItemId.KeyEpic => GradeId.Epic,
        InventoryItemId.CurrencyEnergy or InventoryItemId.CurrencyCoins or InventoryItemId.CurrencyEvolution
            or InventoryItemId.CurrencyExperience or InventoryItemId.RandomEquipment or InventoryItemId.KeyCommon => GradeId.Rare,
        _ => GradeId.Common,
    };
}
