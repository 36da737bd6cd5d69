/*
 * Launched by ShopModule once a purchase is recorded, right after ShopUpdatedEvent.
 */
using Core;

namespace Game.Client;

public class ShopPurchasedEvent : Event;
