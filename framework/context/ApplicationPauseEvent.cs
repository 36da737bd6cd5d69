namespace Core.Client.Context;

public sealed class ApplicationPauseEvent(bool isPause) : Event
{
    public bool IsPause { get; } = isPause;
}
