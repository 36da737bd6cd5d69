using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Floats = System.Runtime.Intrinsics.Vector256<float>;
using Whole = System.Runtime.Intrinsics.Vector256<int>;

namespace Engine.Drawing;

/// <summary>A texture in the main memory, with its smaller copies.</summary>
internal readonly unsafe struct SampledPicture : IDisposable
{
    /// <summary>How finely places between two texels are told apart.</summary>
    private const int Steps = 256;

    private readonly int** _levels;

    /// <summary>What keeps the garbage collector from moving each copy.</summary>
    private readonly nint* _handles;
    private readonly int _levelCount;
    private readonly bool _repeats;

    /// <param name="levels">See <see cref="Mipmaps.Make"/>.</param>
    /// <param name="repeats">Whether it goes on beyond its edges. Its sides must then be powers of two.</param>
    public SampledPicture(ReadOnlySpan<byte[]> levels, int width, int height, bool repeats)
    {
        if (repeats && !(BitOperations.IsPow2(width) && BitOperations.IsPow2(height)))
            throw new ArgumentException($"the sides of a repeating texture must be powers of two, not {width} x {height}");
        Width = width;
        Height = height;
        _levelCount = levels.Length;
        _repeats = repeats;
        _levels = (int**)NativeMemory.Alloc((nuint)levels.Length, (nuint)sizeof(int*));
        _handles = (nint*)NativeMemory.Alloc((nuint)levels.Length, (nuint)sizeof(nint));
        for (int i = 0; i < levels.Length; i++)
        {
            GCHandle handle = GCHandle.Alloc(levels[i], GCHandleType.Pinned);
            _handles[i] = GCHandle.ToIntPtr(handle);
            _levels[i] = (int*)handle.AddrOfPinnedObject();
        }
    }

    public int Width { get; }

    public int Height { get; }

    public void Dispose()
    {
        for (int i = 0; i < _levelCount; i++)
            GCHandle.FromIntPtr(_handles[i]).Free();
        NativeMemory.Free(_handles);
        NativeMemory.Free(_levels);
    }

    /// <summary>Reads eight places, smoothly, as values between 0 and 1. The fourth one is the opacity.</summary>
    /// <param name="texels">The width of a pixel on the texture, in texels of its largest size.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(Floats u, Floats v, float texels)
    {
        float wanted = Between(texels);
        int level = (int)wanted;
        // The copies are mixed only halfway between their sizes; reading both takes twice as long.
        float share = Math.Clamp((wanted - level) * 2 - 0.5f, 0, 1);
        if (share is 0 or 1)
            return AtLevel(level + (int)share, u, v);
        Shades fine = AtLevel(level, u, v), coarse = AtLevel(level + 1, u, v);
        Floats part = Vector256.Create(share);
        return new Shades(Trio.Mix(fine.Color, coarse.Color, part), Pixels.Mix(fine.Cover, coarse.Cover, part));
    }

    /// <summary>Reads the nearest texels, which is faster and good enough for smooth pictures that repeat themselves.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades Near(Floats u, Floats v, float texels)
    {
        int level = (int)Between(texels), width = Math.Max(1, Width >> level), height = Math.Max(1, Height >> level);
        Whole column = Vector256.ConvertToInt32Native(u * width) & Vector256.Create(width - 1);
        Whole row = Vector256.ConvertToInt32Native(v * height) & Vector256.Create(height - 1);
        Whole texel = Pixels.Gather(_levels[level], row * width + column), least = Vector256.Create(255);
        return Scale(texel & least, texel >>> 8 & least, texel >>> 16 & least, texel >>> 24, 1 / 255f);
    }

    /// <summary>The copy whose texels are most like the pixels.</summary>
    public int Level(float texels) => (int)(Between(texels) + 0.5f);

    /// <summary>The same, but not whole between two copies.</summary>
    private float Between(float texels) => texels > 1 ? Math.Min(MathF.Log2(texels), _levelCount - 1) : 0;

    /// <summary>The same with only one of the copies.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Shades AtLevel(int level, Floats u, Floats v)
    {
        int width = Math.Max(1, Width >> level), height = Math.Max(1, Height >> level);
        Floats half = Vector256.Create(0.5f), x = u * width - half, y = v * height - half;
        Floats left = Vector256.Floor(x), low = Vector256.Floor(y);
        (Whole column, Whole nextColumn) = Pair(left, width);
        (Whole row, Whole above) = Pair(low, height);
        (row, above) = (row * width, above * width);
        int* texels = _levels[level];
        Whole a = Pixels.Gather(texels, row + column), b = Pixels.Gather(texels, row + nextColumn);
        Whole c = Pixels.Gather(texels, above + column), d = Pixels.Gather(texels, above + nextColumn);

        // Two channels are mixed at once, because there is a free byte above each.
        Floats right = x - left, up = y - low;
        Whole ofD = Share(right * up), ofB = Share(right) - ofD, ofC = Share(up) - ofD;
        Whole ofA = Vector256.Create(Steps | Steps << 16) - ofB - ofC - ofD;
        Whole even = Vector256.Create(0x00FF00FF);
        Whole first = Times(a & even, ofA) + Times(b & even, ofB) + Times(c & even, ofC) + Times(d & even, ofD);
        Whole second = Times(a >>> 8 & even, ofA) + Times(b >>> 8 & even, ofB) + Times(c >>> 8 & even, ofC) + Times(d >>> 8 & even, ofD);
        Whole least = Vector256.Create(0xFFFF);
        return Scale(first & least, second & least, first >>> 16, second >>> 16, 1f / (255 * Steps));
    }

    /// <summary>The numbers of two neighbouring texels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private (Whole First, Whole Second) Pair(Floats place, int size)
    {
        Whole first = Vector256.ConvertToInt32Native(place), second = first + Whole.One, last = Vector256.Create(size - 1);
        return _repeats ? (first & last, second & last)
            : (Vector256.Min(Vector256.Max(first, Whole.Zero), last), Vector256.Min(Vector256.Max(second, Whole.Zero), last));
    }

    /// <summary>A share in whole steps, in both halves of each number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Whole Share(Floats share)
    {
        Whole steps = Vector256.ConvertToInt32Native(share * Steps);
        return steps | steps << 16;
    }

    /// <summary>Multiplies both halves of each number on their own.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Whole Times(Whole a, Whole b) => (a.AsUInt16() * b.AsUInt16()).AsInt32();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Shades Scale(Whole red, Whole green, Whole blue, Whole cover, float by) => new(
        new Trio(Vector256.ConvertToSingle(red), Vector256.ConvertToSingle(green), Vector256.ConvertToSingle(blue)) * Vector256.Create(by),
        Vector256.ConvertToSingle(cover) * by);
}
