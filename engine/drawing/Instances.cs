/*
 * Gathers the models of a frame and turns them into one array of shader data. Clear starts a
 * frame, then Add is called for each object, and Arrange once at the end. Add leaves out what
 * can't be seen, picks a simplified model, writes its texels to a buffer shared by all lists, and
 * notes their index in a list for the picture, the shadows or both. Arrange regroups the texels by
 * list and model and fills each list's Calls, which are empty until then.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// All models to draw in this frame, as data for the shader: two texels for the look, then three for the position of each part.
/// Objects of the same model only differ in this data, so they are drawn in one call.
/// </summary>
internal sealed class Instances
{
    /// <summary>From this multiple of the distance on, a second, even simpler model is used.</summary>
    private const float StepInDistance = 3;

    /// <summary>Scenery whose size divided by its distance is below this isn't drawn; a little above it is drawn smaller.</summary>
    private const float Smallest = 0.009f;

    /// <summary>
    /// Two buffers used in turn, so that a simplification step never overwrites the parts it is
    /// reading.
    /// </summary>
    private readonly Matrix4x4[][] _coarse = [new Matrix4x4[ModelMesh.GlowBit], new Matrix4x4[ModelMesh.GlowBit]];
    private Vector4[] _texels = new Vector4[16384];
    private Vector4[] _sorted = new Vector4[16384];
    private int _length;
    private DrawingQuality _quality = DrawingQuality.High;
    private float _detail = 1;
    private bool _isCloseUp;

    public DrawList Picture { get; } = new();

    /// <summary>Partly transparent objects, drawn last so that things behind them are visible.</summary>
    public DrawList Fading { get; } = new();

    /// <summary>
    /// Objects with a rim, whatever their alpha. They throw no shadow.
    /// </summary>
    public DrawList Glass { get; } = new();

    public DrawList Shadows { get; } = new();

    /// <summary>Objects that glow but throw shadows.</summary>
    public DrawList GlowShadows { get; } = new();

    /// <summary>
    /// Write must fill exactly this many, because DrawList.Arrange copies blocks of this size: 5
    /// texels for one part, 14 for four.
    /// </summary>
    public static int TexelsOf(int parts) => 2 + 3 * parts;

    /// <param name="isCloseUp">See <see cref="World3D.IsCloseUp"/>.</param>
    public void Clear(DrawingQuality quality, bool isCloseUp)
    {
        (_quality, _detail, _isCloseUp) = (quality, quality.Detail, isCloseUp);
        _length = 0;
        Picture.Clear();
        Fading.Clear();
        Glass.Clear();
        Shadows.Clear();
        GlowShadows.Clear();
    }

    public void Add(Model model, ReadOnlySpan<Matrix4x4> parts, in Look look, in ViewFrustum frustum)
    {
        (Vector3 centre, float radius) = Sphere(model, parts);
        // The radius is 0 if there are no parts or all are hidden.
        if (radius == 0 || look.Tint.A <= 0)
            return;
        float distance = Vector3.Distance(centre, frustum.Eye);
        bool isSeen = frustum.Sees(centre, radius);
        float size = 1;
        if (look.Detail == Detail.Scenery)
        {
            // Scenery shrinks to nothing instead of vanishing suddenly. With detail 1 the ratio
            // falls from 0.01125 to 0.009 meanwhile, so a radius of 1 m has full size up to 89 m
            // and is gone at 111 m.
            float smallest = Smallest * (2 - _detail);
            size = Maths.Clamp01((radius / Math.Max(distance, 0.01f) - smallest) / (smallest * 0.25f));
            if (size == 0)
                return;
        }
        // An object outside the picture can still throw a shadow into it.
        bool throws = look.Shadow != Shadow.None && look.Rim <= 0 && frustum.SeesShadow(centre, radius);
        if (!isSeen && !throws)
            return;

        // In a close-up only scenery is simplified. Fine objects keep their full model in the
        // picture, but their shadow may use a simpler one.
        bool hasCopies = !_isCloseUp || look.Detail == Detail.Scenery;
        int coarseness = hasCopies && look.Detail != Detail.Fine ? Coarseness(model, distance, _quality.CoarseFrom * _detail) : 0;
        int ofShadow = hasCopies ? Coarseness(model, distance, _quality.CoarseShadowsFrom * _detail) : 0;
        (Model shown, int texel) = Write(model, isSeen ? coarseness : ofShadow, parts, look, size);
        if (isSeen)
            (look.Rim > 0 ? Glass : look.Tint.A < 1 ? Fading : Picture).Add(shown, texel, distance);
        if (!throws)
            return;
        // Picture and shadow share one block of texels if they use the same model. An unseen
        // object was already written with its shadow's model.
        if (ofShadow != coarseness && isSeen)
            (shown, texel) = Write(model, ofShadow, parts, look, size);
        (look.Shadow == Shadow.All ? GlowShadows : Shadows).Add(shown, texel, distance);
    }

    /// <summary>All numbers in the order of the lists' calls.</summary>
    public ArraySegment<Vector4> Arrange()
    {
        // Runs on through all lists, so each call's first texel counts from the start of the
        // common array.
        int length = 0;
        Picture.Arrange(_texels, ref _sorted, ref length);
        Fading.Arrange(_texels, ref _sorted, ref length);
        Glass.Arrange(_texels, ref _sorted, ref length);
        Shadows.Arrange(_texels, ref _sorted, ref length);
        GlowShadows.Arrange(_texels, ref _sorted, ref length);
        // Not a copy: the next Arrange overwrites it.
        return new ArraySegment<Vector4>(_sorted, 0, length);
    }

    /// <summary>Which simplified model to use at a distance; 0 for the full one.</summary>
    private static int Coarseness(Model model, float distance, float from)
    {
        // From 60 m the limits are 60, 180 and 540, so 200 m gives 2 steps if the model has that
        // many. From 0 the limit stays 0, which gives the simplest model at any distance above 0.
        int steps = 0;
        for (Model? far = model.Far; far != null && distance > from; far = far.Far)
            (steps, from) = (steps + 1, from * StepInDistance);
        return steps;
    }

    private (Model Shown, int Texel) Write(Model model, int coarseness, ReadOnlySpan<Matrix4x4> parts, in Look look, float size)
    {
        for (int i = 0; i < coarseness; i++)
        {
            Span<Matrix4x4> coarse = _coarse[i % 2].AsSpan(0, model.Far!.PartCount);
            model.ToFar(parts, coarse);
            parts = coarse;
            model = model.Far;
        }
        return (model, Write(parts, look, size));
    }

    private int Write(ReadOnlySpan<Matrix4x4> parts, in Look look, float size)
    {
        int first = _length, needed = first + TexelsOf(parts.Length);
        // Must come before the span is taken, which would otherwise point into the old array.
        if (needed > _texels.Length)
            Array.Resize(ref _texels, Math.Max(needed, _texels.Length * 2));
        Span<Vector4> texels = _texels.AsSpan(first);
        texels[0] = new Vector4(LinearColor.From(look.Tint), look.Tint.A);
        texels[1] = new Vector4(look.Flash, look.OwnLight, look.Glow, look.Rim);
        Vector3 root = parts[0].Translation;
        int at = 2;
        foreach (ref readonly Matrix4x4 m in parts)
        {
            // Parts move towards the first one as they shrink, so the object stays in one piece.
            Vector3 place = size < 1 ? root + (m.Translation - root) * size : m.Translation;
            // Each texel holds a column of the matrix, so its dot product with (x, y, z, 1) is one
            // world coordinate.
            texels[at++] = new Vector4(m.M11 * size, m.M21 * size, m.M31 * size, place.X);
            texels[at++] = new Vector4(m.M12 * size, m.M22 * size, m.M32 * size, place.Y);
            texels[at++] = new Vector4(m.M13 * size, m.M23 * size, m.M33 * size, place.Z);
        }
        _length = needed;
        return first;
    }

    private static (Vector3 Centre, float Radius) Sphere(Model model, ReadOnlySpan<Matrix4x4> parts)
    {
        PartBounds[] bounds = model.Mesh.Parts;
        if (parts.Length == 1)
            return (Vector3.Transform(bounds[0].Centre, parts[0]), bounds[0].Radius * Scale(parts[0]));
        // Puts a box around the parts' spheres, then a sphere around the box. It may be too large,
        // but encloses them all: radius 1 at x = 0 and x = 4 gives 3.3 around x = 2.
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = 0; i < parts.Length; i++)
        {
            float scale = Scale(parts[i]);
            if (scale == 0)
                continue; // A hidden part.
            Vector3 centre = Vector3.Transform(bounds[i].Centre, parts[i]), reach = new(bounds[i].Radius * scale);
            min = Vector3.Min(min, centre - reach);
            max = Vector3.Max(max, centre + reach);
        }
        return min.X <= max.X ? ((min + max) / 2, Vector3.Distance(min, max) / 2) : default;
    }

    /// <summary>
    /// The greatest stretch along the three axes, so that an unevenly scaled part still fits its
    /// sphere: 1, 2 and 0.5 give 2.
    /// </summary>
    private static float Scale(in Matrix4x4 m) => MathF.Sqrt(Math.Max(
        m.M11 * m.M11 + m.M12 * m.M12 + m.M13 * m.M13, Math.Max(
        m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23,
        m.M31 * m.M31 + m.M32 * m.M32 + m.M33 * m.M33)));
}
