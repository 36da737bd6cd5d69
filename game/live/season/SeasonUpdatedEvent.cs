using Core;

namespace Game.Client.Season;

/// <summary>The season's progress or rewards have changed.</summary>
public class SeasonUpdatedEvent : Event;
