using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Draws the interface on all cores of the processor, for machines without a graphics card.</summary>
internal sealed unsafe class SoftwareCanvas(Painter painter)
{
    private readonly byte* _letters = (byte*)Unsafe.AsPointer(ref LetterAtlas.Texels[0]);
    private PixelBox[] _boxes = [];
    private int _width, _height;

    /// <summary>Finds out what each quad covers. Afterwards several cores can draw at once.</summary>
    public void Begin(int width, int height)
    {
        (_width, _height) = (width, height);
        if (_boxes.Length < painter.Count / 4)
            _boxes = new PixelBox[painter.Count / 2];
        foreach (ref readonly UIRun run in CollectionsMarshal.AsSpan(painter.Runs))
        {
            Box clip = painter.Masks[run.Mask].Clip;
            for (int quad = run.First; quad < run.First + run.Count; quad++)
                _boxes[quad] = Find(painter.Vertices.Slice(quad * 4, 4), clip);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(PaintedRows rows)
    {
        foreach (ref readonly UIRun run in CollectionsMarshal.AsSpan(painter.Runs))
        {
            for (int quad = run.First; quad < run.First + run.Count; quad++)
            {
                PixelBox box = _boxes[quad];
                if (!box.Touches(rows.First, rows.End))
                    continue;
                ReadOnlySpan<UIVertex> corners = painter.Vertices.Slice(quad * 4, 4);
                Draw(rows, corners[0], corners[1], corners[2], run, box);
                Draw(rows, corners[0], corners[2], corners[3], run, box);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Draw(PaintedRows rows, in UIVertex a, in UIVertex b, in UIVertex c, in UIRun run, in PixelBox box)
    {
        Vector4 placeA = Place(a), placeB = Place(b), placeC = Place(c);
        Vector3 side = PaintedRows.Side(placeB, placeC);
        bool isRight = placeA.X * side.X + placeA.Y * side.Y + side.Z < 0;
        if (isRight)
            (placeB, placeC) = (placeC, placeB);
        ref readonly UIVertex second = ref isRight ? ref c : ref b, third = ref isRight ? ref b : ref c;
        MaskShape mask = painter.Masks[run.Mask];
        switch ((Paint)(int)a.Paint)
        {
            case Paint.Picture:
                rows.Draw(placeA, placeB, placeC, box, new PictureShader(a, second, third, run.Texture!.Sampled!.Value, mask));
                break;
            case Paint.Letter:
                rows.Draw(placeA, placeB, placeC, box, new LetterShader(a, second, third, _letters, mask));
                break;
            default:
                rows.Draw(placeA, placeB, placeC, box, new PlainShader(a, second, third, mask));
                break;
        }
    }

    private Vector4 Place(in UIVertex vertex) => new(Snap(vertex) - new Vector2(_width, _height) / 2, 0, 1);

    /// <summary>
    /// Graphics cards round places to this fraction of a pixel, too. Otherwise an edge between two rows of pixels could be drawn
    /// partly in one and partly in the other.
    /// </summary>
    private static Vector2 Snap(in UIVertex vertex) => Vector2.Round(vertex.Position * 256) / 256;

    /// <summary>The pixels that a quad covers inside the limits of its mask.</summary>
    private PixelBox Find(ReadOnlySpan<UIVertex> quad, Box clip)
    {
        Vector2 a = Snap(quad[0]), b = Snap(quad[1]), c = Snap(quad[2]), d = Snap(quad[3]);
        Vector2 low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        Vector2 half = new(0.5f);
        Vector2 last = new(_width - 1, _height - 1);
        return PixelBox.Between(Vector2.Max(low, clip.Min) - half, Vector2.Min(high, clip.Max) - half, last);
    }
}
