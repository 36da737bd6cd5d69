namespace Engine.UI;

/// <summary>
/// Base of components that arrange the children of their element. Inactive children and those that ignore layout are left out.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutSource
{
    private Edges _padding;
    private Align _align = Align.TopLeft;

    /// <summary>The space between the edges and the children.</summary>
    public Edges Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Where the children are placed if there is more space than they need.</summary>
    public Align Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    protected RectTransform Rect => (RectTransform)Transform;

    public abstract float GetWish(int axis);

    protected internal abstract void Arrange(int axis);

    protected float PaddingOf(int axis) => axis == 0 ? _padding.Width : _padding.Height;

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Layout.MarkDirty(Rect);
    }

    private protected static RectTransform? Placed(SceneObject child) =>
        child.IsActive && child.Transform is RectTransform { IgnoresLayout: false } rect ? rect : null;
}
