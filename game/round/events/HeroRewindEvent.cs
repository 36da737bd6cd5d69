using Core;

namespace Game.Client.Round;

/// <summary>The kart is about to be put back onto the road.</summary>
public sealed class HeroRewindEvent : Event;
