namespace Core.Client.UI;

/// <summary>A full screen or a popup has come or gone.</summary>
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
