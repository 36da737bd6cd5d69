using System.Numerics;

namespace Engine.UI;

/// <summary>A finger from touching the screen to leaving it, as interface elements see it. Positions are in screen units.</summary>
public sealed class Pointer
{
    internal Pointer(int id) => Id = id;

    public int Id { get; }

    public Vector2 Position { get; internal set; }

    /// <summary>How far the finger has moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The element that was pressed, or the one that has taken over because of a drag.</summary>
    public UIObject? Pressed { get; internal set; }

    /// <summary>The topmost element under the finger that receives touches.</summary>
    public UIObject? Over { get; internal set; }

    public bool IsDragging { get; internal set; }

    internal SceneObject? DownHandler { get; set; }

    internal SceneObject? ClickHandler { get; set; }

    internal SceneObject? DragHandler { get; set; }

    /// <summary>All elements that the finger has entered but not left, innermost first.</summary>
    internal List<SceneObject> Entered { get; } = [];
}

public interface IPointerDownHandler
{
    void OnPointerDown(Pointer pointer);
}

/// <summary>Called on the element that was pressed, wherever the finger is lifted.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(Pointer pointer);
}

/// <summary>Called when the finger was pressed and lifted on the same element.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(Pointer pointer);
}

/// <summary>Called when a finger that is already down moves onto this element.</summary>
public interface IPointerEnterHandler
{
    void OnPointerEnter(Pointer pointer);
}

public interface IPointerExitHandler
{
    void OnPointerExit(Pointer pointer);
}

public interface IDragHandler
{
    /// <summary>Whether a press already counts as a drag, so that nothing else is pressed.</summary>
    bool TakesPress => false;

    /// <summary>Whether a drag in this direction is wanted. A horizontal list leaves vertical drags to the page that contains it.</summary>
    bool WantsDrag(Vector2 way) => true;

    /// <summary>Called when the finger has moved so far that it isn't a click any more.</summary>
    void OnDragBegin(Pointer pointer)
    {
    }

    void OnDrag(Pointer pointer);

    void OnDragEnd(Pointer pointer)
    {
    }
}
