using Core;

namespace Game.Client;

/// <summary>Tasks, progress or claims of some quest list may have changed.</summary>
public class QuestUpdatedEvent : Event;
