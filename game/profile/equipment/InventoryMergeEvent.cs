using Core;

namespace Game.Client;

public class InventoryMergeEvent : Event;
