/*
 * Renders 64 by 64 pixels on the processor in two ways: Draw sends a 3D world through
 * SoftwareRenderer, while the 2D tests fill a Painter that Canvas makes ready to be drawn. Both
 * end in Compose, which gathers the picture strip by strip into one array, and At takes a pixel
 * apart for the asserts. The models are plain squares, so that expected places can be worked out
 * by hand. The tests of texture reading and of shared work need no picture.
 */
using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Tests.Drawing;

/// <summary>Draws small pictures without a graphics card and looks at their pixels.</summary>
public sealed class SoftwareDrawingTests
{
    private const int Side = 64;

    private static readonly ViewCamera Camera = new(new Vector3(0, 4, 0), Quaternion.Identity, Aspect: 1);

    /// <summary>Plain light without fog, so that colours stay as they are.</summary>
    private static readonly Atmosphere Air = new() { FogMost = 0, SunAzimuth = 0, SunHeight = 90 };

    [Theory]
    [InlineData(10, 20)]
    [InlineData(20, 10)]
    public void The_nearer_thing_hides_the_other(float red, float green)
    {
        int[] picture = Draw(world =>
        {
            // Red is submitted first in both cases, once as the nearer wall and once as the
            // farther one, so the order of submission can't decide the outcome.
            world.Submit(Wall(3), [Matrix4x4.CreateTranslation(0, 4, red)], Look.Plain with { Tint = Color.Hex("FF0000") });
            world.Submit(Wall(3), [Matrix4x4.CreateTranslation(0, 4, green)], Look.Plain with { Tint = Color.Hex("00FF00") });
        });
        (int r, int g, _) = At(picture, Side / 2, Side / 2);
        Assert.Equal(red < green, r > g);
    }

    [Fact]
    public void Things_throw_shadows_onto_the_ground()
    {
        int[] picture = Draw(world =>
        {
            world.Submit(Floor(40), [Matrix4x4.CreateTranslation(0, 0, 20)], Look.Plain);
            // Casts the shadow: a plate of 4 by 4, 3 above the ground, with the sun overhead.
            world.Submit(Floor(2), [Matrix4x4.CreateTranslation(0, 3, 12)], Look.Plain);
        });
        // Taking the darkest pixel of the column spares working out the row of the shadow.
        int shadow = Enumerable.Range(0, Side / 2).Min(y => At(picture, Side / 2, y).Red), light = At(picture, 4, 4).Red;
        Assert.True(shadow < light * 0.8f, $"{shadow} in the shadow, {light} beside it");
    }

    [Fact]
    public void The_triangles_of_a_transparent_quad_neither_overlap_nor_leave_a_gap()
    {
        var painter = new Painter();
        painter.Begin(1);
        // At half cover, a pixel painted twice would come out brighter and one left out darker.
        painter.SetPaint(Paint.Plain, Color.White.WithAlpha(0.5f), 0);
        // Tilted, with the common side running exactly through the middles of pixels.
        Matrix3x2 tilt = Matrix3x2.CreateRotation(MathF.PI / 4, new Vector2(32));
        painter.Quad(null, tilt, new Vector2(16), new Vector2(48), Vector2.Zero, Vector2.One);
        painter.Quad(null, Matrix3x2.Identity, new Vector2(8), new Vector2(56), Vector2.Zero, Vector2.One);
        int[] picture = Compose(rows => Canvas(painter).Draw(rows));
        // These pixels lie inside both quads: the tilted one reaches 22.6 from the centre along
        // each axis, and the outermost pixel middles are at 7.5 + 7.5 = 15.
        var found = (from y in Enumerable.Range(24, 16) from x in Enumerable.Range(24, 16) select At(picture, x, y)).ToHashSet();
        Assert.Single(found);
    }

    [Fact]
    public void Nothing_shows_beyond_a_mask()
    {
        var painter = new Painter();
        painter.Begin(1);
        painter.SetPaint(Paint.Plain, Color.White, 0);
        painter.Mask = painter.AddMask(MaskShape.None with { Clip = new Box(10, 12, 19, 21) });
        painter.Quad(null, Matrix3x2.Identity, Vector2.Zero, new Vector2(Side), Vector2.Zero, Vector2.One);
        int[] picture = Compose(rows => Canvas(painter).Draw(rows));
        var shown = (
            from y in Enumerable.Range(0, Side)
            from x in Enumerable.Range(0, Side)
            where At(picture, x, y).Red > 0
            select (x, y)).ToList();
        // The box is a corner and a size: columns 10 to 28 and rows 12 to 32. The query runs row
        // by row, so its first and last hits are opposite corners.
        Assert.Equal(((10, 12), (28, 32), 19 * 21), (shown[0], shown[^1], shown.Count));
    }

