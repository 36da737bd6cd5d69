using Core;

namespace Game.Client;

/// <summary>The number of an item that the player owns has changed.</summary>
public class InventoryItemsUpdatedEvent(InventoryItemId itemId, int count) : Event
{
    public readonly InventoryItemId ItemId = itemId;
    public readonly int Count = count; // the requested change; if the player had fewer, the real one is smaller
}
