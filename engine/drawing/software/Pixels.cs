using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;
using Floats = System.Runtime.Intrinsics.Vector256<float>;
using Whole = System.Runtime.Intrinsics.Vector256<int>;

namespace Engine.Drawing;

/// <summary>Eight neighbouring pixels of a triangle.</summary>
/// <param name="A">The share of the triangle's first corner in each, 0 to 1.</param>
/// <param name="B">The share of the second corner.</param>
/// <param name="C">The share of the third corner.</param>
/// <param name="Near">1 / the distance of what the triangle shows there.</param>
/// <param name="Behind">1 / the distance of what was drawn there before; 0 for nothing.</param>
/// <param name="Share">What turns the next three into shares.</param>
/// <param name="OfB">How fast the second corner's part grows to the right and upwards.</param>
/// <param name="OfC">The same for the third corner.</param>
/// <param name="All">The same for all three together.</param>
internal readonly record struct Pixels(Floats A, Floats B, Floats C, Floats Near, Floats Behind, Floats Share,
    Vector3 OfB, Vector3 OfC, Vector3 All)
{
    public const int Count = 8;

    /// <summary>A value that changes evenly over the triangle, given at its corners.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Floats Of(float a, float b, float c) =>
        Vector256.MultiplyAddEstimate(A, Vector256.Create(a), Vector256.MultiplyAddEstimate(B, Vector256.Create(b), C * c));

    /// <summary>The same for a colour or any other three values.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Trio Of(in Vector3 a, in Vector3 b, in Vector3 c) => new(Of(a.X, b.X, c.X), Of(a.Y, b.Y, c.Y), Of(a.Z, b.Z, c.Z));

    /// <summary>How far one pixel reaches on a texture, in texels of its largest size.</summary>
    /// <param name="a">The place of the first corner on the texture, from 0 to 1.</param>
    /// <param name="size">The texture's size.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Reach(Vector2 a, Vector2 b, Vector2 c, Vector2 size)
    {
        // How much B and C change to the next pixel on the right, and to the one above.
        Vector2 all = new(All.X, All.Y);
        Vector2 ofB = (new Vector2(OfB.X, OfB.Y) - all * B[0]) * Share[0];
        Vector2 ofC = (new Vector2(OfC.X, OfC.Y) - all * C[0]) * Share[0];
        Vector2 toB = (b - a) * size, toC = (c - a) * size;
        return MathF.Sqrt(Math.Max((toB * ofB.X + toC * ofC.X).LengthSquared(), (toB * ofB.Y + toC * ofC.Y).LengthSquared()));
    }

    /// <summary>0, 1, 2 and so on.</summary>
    public static Floats Steps => Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    public static Floats Clamp01(Floats x) => Vector256.MinNative(Vector256.MaxNative(x, Floats.Zero), Floats.One);

    public static Floats Mix(Floats a, Floats b, Floats share) => Vector256.MultiplyAddEstimate(b - a, share, a);

    /// <summary>Rises smoothly from 0 to 1 between two limits, of which the first may be the higher one.</summary>
    public static Floats Smooth(float from, float to, Floats x)
    {
        x = Clamp01((x - Vector256.Create(from)) * (1 / (to - from)));
        return x * x * (Vector256.Create(3f) - x - x);
    }

    /// <summary>Reads eight numbers from anywhere in an array.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static unsafe Whole Gather(int* from, Whole at) => Avx2.IsSupported
        ? Avx2.GatherVector256(from, at, sizeof(int))
        : Vector256.Create(from[at[0]], from[at[1]], from[at[2]], from[at[3]], from[at[4]], from[at[5]], from[at[6]], from[at[7]]);
}

/// <summary>Three values for each of eight pixels: a direction, or a colour, which in the world is linear and halved.</summary>
internal readonly record struct Trio(Floats X, Floats Y, Floats Z)
{
    public static Trio operator +(in Trio a, in Trio b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public static Trio operator *(in Trio a, in Trio b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);

    public static Trio operator *(in Trio a, Floats b) => new(a.X * b, a.Y * b, a.Z * b);

    public static Trio Of(Vector3 value) => new(Vector256.Create(value.X), Vector256.Create(value.Y), Vector256.Create(value.Z));

    public static Trio Mix(in Trio a, in Trio b, Floats share) =>
        new(Pixels.Mix(a.X, b.X, share), Pixels.Mix(a.Y, b.Y, share), Pixels.Mix(a.Z, b.Z, share));

    public static Floats Dot(in Trio a, in Trio b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
}

/// <summary>What a shader draws on eight pixels.</summary>
/// <param name="Cover">How much of what is behind it the colour hides, 0 to 1.</param>
internal readonly record struct Shades(Trio Color, Floats Cover);

/// <summary>The corners of a triangle.</summary>
internal readonly unsafe struct Corners<T>(T* a, T* b, T* c) where T : unmanaged
{
    public readonly T* A = a, B = b, C = c;
}

/// <summary>Calculates the colours inside a triangle, like a shader of the graphics card.</summary>
internal interface IShader
{
    /// <summary>Whether it hides everything behind it.</summary>
    static abstract bool IsSolid { get; }

    /// <summary>Whether it is also drawn where something is in front of it, because it looks for that itself.</summary>
    static abstract bool IsSoft { get; }

    Shades At(in Pixels pixels);
}