    [Fact]
    public void An_edge_through_the_middles_of_pixels_stays_in_one_row()
    {
        var painter = new Painter();
        painter.Begin(1);
        painter.SetPaint(Paint.Plain, Color.White, 0);
        // When something is turned upside down, rounding tilts it by this much.
        painter.Quad(null, Matrix3x2.Identity, [new(0, 20.50003f), new(0, 40), new(Side, 40), new(Side, 20.49997f)], new Vector2[4]);
        int[] picture = Compose(rows => Canvas(painter).Draw(rows));
        // The middle of row 20 is at 20.5, which the edge crosses halfway along; the row may be
        // lit or dark, but only as a whole.
        Assert.All(Enumerable.Range(0, Side), y => Assert.Single(Enumerable.Range(0, Side).Select(x => At(picture, x, y)).Distinct()));
    }

    [Fact]
    public void A_texture_is_read_at_its_sharpest_if_its_size_on_the_screen_is_unknown()
    {
        byte[] pixels = [.. Enumerable.Repeat(byte.MaxValue, 16)];
        using var white = new SampledPicture(Mipmaps.Make(pixels, 2, 2, isColor: false), 2, 2, repeats: true);
        // Comparisons with NaN are false, so it must neither lead to a wrong level nor spoil the
        // result.
        Assert.Equal(1, white.At(Vector256<float>.Zero, Vector256<float>.Zero, float.NaN).Cover[0], 1e-3);
    }

    [Fact]
    public void A_failure_on_another_core_reaches_the_one_that_waits()
    {
        int done = 0;
        // Counts before it throws, so piece 30 is included; the count is atomic because pieces may
        // run on several cores at once.
        var work = new SharedWork(piece => { Interlocked.Increment(ref done); ArgumentOutOfRangeException.ThrowIfEqual(piece, 30); });
        Assert.IsType<ArgumentOutOfRangeException>(Assert.Throws<InvalidOperationException>(() => work.Run(100)).InnerException);
        // One failure doesn't keep the other pieces from running.
        Assert.Equal(100, done);
    }

    private static SoftwareCanvas Canvas(Painter painter)
    {
        var canvas = new SoftwareCanvas(painter);
        canvas.Begin(Side, Side);
        return canvas;
    }

    private static int[] Draw(Action<World3D> submit)
    {
        using var world = new World3D { Atmosphere = Air };
        world.Begin(Camera);
        submit(world);
        var renderer = new SoftwareRenderer();
        renderer.Draw(world, new Vector2(Side));
        return Compose(rows => renderer.Picture.CopyTo(rows, Side, Side));
    }

    private static int[] Compose(Action<PaintedRows> draw)
    {
        var picture = new int[Side * Side];
        // The action is called once per strip with a fresh PaintedRows, so it must be able to draw
        // the same picture repeatedly.
        for (int row = 0; row < Side; row += PaintedRows.Most)
        {
            var rows = new PaintedRows();
            rows.Begin(Side, Side, row, row + PaintedRows.Most);
            // Pixels that nothing covers read as 0, which the mask test counts on.
            rows.Fill(Vector3.Zero);
            draw(rows);
            rows.CopyTo(picture);
        }
        return picture;
    }

    private static (int Red, int Green, int Blue) At(int[] picture, int x, int y)
    {
        // Red is in the lowest byte, then come green and blue: 0x00FF00 gives (0, 255, 0).
        int pixel = picture[y * Side + x];
        return (pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255);
    }

    /// <summary>A square that faces the camera.</summary>
    private static Model Wall(float half) => Square(new Vector3(half, 0, 0), new Vector3(0, half, 0), -Vector3.UnitZ);

    private static Model Floor(float half) => Square(new Vector3(half, 0, 0), new Vector3(0, 0, half), Vector3.UnitY);

    /// <summary>
    /// The normal must point against the cross product of right and up, because the indices wind
    /// that way. For Wall, X × Y is +Z and the normal is -Z; for Floor, X × Z is -Y and the normal
    /// is +Y.
    /// </summary>
    private static Model Square(Vector3 right, Vector3 up, Vector3 normal)
    {
        ModelVertex[] vertices = [.. new Vector3[] { -right - up, right - up, right + up, up - right }.Select(place => new ModelVertex
        {
            Place = place, NormalX = (sbyte)(normal.X * 127), NormalY = (sbyte)(normal.Y * 127), NormalZ = (sbyte)(normal.Z * 127),
            Red = 40_000, Green = 40_000, Blue = 40_000, Open = ushort.MaxValue,
        })];
        // As right and up are perpendicular, all four corners are equally far from the middle.
        var mesh = new ModelMesh(vertices, [0, 2, 1, 0, 3, 2], 6, [new PartBounds(Vector3.Zero, (right + up).Length())]);
        return new Model($"tests/{right}{up}", [], [], mesh);
    }
}
