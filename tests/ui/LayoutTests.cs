/*
 * Checks where anchors, insets and the column, row and grid layouts put things, comparing sizes in
 * units with boxes in pixels. The screen is 1440 units wide and a unit is 0.75 pixel. Results are
 * read straight after a change with no frame in between, so a layout may not wait for the next
 * frame.
 */
using System.Numerics;
using Engine.UI;

namespace Tests.UI;

public sealed class LayoutTests : UITest
{
    [Fact]
    public void Place_in_the_world_is_place_on_the_screen()
    {
        var corner = new UIObject { Anchor = Anchor.TopRight, Position = new Vector2(-40, -40), Size = new Vector2(400, 200) };
        var inner = new UIObject { Anchor = Anchor.Fill, Inset = new Edges(10, 20, 30, 40) };
        Root.Content.Add(corner);
        corner.Content.Add(inner);

        Assert.Equal(new Box(750, 2220, 300, 150), corner.Rect.ScreenBox);
        Assert.Equal(new Vector2(360, 140), inner.Size);
        // The edges count left, top, right, bottom: 400 - 10 - 30 is 360 wide, and the bottom edge
        // of 40 units lifts the box by 30 pixels.
        Assert.Equal(new Box(757.5f, 2250, 270, 105), inner.Rect.ScreenBox);

        corner.Size = new Vector2(100, 100);
        Assert.Equal(new Vector2(60, 40), inner.Size);
        Assert.Equal(new Box(975, 2295, 75, 75), corner.Rect.ScreenBox);
        corner.Scale = 0.5f;
        // A change of size keeps the top right corner in place, but scaling shrinks around the
        // centre: x moves by a quarter of 75, from 975 to 993.75.
        Assert.Equal(new Box(993.75f, 2313.75f, 37.5f, 37.5f), corner.Rect.ScreenBox);
    }

    [Fact]
    public void A_column_follows_its_texts_at_once()
    {
        var text = new UIObject { Anchor = Anchor.TopLeft };
        Label label = text.Add<Label>(label => (label.Text, label.Size, label.Wraps) = ("one", 50, true));
        (text.Rect.FitWidth, text.Rect.FitHeight, label.MaxWidth) = (true, true, 300);
        var below = new UIObject { Size = new Vector2(200, 80) };
        var column = new UIObject { Anchor = Anchor.Top, Content = { text, below } };
        column.Add<ColumnLayout>(layout => (layout.Spacing, layout.Padding) = (20, new Edges(30)));
        (column.Rect.FitWidth, column.Rect.FitHeight) = (true, true);
        Root.Content.Add(column);
        Assert.Equal(new Vector2(260, 30 + 60 + 20 + 80 + 30), column.Size);

        label.Text = "one line that is too long for three hundred units";
        Assert.True(label.LineCount >= 3);
        Assert.InRange(text.Width, 200, 300);
        Assert.Equal(30 + label.LineCount * 60 + 20 + 80 + 30, column.Height, 0.1);
        Assert.Equal(column.Rect.ScreenBox.Y + 30 * 0.75f, below.Rect.ScreenBox.Y, 0.1);

        text.IsActive = false;
        // A hidden child gives up its spacing of 20 as well as its height, which leaves 80 and
        // twice the padding of 30.
        Assert.Equal(80 + 60, column.Height, 0.1);
        text.IsActive = true;
        below.Destroy();
        Assert.Equal(label.LineCount * 60 + 60, column.Height, 0.1);
    }

    [Fact]
    public void What_grows_shares_the_rest()
    {
        var fixedOne = new UIObject { Size = new Vector2(100, 50) };
        var one = new UIObject { Grow = 1 };
        var two = new UIObject { Grow = 2 };
        var row = new UIObject { Anchor = Anchor.TopEdge, Height = 200, Content = { fixedOne, one, two } };
        row.Add<RowLayout>(layout => (layout.Spacing, layout.StretchesAcross) = (20, true));
        Root.Content.Add(row);

        // The fixed 100 and two gaps of 20 are taken off first; the remaining 1300 are shared 1 to
        // 2.
        Assert.Equal(new Vector2((1440 - 140) / 3f, 200), one.Size);
        Assert.Equal((1440 - 140) / 3f * 2, two.Width, 0.1);
        row.Inset = new Edges(100, 0);
        Assert.Equal((1240 - 140) / 3f, one.Width, 0.1);
    }

    [Fact]
    public void A_grid_fills_its_rows_from_the_top_left()
    {
        var cells = Enumerable.Range(0, 5).Select(i => new UIObject($"{i}")).ToList();
        var grid = new UIObject { Anchor = Anchor.TopLeft, Width = 340, Content = { cells } };
        grid.Add<GridLayout>(layout => (layout.Cell, layout.Spacing) = (new Vector2(100, 50), new Vector2(20, 10)));
        grid.Rect.FitHeight = true;
        Root.Content.Add(grid);

        // Three cells of 100 and two gaps of 20 fill the 340, so five cells take two rows: 50 + 10
        // + 50. The last one is second in the lower row.
        Assert.Equal(110, grid.Height);
        Assert.Equal(new Vector2(120, 0) * 0.75f, cells[4].Rect.ScreenBox.Min - grid.Rect.ScreenBox.Min);
    }
}
