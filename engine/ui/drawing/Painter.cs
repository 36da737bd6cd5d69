using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.UI;

/// <summary>What a quad shows.</summary>
internal enum Paint
{
    Picture,
    Letter,
    Plain,
}

/// <summary>A corner of a quad. It contains everything that would otherwise be a separate material.</summary>
/// <param name="Tint">The colour, multiplied by its alpha.</param>
/// <param name="Strength">How grey a picture is, or how much bolder a letter is.</param>
/// <param name="Shine">The position across a band of light, which is visible from -1 to 1.</param>
internal readonly record struct UIVertex(Vector2 Position, Vector2 Texture,
    uint Tint, float Strength, float Paint, float Flash, float Shine);

/// <summary>A sequence of quads that are drawn in one call.</summary>
internal record struct UIRun(Texture? Texture, int Mask, int First, int Count);

/// <summary>
/// Collects the quads of the interface for one frame. Works without a window. Positions are in pixels of the window; y points up.
/// </summary>
internal sealed class Painter
{
    private readonly List<UIRun> _runs = [];
    private readonly List<MaskShape> _masks = [];
    private UIVertex[] _vertices = new UIVertex[4096];
    private uint _tint;
    private Vector4 _numbers;
    private Vector2 _shineStart, _shineStep;

    public ReadOnlySpan<UIVertex> Vertices => _vertices.AsSpan(0, Count);

    public int Count { get; private set; }

    public List<UIRun> Runs => _runs;

    public IReadOnlyList<MaskShape> Masks => _masks;

    /// <summary>The number of pixels in one screen unit.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>Converts the present element's units to pixels.</summary>
    public Matrix3x2 Place { get; private set; }

    /// <summary>The number of pixels in one unit of the present element.</summary>
    public float Scale { get; private set; }

    /// <summary>
    /// Whether the present element is neither rotated, mirrored nor being scaled, so that its edges can be rounded to whole
    /// pixels.
    /// </summary>
    public bool IsUpright { get; private set; }

    public float Alpha { get; set; } = 1;

    public int Mask { get; set; }

    public void Begin(float pixelsPerUnit)
    {
        PixelsPerUnit = pixelsPerUnit;
        Count = 0;
        _runs.Clear();
        _masks.Clear();
        _masks.Add(MaskShape.None with { Clip = new Box(0, 0, Screen.Width * pixelsPerUnit, Screen.Height * pixelsPerUnit) });
        (Alpha, Mask) = (1, 0);
    }

    public int AddMask(in MaskShape shape)
    {
        _masks.Add(shape);
        return _masks.Count - 1;
    }

    public Matrix3x2 PlaceOf(Transform transform)
    {
        Matrix4x4 world = transform.World;
        return new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42) * PixelsPerUnit;
    }

    /// <param name="canvasScale">The scale of elements at rest. Others aren't rounded to whole pixels, because they would tremble.</param>
    public void SetPlace(Transform transform, float canvasScale)
    {
        Place = PlaceOf(transform);
        float rest = canvasScale * PixelsPerUnit;
        IsUpright = Math.Abs(Place.M12) < 1e-4f && Math.Abs(Place.M21) < 1e-4f
            && Math.Abs(Place.M11 - rest) < 1e-3f && Math.Abs(Place.M22 - rest) < 1e-3f;
        Scale = MathF.Sqrt(Math.Abs(Place.GetDeterminant()));
    }

    /// <summary>Sets the colour and effects of the following quads.</summary>
    public void SetPaint(Paint paint, Color color, float strength, float flash = 0)
    {
        _tint = Pack(color);
        _numbers = new Vector4(strength, (float)paint, flash, 0);
        (_shineStart, _shineStep) = (new Vector2(1e6f, 0), Vector2.Zero);
    }

    /// <summary>Adds a slanted band of light to the following quads. Its place is 0 before the rectangle and 1 behind it.</summary>
    public void SetShine(Box box, float place, float width)
    {
        const float lean = 0.3f;
        float middle = Maths.LerpFree(-width, 1 + lean + width, place);
        _shineStep = new Vector2(1 / box.Width, lean / box.Height) / width;
        _shineStart = new Vector2(-middle / width - Vector2.Dot(box.Min, _shineStep), 0);
    }

    /// <summary>Adds a rectangle with a part of a texture, given from 0 to 1 from the top left.</summary>
    /// <param name="place">Converts the corners to pixels; the identity if they are in pixels already.</param>
    public void Quad(Texture? texture, in Matrix3x2 place, Vector2 min, Vector2 max, Vector2 textureMin, Vector2 textureMax)
    {
        Add(texture,
            Corner(place, min, new Vector2(textureMin.X, textureMax.Y)), Corner(place, new Vector2(min.X, max.Y), textureMin),
            Corner(place, max, new Vector2(textureMax.X, textureMin.Y)), Corner(place, new Vector2(max.X, min.Y), textureMax));
    }

    /// <summary>Adds any quad. For a triangle, repeat the last corner.</summary>
    public void Quad(Texture? texture, in Matrix3x2 place, ReadOnlySpan<Vector2> points, ReadOnlySpan<Vector2> texturePoints) =>
        Add(texture, Corner(place, points[0], texturePoints[0]), Corner(place, points[1], texturePoints[1]),
            Corner(place, points[2], texturePoints[2]), Corner(place, points[3], texturePoints[3]));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private UIVertex Corner(in Matrix3x2 place, Vector2 point, Vector2 texture) =>
        new(Vector2.Transform(point, place), texture, _tint,
            _numbers.X, _numbers.Y, _numbers.Z, _shineStart.X + Vector2.Dot(point, _shineStep));

    /// <summary>Adds a quad, unless it is outside the screen or its mask. In that case its texture needn't even be loaded.</summary>
    private void Add(Texture? texture, in UIVertex a, in UIVertex b, in UIVertex c, in UIVertex d)
    {
        Vector2 min = Vector2.Min(Vector2.Min(a.Position, b.Position), Vector2.Min(c.Position, d.Position));
        Vector2 max = Vector2.Max(Vector2.Max(a.Position, b.Position), Vector2.Max(c.Position, d.Position));
        Box clip = _masks[Mask].Clip;
        if (max.X <= clip.X || max.Y <= clip.Y || min.X >= clip.Right || min.Y >= clip.Top)
            return;
        if (Count + 4 > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        if (_runs.Count == 0 || _runs[^1].Mask != Mask || (texture != null && _runs[^1].Texture != null && _runs[^1].Texture != texture))
            _runs.Add(new UIRun(texture, Mask, Count / 4, 0));
        UIRun run = _runs[^1];
        _runs[^1] = run with { Texture = run.Texture ?? texture, Count = run.Count + 1 };
        _vertices[Count] = a;
        _vertices[Count + 1] = b;
        _vertices[Count + 2] = c;
        _vertices[Count + 3] = d;
        Count += 4;
    }

    private uint Pack(Color color)
    {
        float alpha = Maths.Clamp01(color.A * Alpha);
        return Part(color.R * alpha) | Part(color.G * alpha) << 8 | Part(color.B * alpha) << 16 | Part(alpha) << 24;

        static uint Part(float value) => (uint)(Maths.Clamp01(value) * 255 + 0.5f);
    }
}
