namespace Core.Client.UI;

/// <summary>Locks all buttons for so many seconds at most.</summary>
public sealed class ExtendedButtonDisableEvent(float maxTime) : Event
{
    public float MaxTime { get; } = maxTime;
}
