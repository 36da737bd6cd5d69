/*
 * Wraps a GridLayout whose columns and cells the constructor sets, and fits its own size to them.
 * Spacing and Padding store nothing themselves but read and write that layout.
 */
using System.Numerics;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Arranges elements in cells of equal size.</summary>
public sealed class Grid : UIObject
{
    public Grid(int columns, float cellWidth, float cellHeight) : base("grid")
    {
        Layout = Add<GridLayout>(layout =>
            (layout.Columns, layout.Cell, layout.Align) = (columns, new Vector2(cellWidth, cellHeight), Align.Top));
        // Writes through to Layout, so it has to come after the assignment above.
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
