using Core;

namespace Game.Client.Round;

/// <summary>The road has become harder; announced as a horde.</summary>
public sealed class IncomingEvent : Event;
