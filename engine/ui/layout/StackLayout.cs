namespace Engine.UI;

/// <summary>Arranges the children side by side, from left to right.</summary>
public sealed class RowLayout() : StackLayout(0);

/// <summary>Arranges the children below each other, from top to bottom.</summary>
public sealed class ColumnLayout() : StackLayout(1);

/// <summary>Arranges the children one after another. They keep their size, except for those that fill the remaining space.</summary>
public abstract class StackLayout : LayoutGroup
{
    private readonly int _axis;
    private float _spacing;
    private bool _stretchesAcross;

    private protected StackLayout(int axis) => _axis = axis;

    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>Whether all children of a column get its width, and all children of a row its height.</summary>
    public bool StretchesAcross
    {
        get => _stretchesAcross;
        set => Set(ref _stretchesAcross, value);
    }

    public override float GetWish(int axis)
    {
        float sum = 0, largest = 0;
        int count = 0;
        foreach (SceneObject child in Object.ChildList)
        {
            if (Placed(child) is not { } rect)
                continue;
            float wish = GetWish(rect, axis);
            sum += wish;
            largest = Math.Max(largest, wish);
            count++;
        }
        return PaddingOf(axis) + (axis == _axis ? sum + _spacing * Math.Max(0, count - 1) : largest);
    }

    protected internal override void Arrange(int axis)
    {
        float room = Rect.CurrentSize[axis], inner = room - PaddingOf(axis), left = inner - GetWish(axis) + PaddingOf(axis);
        float near = axis == 0 ? Padding.Left : Padding.Top;
        float fraction = axis == 0 ? Align.ToFraction().X : 1 - Align.ToFraction().Y;
        float shares = 0;
        if (axis == _axis)
        {
            foreach (SceneObject child in Object.ChildList)
                shares += Placed(child)?.Grow ?? 0;
            if (shares == 0)
                near += left * fraction;
        }

        foreach (SceneObject child in Object.ChildList)
        {
            if (Placed(child) is not { } rect)
                continue;
            float size = GetWish(rect, axis), start = near;
            if (axis != _axis)
            {
                size = _stretchesAcross ? inner : size;
                start += (inner - size) * fraction;
            }
            else
            {
                if (rect.Grow > 0)
                    size += Math.Max(0, left) * rect.Grow / shares;
                near += size + _spacing;
            }
            // Positions are measured from the left and from the bottom, but columns begin at the top.
            rect.Arrange(axis, axis == 0 ? start : room - start - size, size);
        }
    }

    /// <summary>The wanted size of a child. For one that is stretched this isn't its present size, but that of its content.</summary>
    private float GetWish(RectTransform rect, int axis)
    {
        bool isStretched = axis == _axis ? rect.Grow > 0 : _stretchesAcross;
        return isStretched && !rect.Fits(axis) ? 0 : Layout.GetWish(rect, axis);
    }
}
