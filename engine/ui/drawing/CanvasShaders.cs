/*
 * Computes the colour and cover of the interface's pixels on the processor, eight at a time. Each
 * shader is built for one triangle from its corners a, b and c, and works out there what holds for
 * the whole triangle, such as the picture level or the sharpness of letters. Its At method then
 * interpolates between the corners, finds the plain shade, and passes it through CanvasEffects:
 * Tint colours it, and Finish adds the flash, the band of light and the mask, in this order.
 * Colours are multiplied by their cover throughout. Tint, flash and strength are read from corner
 * a alone, so they are constant across a triangle.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;
using Engine.Drawing;
using Floats = System.Runtime.Intrinsics.Vector256<float>;

namespace Engine.UI;

/// <summary>Paints pictures of the interface, like "canvas.frag".</summary>
internal readonly struct PictureShader(in UIVertex a, in UIVertex b, in UIVertex c, SampledPicture picture, in MaskShape mask) : IShader
{
    /// <summary>A smaller copy is used later than usual, so that pictures stay sharp.</summary>
    private const float Sharper = 0.8f;

    private readonly CanvasEffects _effects = new(a, b, c, mask);
    private readonly Vector2 _a = a.Texture, _b = b.Texture, _c = c.Texture;
    private readonly float _grey = a.Strength;
    /// <summary>
    /// The level is chosen by how many texels a pixel spans, made smaller by Sharper: a reach of 2
    /// counts as 1.6.
    /// </summary>
    private readonly int _level = picture.Level(CanvasEffects.Reach(a, b, c, new Vector2(picture.Width, picture.Height)) * Sharper);

    public static bool IsSolid => false;

    public static bool IsSoft => true;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels)
    {
        Shades shades = _effects.Tint(picture.AtLevel(_level, pixels.Of(_a.X, _b.X, _c.X), pixels.Of(_a.Y, _b.Y, _c.Y)));
        if (_grey > 0)
        {
            // The weights add up to 1, so white stays white. The tint has been applied before, so
            // it turns grey along with the picture.
            Floats grey = Trio.Dot(shades.Color, Trio.Of(new Vector3(0.299f, 0.587f, 0.114f)));
            shades = shades with { Color = Trio.Mix(shades.Color, new Trio(grey, grey, grey), Vector256.Create(_grey)) };
        }
        return _effects.Finish(shades, pixels);
    }
}

/// <summary>Paints letters, like "canvas.frag".</summary>
internal readonly unsafe struct LetterShader(in UIVertex a, in UIVertex b, in UIVertex c, byte* letters, in MaskShape mask) : IShader
{
    private readonly CanvasEffects _effects = new(a, b, c, mask);
    private readonly Vector2 _a = a.Texture * LetterAtlas.Side, _b = b.Texture * LetterAtlas.Side, _c = c.Texture * LetterAtlas.Side;
    private readonly float _bolder = a.Strength;
    /// <summary>
    /// Texels per em divided by texels per pixel gives pixels per em, which turns a distance in ems
    /// into one in pixels. With 48 texels per em and a reach of 2 it would be 24.
    /// </summary>
    private readonly float _sharpness = LetterAtlas.TexelsPerEm / CanvasEffects.Reach(a, b, c, new Vector2(LetterAtlas.Side));

    public static bool IsSolid => false;

    public static bool IsSoft => true;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels)
    {
        Floats value = Read(pixels.Of(_a.X, _b.X, _c.X), pixels.Of(_a.Y, _b.Y, _c.Y));
        // Spreads 0 to 1 over the stored range, from -Inside to Outside, so negative distances lie
        // within the letter.
        Floats distance = value * (LetterAtlas.Inside + LetterAtlas.Outside) - Vector256.Create(LetterAtlas.Inside);
        // Cover is one half where the distance equals _bolder, and runs from 1 to 0 within half a
        // pixel on either side. A larger _bolder moves this edge outwards and thickens the letter.
        Floats share = Pixels.Clamp01((Vector256.Create(_bolder) - distance) * _sharpness + Vector256.Create(0.5f));
        return _effects.Finish(_effects.Tint(new Shades(new Trio(share, share, share), share)), pixels);
    }

    /// <summary>The distance to the nearest outline at eight places of the sheet, 0 to 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Floats Read(Floats x, Floats y)
    {
        // Pair reads four bytes from each place and Read also needs the next row. Stopping four
        // texels before the end keeps both within the sheet.
        Floats last = Vector256.Create(LetterAtlas.Side - 4f);
        // Texel middles lie at halves, so 0.5 is taken off: at x = 3.5 column 3 counts fully, and
        // at 4.0 columns 3 and 4 count half each.
        x = Vector256.MinNative(Vector256.MaxNative(x - Vector256.Create(0.5f), Floats.Zero), last);
        y = Vector256.MinNative(Vector256.MaxNative(y - Vector256.Create(0.5f), Floats.Zero), last);
        Vector256<int> column = Vector256.ConvertToInt32Native(Vector256.Floor(x));
        Vector256<int> row = Vector256.ConvertToInt32Native(Vector256.Floor(y));
        Floats right = x - Vector256.Floor(x), up = y - Vector256.Floor(y);
        Vector256<int> at = row * LetterAtlas.Side + column;
        return Pixels.Mix(Pair(at, right), Pair(at + Vector256.Create(LetterAtlas.Side), right), up) * (1 / 255f);
    }

    /// <summary>A texel and its right neighbour, which are read together.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Floats Pair(Vector256<int> at, Floats right)
    {
        // Both ways fetch four bytes per place, at byte offsets. The lowest byte is the texel
        // itself and the next its right neighbour; the other two are masked away.
        Vector256<int> four = Avx2.IsSupported ? Avx2.GatherVector256((int*)letters, at, 1)
            : Vector256.Create(Four(at[0]), Four(at[1]), Four(at[2]), Four(at[3]), Four(at[4]), Four(at[5]), Four(at[6]), Four(at[7]));
        Vector256<int> least = Vector256.Create(255);
        return Pixels.Mix(Vector256.ConvertToSingle(four & least), Vector256.ConvertToSingle(four >>> 8 & least), right);
    }

    private int Four(int at) => Unsafe.ReadUnaligned<int>(letters + at);
}

/// <summary>Paints areas of one colour, like "canvas.frag".</summary>
internal readonly struct PlainShader(in UIVertex a, in UIVertex b, in UIVertex c, in MaskShape mask) : IShader
{
    private readonly CanvasEffects _effects = new(a, b, c, mask);

    public static bool IsSolid => false;

    public static bool IsSoft => true;

    /// <summary>
    /// Starts from white with full cover, so the tint alone decides the colour before the effects.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels) =>
        _effects.Finish(_effects.Tint(new Shades(new Trio(Floats.One, Floats.One, Floats.One), Floats.One)), pixels);
}

/// <summary>What all parts of the interface have in common: a colour, a flash, a band of light, and a mask.</summary>
internal readonly struct CanvasEffects(in UIVertex a, in UIVertex b, in UIVertex c, in MaskShape mask)
{
    /// <summary>
    /// Unpacks one byte per channel, the lowest first and the cover in the highest: 0x800000FF
    /// becomes about (1, 0, 0, 0.5).
    /// </summary>
    private readonly Vector4 _tint = new Vector4(a.Tint & 255, a.Tint >> 8 & 255, a.Tint >> 16 & 255, a.Tint >> 24) / 255;
    private readonly float _flash = a.Flash;

    /// <summary>The place across the band of light, at the corners.</summary>
    private readonly Vector3 _shine = new(a.Shine, b.Shine, c.Shine);
    /// <summary>
    /// The band spans -1 to 1. If all corners lie beyond the same end, as with 1.2, 1.5 and 2, it
    /// can't touch the triangle and Finish skips it.
    /// </summary>
    private readonly bool _hasShine = Math.Min(Math.Min(a.Shine, b.Shine), c.Shine) < 1
        && Math.Max(Math.Max(a.Shine, b.Shine), c.Shine) > -1;
    private readonly Vector2 _a = a.Position, _b = b.Position, _c = c.Position;
    private readonly MaskShape _mask = mask;

    /// <summary>How far one pixel reaches on a texture, in texels.</summary>
    public static float Reach(in UIVertex a, in UIVertex b, in UIVertex c, Vector2 size)
    {
        // Compares squared lengths on the texture and on the screen along two sides: 128 texels
        // over 64 pixels give a reach of 2. MaxNumber passes over the NaN of a side that has no
        // length in either.
        float ab = ((b.Texture - a.Texture) * size).LengthSquared() / Vector2.DistanceSquared(a.Position, b.Position);
        float bc = ((c.Texture - b.Texture) * size).LengthSquared() / Vector2.DistanceSquared(b.Position, c.Position);
        return MathF.Sqrt(float.MaxNumber(ab, bc));
    }

    /// <summary>
    /// Colour isn't multiplied by the tint's cover here, so a tint fades the colour only if its own
    /// channels are already scaled by it.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades Tint(in Shades shades) => new(shades.Color * Trio.Of(_tint.AsVector3()), shades.Cover * _tint.W);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades Finish(Shades shades, in Pixels pixels)
    {
        if (_flash > 0)
            shades = Whiten(shades, Vector256.Create(_flash));
        if (_hasShine)
        {
            Floats band = Pixels.Clamp01(Floats.One - Vector256.Abs(pixels.Of(_shine.X, _shine.Y, _shine.Z)));
            // Smooths the band's edges: a band of 0.5 stays 0.5, but 0.25 falls to about 0.16.
            shades = Whiten(shades, band * band * (Vector256.Create(3f) - band - band) * Shading.Shine);
        }
        if (_mask.Side == ShapeSide.Ignored)
            return shades;
        Floats inside = Inside(pixels.Of(_a.X, _b.X, _c.X), pixels.Of(_a.Y, _b.Y, _c.Y));
        // The mask comes last and scales colour and cover alike, so that flash and shine are cut
        // off too.
        return new Shades(shades.Color * inside, shades.Cover * inside);
    }

    /// <summary>
    /// With colours multiplied by cover, white equals the cover in each channel. Mixing towards it
    /// leaves clear pixels clear.
    /// </summary>
    private static Shades Whiten(in Shades shades, Floats share) =>
        shades with { Color = Trio.Mix(shades.Color, new Trio(shades.Cover, shades.Cover, shades.Cover), share) };

    private Floats Inside(Floats x, Floats y)
    {
        Matrix3x2 m = _mask.ToShape;
        // Measures from an inner box that is smaller by the radius on each side. With half sizes
        // 50 and 20 and radius 10, the point (50, 0) gives 10 and -10, so the distance below is 10
        // + 0 - 10 = 0, right on the edge. The corner (50, 20) gives about 4.1 and lies outside
        // the rounding.
        Floats beyondX = Vector256.Abs(x * m.M11 + y * m.M21 + Vector256.Create(m.M31)) - Vector256.Create(_mask.Half.X - _mask.Radius);
        Floats beyondY = Vector256.Abs(x * m.M12 + y * m.M22 + Vector256.Create(m.M32)) - Vector256.Create(_mask.Half.Y - _mask.Radius);
        Floats outX = Vector256.MaxNative(beyondX, Floats.Zero), outY = Vector256.MaxNative(beyondY, Floats.Zero);
        Floats outside = Vector256.Sqrt(outX * outX + outY * outY);
        Floats inside = Vector256.MinNative(Vector256.MaxNative(beyondX, beyondY), Floats.Zero);
        Floats distance = outside + inside - Vector256.Create(_mask.Radius);
        // On the edge the result is one half, and it fades over one unit of the shape. For the
        // other side the sign turns, which keeps what is outside.
        return Pixels.Clamp01(Vector256.Create(0.5f) - distance * (_mask.Side == ShapeSide.Inside ? 1 : -1));
    }
}
