namespace Core.Client.Context;

public sealed class ApplicationFocusEvent(bool isFocus) : Event
{
    public bool IsFocus { get; } = isFocus;
}
