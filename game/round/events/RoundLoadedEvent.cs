using Core;

namespace Game.Client.Round;

/// <summary>The ride waits for the first tap. The first level is 1.</summary>
public sealed class RoundLoadedEvent(int roundIndex) : Event
{
    public int RoundIndex { get; } = roundIndex;
}
