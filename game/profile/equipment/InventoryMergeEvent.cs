using Core;

namespace Game.Client;

/// <summary>Equipment has been merged.</summary>
public class InventoryMergeEvent : Event;
