/*
 * Carries the config of a bought chest offer to observers.
 */
using Core;

namespace Game.Client;

public class ShopChestPurchasedEvent(ShopConfig config) : Event
{
    public readonly ShopConfig Config = config;
}
