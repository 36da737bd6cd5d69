using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Sends the touches of fingers to the interface. The topmost element that receives touches gets them; if it has no handler for
/// an event, its nearest ancestor with one does.
/// </summary>
public static class Pointers
{
    /// <summary>The distance in screen units from which on a finger is dragging.</summary>
    private const float DragDistance = 20;

    private static readonly List<Pointer> Down = [];

    /// <summary>Whether something is being clicked right now, so that whatever opens is what the player wanted.</summary>
    internal static bool IsClicking { get; private set; }

    /// <summary>
    /// The topmost element at a position of the screen that receives touches. A finger in the black bars beside the picture can
    /// still touch what fills the whole screen.
    /// </summary>
    public static UIObject? Find(Vector2 position)
    {
        Vector2 first = Vector2.One, last = new(Screen.Width - 1, Screen.Height - 1), place = Vector2.Clamp(position, first, last);
        UIObject? found = CanvasTraversal.Find(place);
        return place == position || found?.Rect.Touches(first) == true && found.Rect.Touches(last) ? found : null;
    }

    /// <summary>Whether the mouse is over this scrolling view, and not over another one inside it.</summary>
    internal static bool IsUnderWheel(SceneObject thing) => Find(Input.WheelPosition)?.GetInParents<ScrollView>()?.Object == thing;

    internal static void Update()
    {
        for (int i = 0; i < Input.Touches.Count; i++)
        {
            Touch touch = Input.Touches[i];
            if (touch.Phase == TouchPhase.Began)
                Press(touch);
            else if (Find(touch.Id) is { } pointer)
                Follow(pointer, touch);
        }
    }

    internal static void Reset()
    {
        Down.Clear();
        TouchGuard.Reset();
    }

    private static Pointer? Find(int id)
    {
        foreach (Pointer pointer in Down)
        {
            if (pointer.Id == id)
                return pointer;
        }
        return null;
    }

    private static void Press(Touch touch)
    {
        var pointer = new Pointer(touch.Id) { Position = touch.Position, PressPosition = touch.Position };
        Down.Add(pointer);
        pointer.Over = pointer.Pressed = Find(touch.Position);
        Cross(pointer);
        BeginDrag(pointer, static (handler, _) => handler.TakesPress);
        bool isHeard = !pointer.IsDragging && !TouchGuard.IsDeaf(pointer.Pressed, touch.Position);
        TouchGuard.NotePress(pointer.Pressed, touch.Position, isHeard);
        if (pointer.Pressed == null || !isHeard)
            return;
        pointer.DownHandler = Handler<IPointerDownHandler>(pointer.Pressed);
        pointer.ClickHandler = Handler<IPointerClickHandler>(pointer.Pressed);
        Tell<IPointerDownHandler>(pointer.DownHandler, pointer, static (handler, pointer) => handler.OnPointerDown(pointer));
        pointer.DownHandler ??= Handler<IPointerUpHandler>(pointer.Pressed);
    }

    private static void Follow(Pointer pointer, Touch touch)
    {
        (pointer.Position, pointer.Delta) = (touch.Position, touch.Delta);
        // In each frame, because elements can also move under a resting finger.
        pointer.Over = Find(touch.Position);
        Cross(pointer);
        if (!pointer.IsDragging && Vector2.Distance(pointer.Position, pointer.PressPosition) > DragDistance)
            BeginDrag(pointer, static (handler, pointer) => handler.WantsDrag(pointer.Position - pointer.PressPosition));
        if (pointer.IsDragging && touch.Delta != Vector2.Zero)
            Tell<IDragHandler>(pointer.DragHandler, pointer, static (handler, pointer) => handler.OnDrag(pointer));
        if (!touch.IsDown)
            Release(pointer, touch.Phase == TouchPhase.Cancelled);
    }

    /// <summary>
    /// Begins a drag if anything wants it. A list that is dragged by one of its buttons takes the finger over, so that the button
    /// isn't clicked.
    /// </summary>
    private static void BeginDrag(Pointer pointer, Func<IDragHandler, Pointer, bool> isWanted)
    {
        pointer.DragHandler = Handler<IDragHandler>(pointer.Pressed);
        while (pointer.DragHandler is { } handler && !isWanted(handler.Get<IDragHandler>()!, pointer))
            pointer.DragHandler = Handler<IDragHandler>(handler.Parent);
        if (pointer.DragHandler == null)
            return;
        pointer.IsDragging = true;
        if (pointer.DownHandler != pointer.DragHandler)
        {
            Tell<IPointerUpHandler>(pointer.DownHandler, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
            pointer.DownHandler = pointer.ClickHandler = null;
        }
        Tell<IDragHandler>(pointer.DragHandler, pointer, static (handler, pointer) => handler.OnDragBegin(pointer));
    }

    private static void Release(Pointer pointer, bool isCancelled)
    {
        Down.Remove(pointer);
        Tell<IPointerUpHandler>(pointer.DownHandler, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
        if (!isCancelled && pointer.ClickHandler.Exists() && pointer.Over != null
            && Handler<IPointerClickHandler>(pointer.Over) == pointer.ClickHandler)
        {
            IsClicking = true;
            Tell<IPointerClickHandler>(pointer.ClickHandler, pointer, static (handler, pointer) => handler.OnPointerClick(pointer));
            IsClicking = false;
        }
        if (pointer.IsDragging)
            Tell<IDragHandler>(pointer.DragHandler, pointer, static (handler, pointer) => handler.OnDragEnd(pointer));
        pointer.Over = null;
        Cross(pointer);
    }

    /// <summary>Tells elements that the finger has left or entered them.</summary>
    private static void Cross(Pointer pointer)
    {
        for (int i = pointer.Entered.Count - 1; i >= 0; i--)
        {
            SceneObject left = pointer.Entered[i];
            if (Holds(left, pointer.Over))
                continue;
            pointer.Entered.RemoveAt(i);
            Tell<IPointerExitHandler>(left, pointer, static (handler, pointer) => handler.OnPointerExit(pointer));
        }
        for (SceneObject? at = pointer.Over; at != null; at = at.Parent)
        {
            if (pointer.Entered.Contains(at))
                continue;
            pointer.Entered.Add(at);
            Tell<IPointerEnterHandler>(at, pointer, static (handler, pointer) => handler.OnPointerEnter(pointer));
        }
    }

    private static bool Holds(SceneObject outer, SceneObject? inner)
    {
        for (SceneObject? at = inner; at != null; at = at.Parent)
        {
            if (at == outer)
                return true;
        }
        return false;
    }

    private static SceneObject? Handler<T>(SceneObject? thing) where T : class
    {
        for (SceneObject? at = thing; at != null; at = at.Parent)
        {
            foreach (Component component in at.ComponentList)
            {
                if (component is T && component.IsActiveAndEnabled)
                    return at;
            }
        }
        return null;
    }

    /// <summary>Calls a handler. An exception is logged, and the others are still called.</summary>
    private static void Tell<T>(SceneObject? thing, Pointer pointer, Action<T, Pointer> tell) where T : class
    {
        if (!thing.Exists())
            return;
        List<Component> components = thing.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || !components[i].IsActiveAndEnabled)
                continue;
            try
            {
                tell(handler, pointer);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
