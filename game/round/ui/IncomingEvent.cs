using Core;

namespace Game.Client.Round;

/// <summary>From here on the road is harder.</summary>
public sealed class IncomingEvent : Event;
