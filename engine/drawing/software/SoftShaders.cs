/*
 * Colours the soft quads: lit balls of dust in PuffShader, flat shapes in MarkShader. A shader is
 * built for one triangle from its three corners, and its At then answers for eight pixels at a
 * time with a colour already multiplied by its cover. Both compare the distance of the quad with
 * that of what lies behind it, so that it fades instead of being cut off where it meets an object.
 * PuffLight holds the light for a whole picture: its Begin must have run before On is called, and
 * the shaders then only read it.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Floats = System.Runtime.Intrinsics.Vector256<float>;

namespace Engine.Drawing;

/// <summary>A corner of a soft quad in the picture; see <see cref="PlacedVertex.Place"/>.</summary>
internal struct SoftCorner
{
    /// <summary>
    /// X and Y of Place are pixels from the middle of the picture, still multiplied by W. Divide by
    /// W before measuring on the screen.
    /// </summary>
    public Vector4 Place, Tone;
    public Vector2 Texture;
    /// <summary>
    /// Already multiplied by the thickness of the air, and kept apart from Tone because MarkShader
    /// weighs it by the kind.
    /// </summary>
    public Vector3 Haze;
}

/// <summary>A soft quad in the picture: the part that it covers, and <see cref="SoftVertex.Kind"/>.</summary>
internal readonly record struct SoftQuad(PixelBox Box, Vector4 Kind);

/// <summary>Draws balls of dust and smoke, like "soft.frag".</summary>
internal readonly unsafe struct PuffShader : IShader
{
    private readonly Corners<SoftCorner> _at;
    private readonly PuffLight _light;
    /// <summary>
    /// Tone, haze and opacity come from corner A alone, so a puff has one colour all over, unlike a
    /// mark, which blends its corners.
    /// </summary>
    private readonly Vector3 _tone, _haze;
    private readonly Vector2 _place;
    private readonly float _opacity, _ownLight, _blur, _toRoom, _texels;

    /// <param name="kind">See <see cref="SoftVertex.Kind"/>.</param>
    public PuffShader(Corners<SoftCorner> at, Vector4 kind, PuffLight light)
    {
        _at = at;
        _light = light;
        _tone = at.A->Tone.AsVector3() / 2;
        _opacity = at.A->Tone.W;
        _haze = at.A->Haze / 2;
        // The number picks one of four balls in a picture of two by two: the lowest bit is the
        // column, the next the row. Number 3 gives the place (1.5, 1.5), and At then turns a u
        // from -1 to 1 into 0.5 to 1.
        int outline = (int)(kind.Y + 0.5f);
        _place = new Vector2(0.5f + (outline & 1), 0.5f + (outline >> 1));
        (_ownLight, _toRoom) = (Math.Min(kind.W, 1), 1 / (0.7f * kind.Z));
        // Thin dust has no sharp edge.
        _blur = Math.Clamp(1.15f - 1.7f * _opacity, 0, 1) * (1 - _ownLight);
        Vector4 a = at.A->Place, b = at.B->Place;
        // The length of the edge from A to B on the screen. With the length of the same edge in
        // the texture it gives the texels per pixel, by which Near is told how finely to read; the
        // minimum in the next line keeps an edge seen end-on from dividing by zero.
        float pixels = (new Vector2(b.X, b.Y) / b.W - new Vector2(a.X, a.Y) / a.W).Length();
        _texels = PuffTexture.Side * (at.B->Texture - at.A->Texture).Length() / 2 / Math.Max(pixels, 0.01f);
    }

    public static bool IsSolid => false;

    public static bool IsSoft => true;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels)
    {
        ref readonly Vector2 a = ref _at.A->Texture, b = ref _at.B->Texture, c = ref _at.C->Texture;
        Floats u = pixels.Of(a.X, b.X, c.X), v = pixels.Of(a.Y, b.Y, c.Y), one = Floats.One;
        Floats ballU = (u * 0.5f + Vector256.Create(_place.X)) * 0.5f, ballV = (v * 0.5f + Vector256.Create(_place.Y)) * 0.5f;
        Shades ball = _light.Picture.Near(ballU, ballV, _texels);
        // Red and green hold the direction of the surface, stored as 0 to 1. The third part
        // follows from the length of 1 and is negative, towards the viewer: (0.5, 0.5) gives (0,
        // 0, -1). Rounding in the texture can push the sum of squares over 1, hence the limit
        // before the root.
        Floats x = ball.Color.X * 2 - one, y = ball.Color.Y * 2 - one;
        Trio surface = new(x, y, -Vector256.Sqrt(Vector256.MaxNative(one - x * x - y * y, Floats.Zero)));

        Floats round = Vector256.MaxNative(one - Vector256.Sqrt(u * u + v * v), Floats.Zero);
        // Thin dust takes a plain round falloff instead of the outline in the picture: 1 in the
        // middle, 0.65 halfway out, 0 at the rim. At an opacity of 0.5 without own light, the blur
        // is 0.3.
        Floats cover = Pixels.Mix(ball.Cover, round * (Vector256.Create(1.6f) - round * 0.6f), Vector256.Create(_blur));
        // The room is the distance to what lies behind less that of the quad. Cover is full from
        // 0.175 times kind.Z in front, three quarters at contact, and gone 0.525 times kind.Z
        // behind.
        cover *= Pixels.Clamp01((one / pixels.Behind - one / pixels.Near) * _toRoom + Vector256.Create(0.75f)) * _opacity;
        Trio light = Trio.Mix(_light.On(surface), new Trio(one, one, one), Vector256.Create(_ownLight));
        return new Shades((light * Trio.Of(_tone) + Trio.Of(_haze)) * cover, cover);
    }
}

/// <summary>The light on balls of dust. Directions are given as the picture sees them: to the right, up and ahead.</summary>
internal sealed class PuffLight(SampledPicture picture)
{
    private Vector3 _ground, _sky, _sun, _up, _toSun;

    public SampledPicture Picture => picture;

    public void Begin(in WorldBlock world)
    {
        (_ground, _sky, _sun) = (world.GroundLight.AsVector3(), world.SkyLight.AsVector3(), world.Sun.AsVector3());
        // Wide and High also carry the extent of the picture, so they are brought to length 1
        // before they serve as axes.
        Vector3 right = Vector3.Normalize(world.Wide.AsVector3()), up = Vector3.Normalize(world.High.AsVector3());
        Vector3 ahead = world.Ahead.AsVector3(), toSun = world.ToSun.AsVector3();
        // The world's up direction seen along the three axes is just their Y parts. Turning up and
        // sun once here spares On from turning the surface of every pixel.
        _up = new Vector3(right.Y, up.Y, ahead.Y);
        _toSun = new Vector3(Vector3.Dot(right, toSun), Vector3.Dot(up, toSun), Vector3.Dot(ahead, toSun));
    }

    /// <param name="surface">The directions in which a ball's surface faces.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Trio On(in Trio surface)
    {
        Floats high = Trio.Dot(surface, Trio.Of(_up)), toSun = Vector256.MaxNative(Trio.Dot(surface, Trio.Of(_toSun)), Floats.Zero);
        Trio around = Trio.Mix(Trio.Of(_ground), Trio.Of(_sky), Vector256.Create(Shading.SkyShare) + high * Shading.SkyShareUp);
        // The side turned away from the sun still gets the DustSun share, because the angle is
        // limited to zero before it is added.
        return around + Trio.Of(_sun) * (Vector256.Create(Shading.DustSun) + toSun * Shading.DustToSun);
    }
}

/// <summary>Draws glow, lines of light, and marks on the ground, like "soft.frag".</summary>
internal readonly unsafe struct MarkShader(Corners<SoftCorner> at, Vector4 kind) : IShader
{
    private readonly Vector3 _a = Tone(at.A, kind), _b = Tone(at.B, kind), _c = Tone(at.C, kind);
    private readonly SoftShape _shape = (SoftShape)(int)(kind.X + 0.5f);
    /// <summary>
    /// A kind.W of 1 makes the cover 0, so the mark only adds light; 0 makes it hide what is behind
    /// as strongly as it shows.
    /// </summary>
    private readonly float _toRoom = 1 / (0.6f * kind.Z), _cover = 1 - Math.Min(kind.W, 1);

    public static bool IsSolid => false;

    public static bool IsSoft => true;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Shades At(in Pixels pixels)
    {
        ref readonly Vector2 a = ref at.A->Texture, b = ref at.B->Texture, c = ref at.C->Texture;
        Floats free = Floats.One / pixels.Behind - Floats.One / pixels.Near;
        Floats opacity = pixels.Of(at.A->Tone.W, at.B->Tone.W, at.C->Tone.W);
        Floats share = Shape(pixels.Of(a.X, b.X, c.X), pixels.Of(a.Y, b.Y, c.Y), free) * opacity;
        // Lets a mark lie slightly behind a surface without vanishing: it is whole down to 0.1
        // behind and gone at 0.25.
        share *= Pixels.Smooth(-0.25f, -0.1f, free);
        return new Shades(pixels.Of(_a, _b, _c) * share, share * _cover);
    }

    /// <summary>
    /// The haze shrinks as kind.W grows, since a mark that only adds light leaves the haze behind
    /// it visible.
    /// </summary>
    private static Vector3 Tone(SoftCorner* corner, Vector4 kind) => (corner->Tone.AsVector3() + corner->Haze * (1 - kind.W)) / 2;

    private Floats Shape(Floats u, Floats v, Floats free)
    {
        Floats one = Floats.One;
        switch (_shape)
        {
            case SoftShape.Halo:
                Floats q = Vector256.MaxNative(one - Far(u, v), Floats.Zero);
                // Falls from 1 in the middle to 0 at the rim; halfway out it is 0.25 * 0.675,
                // about 0.17. It also fades over 0.6 times kind.Z behind a surface.
                return q * q * (Vector256.Create(0.35f) + q * 0.65f) * Pixels.Clamp01(free * _toRoom + one);
            case SoftShape.Shade:
                return Pixels.Smooth(1, 0.25f, Vector256.Abs(u)) * Pixels.Smooth(1, 0.25f, Vector256.Abs(v));
            case SoftShape.Streak:
                Floats along = v * 0.5f + Vector256.Create(0.5f);
                // The streak is brightest where along is between 0.75 and 0.9, with a long tail
                // towards v = -1 and a short end at v = 1.
                return Pixels.Smooth(0, 0.7f, one - Vector256.Abs(u)) * Pixels.Smooth(0, 0.75f, along) * Pixels.Smooth(1, 0.9f, along);
            case SoftShape.Disc:
                return Pixels.Smooth(1, 0.96f, Far(u, v));
            case SoftShape.Ring:
                Floats far = Far(u, v);
                return Pixels.Smooth(1, 0.96f, far) * Pixels.Smooth(0.8f, 0.84f, far);
            case SoftShape.Target:
                far = Far(u, v);
                Floats low = Vector256.MinNative(Vector256.Abs(u), Vector256.Abs(v));
                Floats high = Vector256.MaxNative(Vector256.Abs(u), Vector256.Abs(v));
                // The comparison gives all bits or none, so the "and" in the next line keeps or
                // clears the hair. The four hairs run from 0.45 out to 1, across the ring and
                // clear of the dot in the middle.
                Floats isHair = Vector256.GreaterThanOrEqual(high, Vector256.Create(0.45f)) & Vector256.LessThanOrEqual(high, one);
                Floats hair = Pixels.Smooth(0.07f, 0.05f, low) & isHair;
                Floats ring = Pixels.Smooth(0.86f, 0.82f, far) * Pixels.Smooth(0.66f, 0.7f, far);
                return Vector256.MaxNative(Vector256.MaxNative(ring, hair), Pixels.Smooth(0.16f, 0.13f, far));
            default:
                return Pixels.Smooth(1, 0.85f, Vector256.Abs(u));
        }
    }

    private static Floats Far(Floats u, Floats v) => Vector256.Sqrt(u * u + v * v);
}
