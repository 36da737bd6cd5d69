namespace Core.Client.UI;

/// <summary>The occasions on which the interface makes a sound.</summary>
public enum UIAudioType
{
    WindowShow = 0,
    WindowHide = 1,
    PopupShow = 2,
    PopupHide = 3,
    WidgetShow = 4,
    WidgetHide = 5,
    ButtonPress = 6,
    ButtonClose = 7,
}

/// <summary>Asks for a sound of the interface.</summary>
public sealed class UIAudioEvent(UIAudioType type) : Event
{
    public UIAudioType Type { get; } = type;
}
