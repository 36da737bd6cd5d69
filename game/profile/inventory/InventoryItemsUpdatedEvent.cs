using Core;

namespace Game.Client;

/// <summary>After every change of an item's count.</summary>
public class InventoryItemsUpdatedEvent(InventoryItemId itemId, int count) : Event
{
    public readonly InventoryItemId ItemId = itemId;
    public readonly int Count = count; // as it was asked for, also where fewer were there to take
}
