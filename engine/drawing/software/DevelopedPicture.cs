/*
 * Keeps the world's picture at its own size, already corrected, and enlarges it to the size of the
 * screen. Begin sets the size and the corrections, Put then fills the picture in groups of eight
 * pixels, and CopyTo blends neighbouring pixels into the rows of the screen. Begin doesn't clear
 * the memory, and CopyTo also reads the row above, so the needed rows must be complete before it
 * runs.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Floats = System.Runtime.Intrinsics.Vector256<float>;

namespace Engine.Drawing;

/// <summary>
/// The world's picture in the colours of the screen: highlights are softened, contrast and colour corrected, like in "develop.frag".
/// </summary>
internal sealed unsafe class DevelopedPicture
{
    /// <summary>
    /// One blended row for each thread, so that several can run CopyTo at once for different rows.
    /// </summary>
    [ThreadStatic] private static float[]? _line;

    /// <summary>
    /// Red, green and blue lie one after another, each with _stride * _height numbers.
    /// </summary>
    private float* _planes;
    private int _room, _stride, _width, _height;
    private float _contrast, _saturation, _vignette;

    /// <summary>
    /// The stride is the width rounded up to whole groups plus one spare group, 112 for a width of
    /// 100, so that groups at the right edge stay within their row.
    /// </summary>
    public void Begin(int width, int height, Atmosphere air)
    {
        (_width, _height, _stride) = (width, height, (width + 2 * Pixels.Count - 1) / Pixels.Count * Pixels.Count);
        (_contrast, _saturation, _vignette) = (air.Contrast, air.Saturation, air.Vignette);
        int room = _stride * height * 3;
        if (_room >= room)
            return;
        // The memory only grows; a smaller picture uses the beginning of it.
        _planes = (float*)NativeMemory.Realloc(_planes, (nuint)room * sizeof(float));
        // Noted last: if there is no memory, the next picture must ask again instead of writing beyond the old room.
        _room = room;
    }

    /// <summary>Corrects eight pixels and keeps them.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Put(int column, int row, in Trio color)
    {
        Trio soft = new(Soften(color.X), Soften(color.Y), Soften(color.Z));
        Floats grey = soft.X * 0.3f + soft.Y * 0.59f + soft.Z * 0.11f;
        float* place = _planes + row * _stride + column;
        int plane = _stride * _height;
        Floats strength = Floats.One;
        if (_vignette > 0)
        {
            // Runs from -1 at the left edge to 1 at the right, as y does over the height.
            Floats x = (Vector256.Create(column + 0.5f) + Pixels.Steps) * (2f / _width) - Floats.One;
            float y = (row + 0.5f) * 2 / _height - 1;
            // Works on the squared distance from the middle: the corners, near 2, lose the whole
            // _vignette, the middle of an edge, at 1, about 29% of it.
            strength -= Pixels.Smooth(0.5f, 1.9f, x * x + Vector256.Create(y * y)) * _vignette;
        }
        // A saturation of 0 gives grey, 1 leaves the colour, and more strengthens it.
        soft = Trio.Mix(new Trio(grey, grey, grey), soft, Vector256.Create(_saturation)) * strength;
        soft.X.Store(place);
        soft.Y.Store(place + plane);
        soft.Z.Store(place + 2 * plane);
    }

    /// <summary>Fills some rows of the screen with the enlarged picture.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void CopyTo(PaintedRows rows, int width, int height)
    {
        // Pinned, because the raw pointer below must stay valid when the garbage collector moves
        // memory.
        float[] memory = _line is { } known && known.Length >= _stride
            ? known
            : _line = GC.AllocateUninitializedArray<float>(_stride, pinned: true);
        float* line = (float*)Unsafe.AsPointer(ref memory[0]);
        float step = (float)_width / width;
        for (int row = rows.First; row < rows.End; row++)
        {
            // Compares the middles of pixels: at double height row 1 lies at 0.25, a quarter of
            // the way from picture row 0 to row 1.
            float y = Math.Clamp((row + 0.5f) * _height / height - 0.5f, 0, _height - 1);
            // The last row is blended with itself, since the one after it would belong to the next
            // colour.
            int low = (int)y, toHigh = low + 1 < _height ? _stride : 0;
            Floats up = Vector256.Create(y - low);
            float* target = rows.Row(row);
            for (int channel = 0; channel < 3; channel++, target += rows.ToNextColor)
            {
                // Blending the two rows once for the whole line leaves only two values to blend
                // for each column.
                float* from = _planes + (channel * _height + low) * _stride;
                for (int i = 0; i < _stride; i += Pixels.Count)
                    Pixels.Mix(Vector256.Load(from + i), Vector256.Load(from + toHigh + i), up).Store(line + i);
                for (int column = 0; column < width; column += Pixels.Count)
                {
                    Floats place = Vector256.Create(column + 0.5f) + Pixels.Steps;
                    Floats x = Vector256.MaxNative(place * step - Vector256.Create(0.5f), Floats.Zero);
                    // Keeps the right neighbour inside the picture: a width of 100 allows 98.999
                    // at most, which blends columns 98 and 99.
                    x = Vector256.MinNative(x, Vector256.Create(_width - 1.001f));
                    Vector256<int> left = Vector256.ConvertToInt32Native(x);
                    Floats right = x - Vector256.ConvertToSingle(left);
                    Floats a = Pixels.Gather((int*)line, left).AsSingle(), b = Pixels.Gather((int*)line + 1, left).AsSingle();
                    // A little noise hides the steps between similar colours in the sky.
                    Floats noise = Fraction(Fraction(place * 0.06711056f + Vector256.Create((row + 0.5f) * 0.00583715f)) * 52.9829189f);
                    (Pixels.Mix(a, b, right) + (noise - Vector256.Create(0.5f)) * (1 / 255f)).Store(target + column);
                }
            }
        }
    }

    /// <summary>Softens everything above .72 and converts to sRGB; see "develop.frag".</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Floats Soften(Floats light)
    {
        // World colours are halved, so they are doubled here. The limits matter because the
        // polynomial below only fits roots of 0 to 2. The root makes the steep dark end easier to
        // follow.
        Floats s = Vector256.Sqrt(Vector256.MinNative(Vector256.MaxNative(light, Floats.Zero) * 2, Vector256.Create(2f)));
        // One polynomial of the seventh degree, built up from its highest factor, does the
        // softening and sRGB together: a light of 1 gives about 0.95, and 2 about 0.99.
        Floats c = s * -5.9949f + Vector256.Create(30.7075f);
        c = c * s - Vector256.Create(61.4524f);
        c = c * s + Vector256.Create(60.4628f);
        c = c * s - Vector256.Create(30.4303f);
        c = c * s + Vector256.Create(7.1254f);
        c = c * s + Vector256.Create(0.5365f);
        c = c * s - Vector256.Create(0.0052f);
        // The added curve is 0 at 0, 0.5 and 1, so black, middle and white stay. A contrast of 1.2
        // lifts 0.75 to 0.7875.
        return c + (c - Vector256.Create(0.5f)) * c * (Floats.One - c) * ((_contrast - 1) * 4);
    }

    private static Floats Fraction(Floats x) => x - Vector256.Floor(x);
}
