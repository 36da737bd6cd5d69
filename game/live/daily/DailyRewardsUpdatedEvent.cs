using Core;

namespace Game.Client.Season;

/// <summary>A new day of daily rewards has begun, or a reward was taken.</summary>
public sealed class DailyRewardsUpdatedEvent : Event;
