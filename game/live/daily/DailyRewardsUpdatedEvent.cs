using Core;

namespace Game.Client.Season;

/// <summary>A new day has begun, or a present was taken.</summary>
public sealed class DailyRewardsUpdatedEvent : Event;
