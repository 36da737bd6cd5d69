/*
 * Colours the triangles of models, textured ground and glass, eight pixels at a time. The shaders
 * blend values already worked out at the corners, and Sunshine adds the direct sunlight, reduced
 * by the shadows that SunLight reads from the map. FadingShader wraps ThingShader and thins its
 * result, while GlassShader does without the sun and draws by the angle of view. Colours are
 * returned already multiplied by their cover.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Floats = System.Runtime.Intrinsics.Vector256<float>;

namespace Engine.Drawing;

/// <summary>Draws models, like "things.frag".</summary>
internal readonly unsafe struct ThingShader(Corners<PlacedVertex> at, SunLight sun) : IShader
{
    /// <summary>
    /// Made once for the triangle, so that its test for darkness is not repeated for each group of
    /// pixels.
    /// </summary>
    private readonly Sunshine _sun = new(at, sun);

    public static bool IsSolid => true;

    public static bool IsSoft => false;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels) => new(pixels.Of(at.A->Lit, at.B->Lit, at.C->Lit) + _sun.At(pixels), Floats.One);
}

/// <summary>Draws partly transparent models.</summary>
internal readonly struct FadingShader(Corners<PlacedVertex> at, SunLight sun, float opacity) : IShader
{
    private readonly ThingShader _thing = new(at, sun);

    public static bool IsSolid => false;

    public static bool IsSoft => false;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels)
    {
        Floats cover = Vector256.Create(opacity);
        return new Shades(_thing.At(pixels).Color * cover, cover);
    }
}

/// <summary>Draws the outlines of transparent balls and domes, like "glass.frag".</summary>
/// <param name="width">The higher, the narrower the outline.</param>
internal readonly unsafe struct GlassShader(Corners<PlacedVertex> at, Corners<PlacedSurface> surface, float width, float strength) : IShader
{
    public static bool IsSolid => false;

    public static bool IsSoft => false;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels)
    {
        Trio normal = pixels.Of(surface.A->Normal, surface.B->Normal, surface.C->Normal);
        Trio way = pixels.Of(surface.A->Way, surface.B->Way, surface.C->Way);
        // Blending between corners changes the lengths of both directions, so they are divided out
        // here. The absolute value treats the front and the back of the glass alike.
        Floats facing = Vector256.Abs(Trio.Dot(normal, way)) / Vector256.Sqrt(Trio.Dot(normal, normal) * Trio.Dot(way, way));
        // Raises 1 - facing to the power of width through a logarithm, which the minimum keeps
        // away from zero. At a facing of 0.5 and a width of 2 the edge is 0.25.
        Floats edge = Vector256.Exp(Vector256.Log(Vector256.MaxNative(Floats.One - facing, Vector256.Create(1e-6f))) * width);
        Floats cover = Pixels.Clamp01(edge * strength);
        // Hiding a quarter less than the colour's own share lets the outline brighten what is
        // behind it.
        return new Shades(pixels.Of(at.A->Lit, at.B->Lit, at.C->Lit) * cover, cover * 0.75f);
    }
}

/// <summary>Draws surfaces with a texture, like "ground.frag".</summary>
internal readonly unsafe struct GroundShader(Corners<PlacedVertex> at, Corners<PlacedSurface> surface,
    SunLight sun, SampledPicture picture) : IShader
{
    private readonly Sunshine _sun = new(at, sun);

    public static bool IsSolid => true;

    public static bool IsSoft => false;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels)
    {
        ref readonly Vector2 a = ref surface.A->Texture, b = ref surface.B->Texture, c = ref surface.C->Texture;
        var size = new Vector2(picture.Width, picture.Height);
        // Reach tells the picture how far the texture moves between pixels, in texels, hence the
        // size.
        Shades paint = picture.At(pixels.Of(a.X, b.X, c.X), pixels.Of(a.Y, b.Y, c.Y), pixels.Reach(a, b, c, size));
        Trio light = pixels.Of(at.A->Lit, at.B->Lit, at.C->Lit) + _sun.At(pixels);
        Trio haze = pixels.Of(surface.A->Haze, surface.B->Haze, surface.C->Haze);
        // The haze comes last, so that neither the paint nor the light tints it.
        return new Shades(ToLight(paint.Color) * light + haze, Floats.One);
    }

    /// <summary>
    /// The curve is applied to each channel by itself. It keeps 0 and 1 in place, since its three
    /// factors add up to 1, and turns 0.5 into about 0.215.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Trio ToLight(in Trio color) => new(ToLight(color.X), ToLight(color.Y), ToLight(color.Z));

    /// <summary>From an sRGB value to light, with an error too small to see.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Floats ToLight(Floats value) =>
        value * (value * (value * 0.305306011f + Vector256.Create(0.682171111f)) + Vector256.Create(0.012522878f));
}

/// <summary>The direct sunlight on a triangle.</summary>
internal readonly unsafe struct Sunshine(Corners<PlacedVertex> at, SunLight sun)
{
    /// <summary>
    /// A triangle that gets no direct light at its corners skips the reading of the map, the costly
    /// part, for all its pixels.
    /// </summary>
    private readonly bool _isDark = at.A->Direct + at.B->Direct + at.C->Direct == Vector3.Zero;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Trio At(in Pixels pixels)
    {
        if (_isDark)
            return default;
        ref readonly Vector4 a = ref at.A->InMap, b = ref at.B->InMap, c = ref at.C->InMap;
        // The values are blended before the division: SunLight divides the first three by the
        // fourth, the distance, which keeps shadows straight across large triangles.
        Floats share = sun.At(pixels.Of(a.X, b.X, c.X), pixels.Of(a.Y, b.Y, c.Y), pixels.Of(a.Z, b.Z, c.Z), pixels.Of(a.W, b.W, c.W));
        return pixels.Of(at.A->Direct, at.B->Direct, at.C->Direct) * share;
    }
}
