namespace Core.Client.UI;

/// <summary>A full screen or a popup has been opened or closed.</summary>
public sealed class WindowEvent(WindowEvent.ActionType actionType, Window window) : Event
{
    public enum ActionType
    {
        Showed = 0,
        Hided = 1,
    }

    public ActionType EventActionType { get; } = actionType;

    public Window Window { get; } = window;
}
