using System.Numerics;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Spreads the columns of its grid over the whole width, with the same gap everywhere and at both ends.</summary>
public sealed class GridLayoutGroupAutoSpacing : Component
{
    /// <summary>Whether the gaps between rows are as large as those between columns.</summary>
    public bool AutoHeight { get; set; }

    protected override void OnCreated()
    {
        GridLayout grid = Get<GridLayout>()!;
        if (grid.Columns == 0)
            Log.Error("to auto spacing can work, fixed columns constraint must be specified");
        if (grid.Columns <= 1)
            return;
        float gap = (this.Rect.Size.X - grid.Cell.X * grid.Columns) / (grid.Columns + 1);
        grid.Spacing = new Vector2(gap, AutoHeight ? gap : grid.Spacing.Y);
        grid.Padding = grid.Padding with { Left = (int)gap, Right = (int)gap };
    }
}
