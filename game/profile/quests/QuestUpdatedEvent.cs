using Core;

namespace Game.Client;

/// <summary>The tasks of a quest list, or the progress on them, may have changed.</summary>
public class QuestUpdatedEvent : Event;
