using System.Numerics;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Things side by side, as wide and high as they need.</summary>
public sealed class Row : Stack<RowLayout>;

/// <summary>Things below each other, as wide and high as they need.</summary>
public sealed class Column : Stack<ColumnLayout>;

public abstract class Stack<T> : UIObject where T : StackLayout, new()
{
    private protected Stack() : base(typeof(T) == typeof(RowLayout) ? "row" : "column")
    {
        Layout = Add<T>(layout => layout.Align = Align.Center);
        Rect.FitWidth = Rect.FitHeight = true;
    }

    public T Layout { get; }

    public float Spacing
    {
        get => Layout.Spacing;
        set => Layout.Spacing = value;
    }

    public Edges Padding
    {
        get => Layout.Padding;
        set => Layout.Padding = value;
    }

    public Align Align
    {
        get => Layout.Align;
        set => Layout.Align = value;
    }

    /// <summary>Things of a column become as wide as it, those of a row as high.</summary>
    public bool StretchesAcross
    {
        get => Layout.StretchesAcross;
        set => Layout.StretchesAcross = value;
    }
}

/// <summary>Things in cells of one size.</summary>
public sealed class Grid : UIObject
{
    public Grid(int columns, float cellWidth, float cellHeight) : base("grid")
    {
        Layout = Add<GridLayout>(layout => (layout.Columns, layout.Cell, layout.Align) = (columns, new Vector2(cellWidth, cellHeight), Align.Top));
        Spacing = new Vector2(Theme.BetweenCards);
        Rect.FitWidth = Rect.FitHeight = true;
    }

    public GridLayout Layout { get; }

    public Vector2 Spacing
    {
        get => Layout.Spacing;
        set => Layout.Spacing = value;
    }

    public Edges Padding
    {
        get => Layout.Padding;
        set => Layout.Padding = value;
    }
}

/// <summary>Keeps room free in a row or column: so much, or all that is left.</summary>
public sealed class Gap : UIObject
{
    public Gap(float size = 0) : base("gap")
    {
        if (size > 0)
            Size = new Vector2(size);
        else
            Grow = 1;
    }
}
