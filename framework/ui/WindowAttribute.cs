namespace Core.Client.UI;

public enum WindowItemType
{
    /// <summary>A full screen.</summary>
    Window = 0,
    Popup = 1,

    /// <summary>Anything else: HUD parts, counters, overlays. Widgets never hide each other.</summary>
    Widget = 2,
}

/// <summary>The kind of a window. Every window class declares exactly one.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class WindowAttribute(WindowItemType itemType) : Attribute
{
    public WindowItemType ItemType { get; } = itemType;
}
