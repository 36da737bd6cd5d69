using Core;

namespace Game.Client;

/// <summary>The carnival is over, or one of its chests was opened.</summary>
public sealed class CarnivalUpdatedEvent : Event;
