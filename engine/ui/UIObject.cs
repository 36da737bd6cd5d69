using System.Numerics;

namespace Engine.UI;

/// <summary>
/// An element of the interface. With an initialiser its code looks like the layout: <c>new UIObject("bar") { Anchor =
/// Anchor.TopEdge, Height = 200, Content = { title, close } }</c>.
/// </summary>
public class UIObject : SceneObject
{
    private UIContent? _content;

    /// <summary>
    /// Creates an element. Without a parent it belongs to the current scene until it is added to the content of another one.
    /// </summary>
    public UIObject(string name = "", SceneObject? parent = null) : base(name, parent)
    {
    }

    public UIObject(string name, Scene scene) : base(name, scene)
    {
    }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>How the element is attached to its parent. Sides that are stretched begin without an inset.</summary>
    public Anchor Anchor
    {
        get => new(Rect.AnchorMin, Rect.AnchorMax, Rect.Grip);
        set
        {
            (Rect.AnchorMin, Rect.AnchorMax, Rect.Grip) = (value.Min, value.Max, value.Grip);
            Vector2 size = Rect.RawSizeDelta;
            if (value.Min.X != value.Max.X)
                (size.X, Rect.FitWidth) = (0, false);
            if (value.Min.Y != value.Max.Y)
                (size.Y, Rect.FitHeight) = (0, false);
            Rect.SizeDelta = size;
        }
    }

    /// <summary>The position relative to the anchor; y points up.</summary>
    public Vector2 Position
    {
        get => Rect.AnchoredPosition;
        set => Rect.AnchoredPosition = value;
    }

    public float X
    {
        get => Position.X;
        set => Position = Rect.RawPosition with { X = value };
    }

    public float Y
    {
        get => Position.Y;
        set => Position = Rect.RawPosition with { Y = value };
    }

    /// <summary>The width and height. Setting them ends the automatic fitting to the content.</summary>
    public Vector2 Size
    {
        get => Rect.Size;
        set => (Width, Height) = (value.X, value.Y);
    }

    public float Width
    {
        get => Rect.Width;
        set
        {
            Rect.FitWidth = false;
            Rect.SizeDelta = Rect.RawSizeDelta with { X = value };
        }
    }

    public float Height
    {
        get => Rect.Height;
        set
        {
            Rect.FitHeight = false;
            Rect.SizeDelta = Rect.RawSizeDelta with { Y = value };
        }
    }

    /// <summary>The distances that stretched sides keep from the parent's edges. Must be set after the anchor.</summary>
    public Edges Inset
    {
        get => new(Rect.OffsetMin.X, -Rect.OffsetMax.Y, -Rect.OffsetMax.X, Rect.OffsetMin.Y);
        set
        {
            Vector2 span = Rect.AnchorSpan, position = Rect.RawPosition, size = Rect.RawSizeDelta;
            if (span.X != 0)
            {
                size.X = -value.Width;
                position.X = value.Left + size.X * Rect.Grip.X;
            }
            if (span.Y != 0)
            {
                size.Y = -value.Height;
                position.Y = value.Bottom + size.Y * Rect.Grip.Y;
            }
            (Rect.SizeDelta, Rect.AnchoredPosition) = (size, position);
        }
    }

    public float Scale
    {
        get => Rect.LocalScale.X;
        set => Rect.LocalScale = new Vector3(value, value, 1);
    }

    /// <summary>The rotation in degrees, counter-clockwise.</summary>
    public float Angle
    {
        get => Rect.LocalEuler.Z;
        set => Rect.LocalRotation = Maths.Euler(0, 0, value);
    }

    /// <summary>In a row or column, how much of the remaining space the element gets compared with others.</summary>
    public float Grow
    {
        get => Rect.Grow;
        set => Rect.Grow = value;
    }

    /// <summary>Whether the layout of its parent leaves it out.</summary>
    public bool IgnoresLayout
    {
        get => Rect.IgnoresLayout;
        set => Rect.IgnoresLayout = value;
    }

    /// <summary>Whether the element receives touches; others let them through to what is behind. Buttons always receive them.</summary>
    public bool CatchesTouches { get; set; }

    /// <summary>The children, from back to front.</summary>
    public UIContent Content => _content ??= new UIContent(ContentRoot);

    /// <summary>
    /// Creates a copy of the element's present look at the same place of the screen, under another parent. The copy can't be
    /// pressed.
    /// </summary>
    public UIObject CopyPicture(UIObject parent)
    {
        UIObject copy = Template.Make(() => Copy(parent));
        copy.Rect.AnchorMin = copy.Rect.AnchorMax = copy.Rect.Grip = new Vector2(0.5f);
        copy.Rect.SetSize(Size);
        copy.Rect.ScreenPosition = Rect.ScreenPosition;
        return copy;
    }

    /// <summary>The object that children are added to; elements with a frame or margin use an inner one.</summary>
    protected virtual UIObject ContentRoot => this;

    private UIObject Copy(UIObject parent)
    {
        var copy = new UIObject(Name, parent) { IsActive = IsActive };
        copy.Rect.CopyFrom(Rect);
        foreach (Component component in ComponentList)
        {
            if (component is Graphic graphic)
                graphic.CopyTo(copy);
            else if (component is CanvasGroup group)
                copy.Add<CanvasGroup>(other => (other.Alpha, other.IsEnabled) = (group.Alpha, group.IsEnabled));
        }
        foreach (SceneObject child in Children)
            (child as UIObject)?.Copy(copy);
        return copy;
    }

    protected sealed override Transform MakeTransform() => new RectTransform(this);

    protected override void OnChildrenChanged()
    {
        if (Rect.Group != null)
            Layout.MarkDirty(Rect);
    }

    protected override void OnParentChanged() => Rect.MarkResized();
}
