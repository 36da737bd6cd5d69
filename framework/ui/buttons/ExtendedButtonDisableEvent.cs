namespace Core.Client.UI;

/// <summary>Locks all buttons, at most for this many seconds.</summary>
public sealed class ExtendedButtonDisableEvent(float maxTime) : Event
{
    public float MaxTime { get; } = maxTime;
}
