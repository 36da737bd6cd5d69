/*
 * Draws small scenes into a painter and checks the points, masks and runs it collects. Draw
 * settles the layout, begins the painter anew and walks the canvas, so masks and runs have to be
 * read after it and belong to the last drawing. Expected numbers are in pixels, and one unit is
 * 0.75 pixel. The letter test draws nothing and reads the texels of the atlas directly.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;
using Tests.Engine;

namespace Tests.UI;

/// <summary>Checks the interface's triangles without a graphics card.</summary>
public sealed class DrawingTests : UITest
{
    private readonly Painter _painter = new();

    [Fact]
    public void A_frame_stands_on_whole_pixels_with_corners_that_stay_round()
    {
        // 100.3 and 200.7 units are 75.2 and 150.5 pixels, which snap to 75 and 151, while the
        // size stays 525 by 375 pixels.
        var thing = new UIObject("frame", Root) { Anchor = Anchor.BottomLeft, Position = new(100.3f, 200.7f), Size = new(700, 500) };
        thing.Add<Image>(image => image.Sprite = Art.Surface("round"));
        Vector2[] points = Draw();
        // The picture reaches 4 units, which are 3 pixels, beyond the rectangle.
        Assert.Equal(new Vector2(75 - 3, 151 - 3), points.Aggregate(Vector2.Min));
        Assert.Equal(new Vector2(600 + 3, 526 + 3), points.Aggregate(Vector2.Max));
        // Nine slices with four vertices each.
        Assert.Equal(9 * 4, points.Length);

        // Smaller than its corners: all of them shrink equally.
        thing.Size = new(60, 200);
        points = Draw();
        float[] across = [.. points.Select(point => point.X).Distinct().Order()];
        float[] up = [.. points.Select(point => point.Y).Distinct().Order()];
        // The first gap in each direction is the width and the height of a corner slice; if they
        // differed, the round corner would be squashed.
        Assert.Equal(across[1] - across[0], up[1] - up[0], 0.1);
    }

    [Fact]
    public void A_filled_picture_is_cut_not_squeezed()
    {
        var thing = new UIObject("bar", Root) { Size = new(400, 100) };
        Image image = thing.Add<Image>(image => (image.IsPlain, image.Fill, image.Amount) = (true, FillMode.LeftToRight, 0.25f));
        Vector2[] points = Draw();
        // A quarter of 400 units is 100, or 75 pixels.
        Assert.Equal(75, points.Max(point => point.X) - points.Min(point => point.X), 0.1);
        image.Amount = 0;
        Assert.Empty(Draw());
    }

    [Fact]
    public void A_mask_hides_and_a_hole_still_catches()
    {
        var hole = new UIObject("hole", Root) { Size = new(200, 200) };
        var shade = new UIObject("shade", Root) { Anchor = Anchor.Fill, CatchesTouches = true };
        shade.Add<Image>(image => image.IsPlain = true);
        Mask mask = shade.Add<Mask>(mask => (mask.Shape, mask.Radius, mask.IsInverted) = (hole.Rect, 100, true));
        Draw();
        MaskShape shape = _painter.Masks[_painter.Runs[0].Mask];
        // The hole is 150 pixels wide, so its half is 75, and the radius of 100 units is 75 pixels
        // too: a full circle.
        Assert.Equal((ShapeSide.Outside, 75f, new Vector2(75)), (shape.Side, shape.Radius, shape.Half));
        Assert.Equal(shade, Pointers.Find(hole.Rect.ScreenCenter));

        mask.IsInverted = false;
        Assert.Equal(shade, Pointers.Find(hole.Rect.ScreenCenter + new Vector2(70, 0)));
        // 70 to the side lies inside the circle of 75, but 70 both ways is 99 from the centre and
        // falls outside.
        Assert.Null(Pointers.Find(hole.Rect.ScreenCenter + new Vector2(70, 70)));
    }

    [Fact]
    public void Of_a_long_list_only_what_can_be_seen_is_drawn()
    {
        var content = new UIObject("content") { Anchor = Anchor.TopEdge, Height = 50_000 };
        new UIObject("view", Root) { Size = new(1000, 1000), Content = { content } }.Add<Mask>();
        content.Add<ColumnLayout>();
        for (int i = 0; i < 500; i++)
        {
            var cell = new UIObject($"{i}", content) { Size = new(900, 100) };
            // This element reaches beyond the edge of its cell.
            new UIObject("badge", cell) { Anchor = Anchor.TopRight, Size = new(150, 150) }.Add<Image>(image => image.IsPlain = true);
        }
        // Four vertices make one badge, and the view is ten cells high out of 500.
        Assert.InRange(Draw().Length / 4, 10, 60);

        content.Y = 25_000;
        Vector2[] points = Draw();
        Box view = content.Rect.Parent!.ScreenBox;
        // Only the badges have a picture, so points beyond both edges come from badges that the
        // edge of the view cuts through.
        Assert.True(points.Max(point => point.Y) > view.Top && points.Min(point => point.Y) < view.Y);
    }

    [Fact]
    public void A_pictures_copy_looks_the_same()
    {
        var card = new ItemCard(300)
        {
            Grade = 7, Picture = Art.Icon("mgun"), Level = "Lvl 3", Slot = "equipment_weapon", Anchor = Anchor.TopLeft,
            Position = new(100, -50),
        };
        var column = new Column { Content = { card, new Caption("below", Letters.Row) } };
        Root.Content.Add(column);
        Vector2[] before = Draw();
        UIObject copy = column.CopyPicture(Root);
        // The original goes first, so equal points can only come from the copy.
        column.Destroy();
        Assert.Equal(before, Draw());
        Assert.Null(copy.GetInChildren<Button>());
    }

    [Fact]
    public void Letters_have_no_specks()
    {
        LetterAtlas.Find(Font.Black, Font.Black.File.GlyphOf('A'));
        byte[] texels = LetterAtlas.Texels;
        // The first and last rows are left out because the texels above and below are read too.
        for (int i = LetterAtlas.Side; i < texels.Length - LetterAtlas.Side; i++)
        {
            // Two neighbouring pixels can only differ by a little; a jump would be a speck.
            if (texels[i] < 64)
            {
                byte[] around = [texels[i - 1], texels[i + 1], texels[i - LetterAtlas.Side], texels[i + LetterAtlas.Side]];
                Assert.True(around.Max() < 160, $"at {i % LetterAtlas.Side}, {i / LetterAtlas.Side}");
            }
        }
        Assert.Contains((byte)0, texels);
    }

    [Fact]
    public void The_whole_kit_is_drawn_in_a_few_runs()
    {
        KitScene.Register();
        Until(Scenes.Load(KitScene.Name));
        Root.Destroy();
        Frames(2);
        Assert.NotEmpty(Draw());
        // The page has more than a thousand elements; only masks and separate textures may begin a new draw call.
        Assert.InRange(_painter.Runs.Count, 2, 9);
        Draw();
        // Measures Draw(1), because Draw() builds a new array on each call.
        Assert.Equal(0, Allocation.Least(() => Draw(1)));
        Assert.Empty(Exceptions);
    }

    /// <summary>
    /// Returns a new array of positions in drawing order, so that two drawings can be compared.
    /// </summary>
    private Vector2[] Draw()
    {
        Draw(1);
        return [.. _painter.Vertices.ToArray().Select(vertex => vertex.Position)];
    }

    /// <summary>
    /// Layout settles first, so that sizes and positions a test has just changed are in the
    /// triangles.
    /// </summary>
    private void Draw(float scale)
    {
        Layout.Settle();
        _painter.Begin(scale);
        CanvasTraversal.Draw(_painter);
    }
}
