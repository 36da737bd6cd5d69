using System.Numerics;

namespace Engine.UI;

/// <summary>
/// A rectangle held in its parent's. Its place in the world is its place on the screen, in units of the 1080 × 2400 screen.
/// Whoever asks for a size or a place gets it laid out.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _grip = new(0.5f);
    private Vector2 _position, _sizeDelta;
    private bool _fitWidth, _fitHeight, _ignoresLayout;
    private float _grow;

    internal RectTransform(SceneObject owner) : base(owner)
    {
    }

    public new RectTransform? Parent => base.Parent as RectTransform;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>
    /// The point that scaling and turning go about, and whose place is the thing's; 0, 0 is the lower left corner. Moving it
    /// moves nothing.
    /// </summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The point that the anchors hold: when the size changes, it stays.</summary>
    public Vector2 Grip
    {
        get => _grip;
        set => Set(ref _grip, value);
    }

    /// <summary>From the anchors to the grip.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            Layout.SettleForReader();
            return _position;
        }
        set
        {
            if (_position == value)
                return;
            _position = value;
            MarkMoved();
        }
    }

    /// <summary>The size where the anchors are one point; how much larger than the stretch between them otherwise.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            Layout.SettleForReader();
            return _sizeDelta;
        }
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * _grip;
        set
        {
            Vector2 max = _position + _sizeDelta * (Vector2.One - _grip);
            SizeDelta = max - value;
            AnchoredPosition = value + (max - value) * _grip;
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - _grip);
        set
        {
            Vector2 min = _position - _sizeDelta * _grip;
            SizeDelta = value - min;
            AnchoredPosition = min + (value - min) * _grip;
        }
    }

    public Vector2 Size
    {
        get
        {
            Layout.SettleForReader();
            return CurrentSize;
        }
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The rectangle in its own units, the pivot at 0, 0.</summary>
    public Box Box
    {
        get
        {
            Vector2 size = Size;
            return new Box(-_pivot * size, size);
        }
    }

    /// <summary>Whether it is always as wide as its content.</summary>
    public bool FitWidth
    {
        get => _fitWidth;
        set => Set(ref _fitWidth, value);
    }

    /// <summary>Whether it is always as high as its content, at the width it has.</summary>
    public bool FitHeight
    {
        get => _fitHeight;
        set => Set(ref _fitHeight, value);
    }

    /// <summary>In a row or column: its share of the room that is left over.</summary>
    public float Grow
    {
        get => _grow;
        set => Set(ref _grow, value);
    }

    /// <summary>Stands in a layout group without taking part in it.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set => Set(ref _ignoresLayout, value);
    }

    public override Vector3 LocalPosition
    {
        get
        {
            Layout.SettleForReader();
            return new Vector3(_position + FromAnchor, 0);
        }
        set => AnchoredPosition = new Vector2(value.X, value.Y) - FromAnchor;
    }

    /// <summary>The place on the screen.</summary>
    public Vector2 ScreenPosition
    {
        get => new(Position.X, Position.Y);
        set => Position = new Vector3(value, 0);
    }

    /// <summary>The middle of the rectangle on the screen.</summary>
    public Vector2 ScreenCenter => ToScreen(Box.Center);

    /// <summary>The upright rectangle on the screen that just holds this one.</summary>
    public Box ScreenBox
    {
        get
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            GetCorners(corners);
            Vector2 min = Vector2.Min(Vector2.Min(corners[0], corners[1]), Vector2.Min(corners[2], corners[3]));
            Vector2 max = Vector2.Max(Vector2.Max(corners[0], corners[1]), Vector2.Max(corners[2], corners[3]));
            return new Box(min, max - min);
        }
    }

    public Vector2 AnchorSpan => _anchorMax - _anchorMin;

    internal Vector2 CurrentSize => Parent is { } parent && _anchorMin != _anchorMax
        ? AnchorSpan * parent.CurrentSize + _sizeDelta
        : _sizeDelta;

    /// <summary>The position as it was last set, without laying out what has changed since.</summary>
    internal Vector2 RawPosition => _position;

    internal Vector2 RawSizeDelta => _sizeDelta;

    /// <summary>Whether <see cref="Layout"/> still has to lay it out.</summary>
    internal bool IsDirty { get; set; }

    internal LayoutGroup? Group => Object.Get<LayoutGroup>();

    /// <summary>The corners on the screen: bottom left, top left, top right, bottom right.</summary>
    public void GetCorners(Span<Vector2> corners)
    {
        Box box = Box;
        corners[0] = ToScreen(box.Min);
        corners[1] = ToScreen(new Vector2(box.X, box.Top));
        corners[2] = ToScreen(box.Max);
        corners[3] = ToScreen(new Vector2(box.Right, box.Y));
    }

    public Vector2 ToScreen(Vector2 local)
    {
        Vector3 point = TransformPoint(new Vector3(local, 0));
        return new Vector2(point.X, point.Y);
    }

    /// <summary>From the screen into this rectangle's units, the pivot at 0, 0.</summary>
    public Vector2 FromScreen(Vector2 point)
    {
        Vector3 local = InverseTransformPoint(new Vector3(point, 0));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Whether a place on the screen lies in this rectangle.</summary>
    public bool Touches(Vector2 screen) => Box.Contains(FromScreen(screen));

    /// <summary>Puts this one's pivot on the middle of another rectangle, wherever that lies.</summary>
    public void PlaceOn(RectTransform target) => ScreenPosition = target.ScreenCenter;

    /// <summary>Exactly this size on one axis, 0 across and 1 up, whatever the anchors.</summary>
    public void SetSize(int axis, float size)
    {
        float stretch = Parent is { } parent ? AnchorSpan[axis] * parent.CurrentSize[axis] : 0;
        Vector2 delta = _sizeDelta;
        delta[axis] = size - stretch;
        Set(ref _sizeDelta, delta);
    }

    public void SetSize(Vector2 size)
    {
        SetSize(0, size.X);
        SetSize(1, size.Y);
    }

    /// <summary>Takes over where it stands and how large it is, not what lays it out.</summary>
    internal void CopyFrom(RectTransform other)
    {
        Layout.SettleForReader();
        (_anchorMin, _anchorMax, _pivot, _grip) = (other._anchorMin, other._anchorMax, other._pivot, other._grip);
        (_position, _sizeDelta) = (other._position, other._sizeDelta);
        (LocalRotation, LocalScale) = (other.LocalRotation, other.LocalScale);
        MarkResized();
    }

    internal bool Fits(int axis) => axis == 0 ? _fitWidth : _fitHeight;

    /// <summary>Layout groups place their children by the distance of the lower left corner from the parent's.</summary>
    internal void Arrange(int axis, float start, float size)
    {
        (Vector2 min, Vector2 max, Vector2 position, Vector2 delta) = (_anchorMin, _anchorMax, _position, _sizeDelta);
        min[axis] = max[axis] = 0;
        position[axis] = start + size * _grip[axis];
        delta[axis] = size;
        bool resized = delta != _sizeDelta || min != _anchorMin || max != _anchorMax, moved = position != _position;
        (_anchorMin, _anchorMax, _position, _sizeDelta) = (min, max, position, delta);
        if (resized)
            MarkResized();
        else if (moved)
            MarkMoved();
    }

    /// <summary>Has everything laid out again that depends on this rectangle's size.</summary>
    internal void MarkResized()
    {
        MarkMoved();
        if (_fitWidth || _fitHeight || Group != null || Parent?.Group != null)
            Layout.MarkDirty(this);
        foreach (SceneObject child in Object.ChildList)
        {
            if (child.Transform is not RectTransform rect)
                continue;
            if (rect._anchorMin != rect._anchorMax)
                rect.MarkResized();
            else
                rect.MarkMoved();
        }
    }

    /// <summary>From the parent's pivot to the anchored point, and from the grip to the pivot.</summary>
    private Vector2 FromAnchor
    {
        get
        {
            Vector2 way = (_pivot - _grip) * CurrentSize;
            return Parent is { } parent ? way + (_anchorMin + AnchorSpan * _grip - parent._pivot) * parent.CurrentSize : way;
        }
    }

    private void Set<T>(ref T field, T value) where T : struct, IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        MarkResized();
    }
}
