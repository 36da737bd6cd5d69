namespace Core.Client.UI;

/// <summary>The kinds of windows, which cover each other in different ways.</summary>
public enum WindowItemType
{
    /// <summary>A window that fills the screen.</summary>
    Window = 0,
    Popup = 1,

    /// <summary>Anything else, such as a counter. Widgets never hide each other.</summary>
    Widget = 2,
}

/// <summary>Declares the kind of a window. Every window class needs it.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class WindowAttribute(WindowItemType itemType) : Attribute
{
    public WindowItemType ItemType { get; } = itemType;
}
