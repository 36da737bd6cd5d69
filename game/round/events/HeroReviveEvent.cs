/*
 * Tells subscribers of a revival by its type alone, without data.
 */
using Core;

namespace Game.Client.Round;

public sealed class HeroReviveEvent : Event;
