using System.Numerics;

namespace Engine.UI;

/// <summary>
/// The rectangle of an interface element within that of its parent. Positions in the world are positions on the screen, in units
/// of 1080 × 2400. Reading a size or position first updates the layout.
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
    /// The point about which the element is scaled and rotated; 0, 0 is the lower left corner. Changing it doesn't move the
    /// element.
    /// </summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The point of the element that is attached to the anchor. It stays in place when the size changes.</summary>
    public Vector2 Grip
    {
        get => _grip;
        set => Set(ref _grip, value);
    }

    /// <summary>The distance from the anchor to the grip.</summary>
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

    /// <summary>
    /// The size if the anchor is one point. On a stretched side, how much larger the element is than the space between the
    /// anchor's edges.
    /// </summary>
    public Vector2 SizeDelta
    {
        get
        {
            Layout.SettleForReader();
            return _sizeDelta;
        }
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>The distance from the anchor's lower left point to the element's lower left corner.</summary>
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

    /// <summary>The distance from the anchor's upper right point to the element's upper right corner.</summary>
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

    /// <summary>The rectangle in its own units, with the pivot at 0, 0.</summary>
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

    /// <summary>In a row or column, how much of the remaining space the element gets compared with others.</summary>
    public float Grow
    {
        get => _grow;
        set => Set(ref _grow, value);
    }

    /// <summary>Whether the layout of its parent leaves it out.</summary>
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

    /// <summary>The position on the screen.</summary>
    public Vector2 ScreenPosition
    {
        get => new(Position.X, Position.Y);
        set => Position = new Vector3(value, 0);
    }

    /// <summary>The middle of the rectangle on the screen.</summary>
    public Vector2 ScreenCenter => ToScreen(Box.Center);

    /// <summary>The smallest upright rectangle on the screen that contains this one.</summary>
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

    /// <summary>The position as it was last set, without updating the layout.</summary>
    internal Vector2 RawPosition => _position;

    internal Vector2 RawSizeDelta => _sizeDelta;

    /// <summary>Whether the layout has to be updated.</summary>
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

    /// <summary>Converts a position on the screen to this rectangle's units, with the pivot at 0, 0.</summary>
    public Vector2 FromScreen(Vector2 point)
    {
        Vector3 local = InverseTransformPoint(new Vector3(point, 0));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Whether a position on the screen is inside this rectangle.</summary>
    public bool Touches(Vector2 screen) => Box.Contains(FromScreen(screen));

    /// <summary>Moves this element to the middle of another one.</summary>
    public void PlaceOn(RectTransform target) => ScreenPosition = target.ScreenCenter;

    /// <summary>Sets the width (axis 0) or height (axis 1), regardless of the anchor.</summary>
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

    /// <summary>Copies the position and size of another element, but not its layout.</summary>
    internal void CopyFrom(RectTransform other)
    {
        Layout.SettleForReader();
        _anchorMin = other._anchorMin;
        _anchorMax = other._anchorMax;
        _pivot = other._pivot;
        _grip = other._grip;
        (_position, _sizeDelta) = (other._position, other._sizeDelta);
        (LocalRotation, LocalScale) = (other.LocalRotation, other.LocalScale);
        MarkResized();
    }

    internal bool Fits(int axis) => axis == 0 ? _fitWidth : _fitHeight;

    /// <summary>
    /// Sets the position and size on one axis; used by layouts. The start is measured from the parent's lower left corner.
    /// </summary>
    internal void Arrange(int axis, float start, float size)
    {
        Vector2 min = _anchorMin, max = _anchorMax, position = _position, delta = _sizeDelta;
        min[axis] = max[axis] = 0;
        position[axis] = start + size * _grip[axis];
        delta[axis] = size;
        bool resized = delta != _sizeDelta || min != _anchorMin || max != _anchorMax, moved = position != _position;
        _anchorMin = min;
        _anchorMax = max;
        _position = position;
        _sizeDelta = delta;
        if (resized)
            MarkResized();
        else if (moved)
            MarkMoved();
    }

    /// <summary>Marks everything whose layout depends on this rectangle's size.</summary>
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

    /// <summary>The way from the parent's pivot to the anchor, and from the grip to this pivot.</summary>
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
