using Core;

namespace Game.Client;

/// <summary>The player has gained or lost equipment, or a piece has changed.</summary>
public class InventoryEquipmentUpdatedEvent : Event;
