using System.Numerics;

namespace Engine.UI;

/// <summary>
/// A thing on a canvas. Written with an initialiser it reads like the layout it makes:
/// <c>new UIObject("bar") { Anchor = Anchor.TopEdge, Height = 200, Content = { title, close } }</c>.
/// </summary>
public class UIObject : SceneObject
{
    private UIContent? _content;

    /// <summary>Without a parent it stands among the current scene's roots until some content takes it in.</summary>
    public UIObject(string name = "", SceneObject? parent = null) : base(name, parent)
    {
    }

    public UIObject(string name, Scene scene) : base(name, scene)
    {
    }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Sides that stretch start flush with the parent's, and no longer fit to the content.</summary>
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

    /// <summary>Where it stands, measured from its anchor, y up.</summary>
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

    /// <summary>Its width and height. Setting it ends fitting to the content.</summary>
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

    /// <summary>How far the sides that stretch stay inside the parent's. Set it after the anchor.</summary>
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

    /// <summary>How far it is turned, in degrees counter-clockwise.</summary>
    public float Angle
    {
        get => Rect.LocalEuler.Z;
        set => Rect.LocalRotation = Maths.Euler(0, 0, value);
    }

    /// <summary>In a row or column: its share of the room that is left over.</summary>
    public float Grow
    {
        get => Rect.Grow;
        set => Rect.Grow = value;
    }

    /// <summary>Stands in a layout group without taking part in it.</summary>
    public bool IgnoresLayout
    {
        get => Rect.IgnoresLayout;
        set => Rect.IgnoresLayout = value;
    }

    /// <summary>
    /// The topmost thing that catches touches gets them; everything else lets them through. A button catches by itself.
    /// </summary>
    public bool CatchesTouches { get; set; }

    /// <summary>What stands inside, back to front.</summary>
    public UIContent Content => _content ??= new UIContent(ContentRoot);

    /// <summary>
    /// A copy of how this thing looks now, at the same place of the screen under another parent. Nothing in it
    /// can be pressed or lays itself out.
    /// </summary>
    public UIObject CopyPicture(UIObject parent)
    {
        UIObject copy = Template.Make(() => Copy(parent));
        copy.Rect.AnchorMin = copy.Rect.AnchorMax = copy.Rect.Grip = new Vector2(0.5f);
        copy.Rect.SetSize(Size);
        copy.Rect.ScreenPosition = Rect.ScreenPosition;
        return copy;
    }

    /// <summary>Things with a frame or a margin take their content into an inner object.</summary>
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
