/*
 * Launched after a completed purchase and when more free offers become available.
 */
using Core;

namespace Game.Client;

public class ShopUpdatedEvent : Event;
