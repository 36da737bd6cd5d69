using Core.Client.UI;

namespace Game.Client;

/// <summary>What to bring into view: an offer, or where an item is sold.</summary>
public sealed record ShopWindowArgs(InventoryItemId ItemId, ShopConfig? Config = null) : IWindowArgs;
