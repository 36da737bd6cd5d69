using Core;

namespace Game.Client.Round;

/// <summary>The ride is over and its result is shown. Time is in seconds, progress in percent.</summary>
public sealed class RoundFinishedEvent(int roundIndex, bool result, int time, int progress, int continues) : Event
{
    public int RoundIndex { get; } = roundIndex;

    public bool Result { get; } = result;

    public int Time { get; } = time;

    public int Continues { get; } = continues;

    public int Progress { get; } = progress;
}
