using Core.Client.UI;

namespace Game.Client;

/// <summary>What the shop scrolls to: an offer, or the section that sells an item.</summary>
public sealed record ShopWindowArgs(InventoryItemId ItemId, ShopConfig? Config = null) : IWindowArgs;
