namespace Engine.UI;

/// <summary>A component that knows how much space its element needs.</summary>
public interface ILayoutSource
{
    /// <summary>The wanted width or height.</summary>
    /// <param name="axis">0 for the width; 1 for the height, which is asked after the width has been set.</param>
    float GetWish(int axis);
}

/// <summary>
/// Updates the layout of changed elements: at the end of the frame, or at once when a size or position is read. Widths are
/// calculated before heights, because texts wrap by their width.
/// </summary>
public static class Layout
{
    private static readonly List<RectTransform> Dirty = [];
    private static RectTransform? _current;

    /// <summary>Updates the layout now instead of at the end of the frame.</summary>
    public static void Settle()
    {
        if (_current != null)
            return;
        // Limited, because two layouts could keep changing each other.
        for (int left = 100 + Dirty.Count * 10; Dirty.Count > 0 && left > 0; left--)
        {
            RectTransform root = _current = Dirty[^1];
            Dirty.RemoveAt(Dirty.Count - 1);
            root.IsDirty = false;
            try
            {
                if (!root.Object.IsDestroyed)
                    Arrange(root);
            }
            finally
            {
                _current = null;
            }
        }
        foreach (RectTransform restless in Dirty)
            restless.IsDirty = false;
        Dirty.Clear();
    }

    /// <summary>Marks an element whose wanted size may have changed.</summary>
    internal static void MarkDirty(RectTransform rect)
    {
        while (!rect.IgnoresLayout && rect.Parent is { } parent && parent.Group != null)
            rect = parent;
        if (rect.IsDirty || rect == _current)
            return;
        rect.IsDirty = true;
        Dirty.Add(rect);
        rect.MarkMoved();
    }

    internal static void SettleForReader()
    {
        if (Dirty.Count > 0 && _current == null)
            Settle();
    }

    internal static float GetWish(RectTransform rect, int axis)
    {
        if (!rect.Fits(axis))
            return rect.RawSizeDelta[axis];
        float wish = 0;
        foreach (Component component in rect.Object.ComponentList)
        {
            if (component is ILayoutSource source)
                wish = Math.Max(wish, source.GetWish(axis));
        }
        return wish;
    }

    internal static void Reset()
    {
        Dirty.Clear();
        _current = null;
    }

    private static void Arrange(RectTransform root)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            if (root.Fits(axis))
                root.SetSize(axis, GetWish(root, axis));
            ArrangeChildren(root, axis);
        }
    }

    private static void ArrangeChildren(RectTransform rect, int axis)
    {
        if (rect.Group is not { } group)
            return;
        group.Arrange(axis);
        foreach (SceneObject child in rect.Object.ChildList)
        {
            if (child.Transform is RectTransform inner)
                ArrangeChildren(inner, axis);
        }
    }
}
