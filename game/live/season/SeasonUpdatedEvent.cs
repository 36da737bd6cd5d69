using Core;

namespace Game.Client.Season;

public class SeasonUpdatedEvent : Event;
