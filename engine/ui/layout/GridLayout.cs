/*
 * Places active children in a grid, with Layout asking for the width before the height. That order
 * matters: unless the columns are fixed or the width fits the content, their number comes from the
 * current width, and the rows follow from it. Count and Arrange skip the same children, so hidden
 * ones leave no gaps.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Arranges the children in cells of equal size, row by row from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 _cell = new(100), _spacing;
    private int _columns;
    private bool _centersLastRow;

    public Vector2 Cell
    {
        get => _cell;
        set => Set(ref _cell, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>The number of columns; 0 for as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    /// <summary>Whether an incomplete last row is centred.</summary>
    public bool CentersLastRow
    {
        get => _centersLastRow;
        set => Set(ref _centersLastRow, value);
    }

    public override float GetWish(int axis)
    {
        int count = Count(), columns = ColumnsFor(count);
        int cells = axis == 0 ? columns : (count + columns - 1) / columns;
        return PaddingOf(axis) + Length(cells, axis);
    }

    protected internal override void Arrange(int axis)
    {
        int count = Count(), columns = ColumnsFor(count), index = 0;
        int cells = axis == 0 ? Math.Min(count, columns) : (count + columns - 1) / columns;
        float room = Rect.CurrentSize[axis], left = room - PaddingOf(axis) - Length(cells, axis);
        float near = axis == 0 ? Padding.Left + left * Align.ToFraction().X : Padding.Top + left * (1 - Align.ToFraction().Y);
        foreach (SceneObject child in Object.ChildList)
        {
            if (Placed(child) is not { } rect)
                continue;
            float cell = axis == 0 ? index % columns : index / columns;
            // With 7 children in 3 columns, the last one moves by (3 - 1) / 2 = 1 column. If the
            // last row is full, count / columns lies past it and nothing moves.
            if (axis == 0 && _centersLastRow && index / columns == count / columns)
                cell += (cells - count % columns) / 2f;
            float start = near + cell * (_cell[axis] + _spacing[axis]);
            // Start is measured from the top, but positions on this axis from the bottom.
            rect.Arrange(axis, axis == 0 ? start : room - start - _cell.Y, _cell[axis]);
            index++;
        }
    }

    private int Count()
    {
        int count = 0;
        foreach (SceneObject child in Object.ChildList)
            count += Placed(child) != null ? 1 : 0;
        return count;
    }

    private int ColumnsFor(int count)
    {
        if (_columns > 0)
            return _columns;
        // The width depends on the columns here, so it can't decide them; all children share one
        // row.
        if (Rect.FitWidth)
            return Math.Max(1, count);
        // The last cell needs no spacing, so one is added to the room: 320 with cells of 100 and
        // spacing of 10 gives 330 / 110 = 3. The 0.01 keeps rounding errors from losing an exact
        // fit.
        return Math.Max(1, (int)((Rect.CurrentSize.X - Padding.Width + _spacing.X + 0.01f) / (_cell.X + _spacing.X)));
    }

    private float Length(int cells, int axis) => cells == 0 ? 0 : cells * (_cell[axis] + _spacing[axis]) - _spacing[axis];
}
