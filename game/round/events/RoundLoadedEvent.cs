using Core;

namespace Game.Client.Round;

/// <summary>The ride is loaded and waits for the first tap. The index of the first level is 1.</summary>
public sealed class RoundLoadedEvent(int roundIndex) : Event
{
    public int RoundIndex { get; } = roundIndex;
}
