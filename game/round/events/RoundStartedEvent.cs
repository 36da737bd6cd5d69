using Core;

namespace Game.Client.Round;

/// <summary>The player's first tap.</summary>
public sealed class RoundStartedEvent : Event;
