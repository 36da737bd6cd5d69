using Core;

namespace Game.Client;

/// <summary>Owned equipment came, went or changed.</summary>
public class InventoryEquipmentUpdatedEvent : Event;
