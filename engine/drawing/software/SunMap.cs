using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Floats = System.Runtime.Intrinsics.Vector256<float>;
using Whole = System.Runtime.Intrinsics.Vector256<int>;

namespace Engine.Drawing;

/// <summary>
/// A picture of the world as the sun sees it: for each point the height of the highest object, as a number between 0 (high) and 1.
/// </summary>
internal sealed unsafe class SunMap
{
    public const float Steps = 65_535;

    private float* _heights;

    /// <summary>For each point its own height and that of its right neighbour, in 16 bits each, because they are read together.</summary>
    private uint* _pairs;
    private int _room, _stride;

    /// <summary>The width and height in pixels; 0 if nothing throws a shadow.</summary>
    public int Size { get; private set; }

    /// <summary>For reading what was drawn.</summary>
    public SunLight Light => new(_pairs, Size, _stride);

    public void Begin(int size)
    {
        (Size, _stride) = (size, size + Pixels.Count);
        int room = size * _stride;
        if (_room >= room)
            return;
        _heights = (float*)NativeMemory.Realloc(_heights, (nuint)(room * sizeof(float)));
        _pairs = (uint*)NativeMemory.Realloc(_pairs, (nuint)(room * sizeof(uint)));
        _room = room;
    }

    /// <summary>Removes everything from some rows.</summary>
    public void Clear(int first, int end) => new Span<float>(_heights + first * _stride, (end - first) * _stride).Fill(1);

    /// <summary>Draws the part of a triangle that lies in some rows. Its corners must run to the left around it.</summary>
    /// <param name="a">A corner in pixels from the middle of the map, and its height, all times the last number.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(Vector4 a, Vector4 b, Vector4 c, in PixelBox box, int first, int end)
    {
        Vector3 ofA = PaintedRows.Side(b, c), ofB = PaintedRows.Side(c, a), ofC = PaintedRows.Side(a, b);
        float turn = a.X * ofA.X + a.Y * ofA.Y + a.W * ofA.Z;
        if (!(turn > 0))
            return;
        Vector3 height = (ofA * a.Z + ofB * b.Z + ofC * c.Z) * (0.5f / turn);
        float middle = Size / 2f - 0.5f;
        for (int row = Math.Max(box.Low, first), last = Math.Min(box.High + 1, end); row < last; row++)
        {
            float y = row - middle;
            float startA = ofA.Y * y + ofA.Z, startB = ofB.Y * y + ofB.Z, startC = ofC.Y * y + ofC.Z;
            float start = height.Y * y + height.Z + 0.5f;
            float* line = _heights + row * _stride;
            for (int column = box.Left; column <= box.Right; column += Pixels.Count)
            {
                Floats x = Vector256.Create(column - middle) + Pixels.Steps;
                Floats inA = x * ofA.X + Vector256.Create(startA);
                Floats inB = x * ofB.X + Vector256.Create(startB);
                Floats inC = x * ofC.X + Vector256.Create(startC);
                Floats isInside = Vector256.GreaterThanOrEqual(Vector256.MinNative(Vector256.MinNative(inA, inB), inC), Floats.Zero);
                if (isInside.ExtractMostSignificantBits() == 0)
                    continue;
                Floats old = Vector256.Load(line + column), here = x * height.X + Vector256.Create(start);
                Vector256.ConditionalSelect(isInside, Vector256.MinNative(old, Pixels.Clamp01(here)), old).Store(line + column);
            }
        }
    }

    /// <summary>Prepares some finished rows for <see cref="Light"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Finish(int first, int end)
    {
        for (int at = first * _stride, last = end * _stride - Pixels.Count; at < last; at += Pixels.Count)
        {
            Whole here = Vector256.ConvertToInt32Native(Vector256.Load(_heights + at) * Steps);
            Whole next = Vector256.ConvertToInt32Native(Vector256.Load(_heights + at + 1) * Steps);
            (here | next << 16).AsUInt32().Store(_pairs + at);
        }
    }
}

/// <summary>Reads a <see cref="SunMap"/>.</summary>
/// <param name="pairs">See there.</param>
/// <param name="size">Its width and height; 0 if nothing throws a shadow.</param>
/// <param name="stride">The distance between its rows.</param>
internal readonly unsafe struct SunLight(uint* pairs, int size, int stride)
{
    /// <summary>How much sunlight reaches eight places, 0 to 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Floats At(Floats x, Floats y, Floats height, Floats distance)
    {
        if (size == 0)
            return Floats.One;
        Floats half = Vector256.Create(0.5f), toMap = half / distance;
        (x, y, height) = (x * toMap + half, y * toMap + half, height * toMap + half);
        Floats isOutside = Vector256.LessThanOrEqual(Vector256.MinNative(Vector256.MinNative(x, y), distance), Floats.Zero)
            | Vector256.GreaterThanOrEqual(Vector256.MaxNative(x, y), Floats.One);
        (Whole left, Floats toRight) = Before(x);
        (Whole low, Floats toHigh) = Before(y);
        Whole at = low * stride + left, step = Vector256.ConvertToInt32Native(Pixels.Clamp01(height) * SunMap.Steps);
        Floats light = Pixels.Mix(Reaches(at, step, toRight), Reaches(at + Vector256.Create(stride), step, toRight), toHigh);
        // The shadows fade where the map ends.
        light = Pixels.Mix(light, Floats.One, Pixels.Clamp01(y * 10 - Vector256.Create(9f)));
        return Vector256.ConditionalSelect(isOutside, Floats.One, light);
    }

    /// <summary>The nearest point of the map before a place, in one direction, and the share of the one behind it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private (Whole Before, Floats Share) Before(Floats place)
    {
        place *= size;
        Floats middle = Vector256.Floor(place + Vector256.Create(0.5f)), off = (place - middle) * 2;
        Floats share = Vector256.Create(0.5f) + off - off * Vector256.Abs(off) * 0.5f;
        Floats before = Vector256.MinNative(Vector256.MaxNative(middle - Floats.One, Floats.Zero), Vector256.Create(size - 2f));
        return (Vector256.ConvertToInt32Native(before), share);
    }

    /// <summary>The light from a point of the map and its right neighbour.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Floats Reaches(Whole at, Whole height, Floats toRight)
    {
        Whole pair = Pixels.Gather((int*)pairs, at);
        Floats left = Vector256.LessThanOrEqual(height, pair & Vector256.Create(0xFFFF)).AsSingle() & Floats.One;
        Floats right = Vector256.LessThanOrEqual(height, pair >>> 16).AsSingle() & Floats.One;
        return Pixels.Mix(left, right, toRight);
    }
}
