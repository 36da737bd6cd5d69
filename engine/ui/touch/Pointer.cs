using System.Numerics;

namespace Engine.UI;

/// <summary>A finger as the interface sees it, from its press to its release. Places are those of the screen.</summary>
public sealed class Pointer
{
    internal Pointer(int id) => Id = id;

    public int Id { get; }

    public Vector2 Position { get; internal set; }

    /// <summary>How far the finger has moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>What the finger went down on, or what has since taken the drag.</summary>
    public UIObject? Pressed { get; internal set; }

    /// <summary>The topmost thing under the finger that catches touches.</summary>
    public UIObject? Over { get; internal set; }

    public bool IsDragging { get; internal set; }

    internal SceneObject? DownHandler { get; set; }

    internal SceneObject? ClickHandler { get; set; }

    internal SceneObject? DragHandler { get; set; }

    /// <summary>Everything that got an enter event and still waits for its exit event, innermost first.</summary>
    internal List<SceneObject> Entered { get; } = [];
}

public interface IPointerDownHandler
{
    void OnPointerDown(Pointer pointer);
}

/// <summary>Called on whatever got the press, wherever the finger is lifted.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(Pointer pointer);
}

/// <summary>Called when the finger was pressed and released over the same handler.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(Pointer pointer);
}

/// <summary>Called when a finger that is down moves onto this thing. There is no hovering.</summary>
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
    /// <summary>A list that only scrolls sideways leaves a finger that goes up to the page it stands on.</summary>
    bool WantsDrag(Vector2 way) => true;

    /// <summary>The finger has moved far enough not to mean a click.</summary>
    void OnDragBegin(Pointer pointer)
    {
    }

    void OnDrag(Pointer pointer);

    void OnDragEnd(Pointer pointer)
    {
    }
}
