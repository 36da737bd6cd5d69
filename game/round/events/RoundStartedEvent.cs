using Core;

namespace Game.Client.Round;

/// <summary>The player has tapped for the first time, and the ride begins.</summary>
public sealed class RoundStartedEvent : Event;
