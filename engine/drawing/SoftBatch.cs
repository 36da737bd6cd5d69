using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A corner of a quad, as the shader reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SoftVertex
{
    public Vector3 Place;
    public Vector2 Texture;

    /// <summary>In linear values.</summary>
    public Vector4 Color;

    /// <summary>The shape, the outline, the radius, and how much the quad brightens what is behind it instead of covering it.</summary>
    public Vector4 Kind;
}

/// <summary>
/// Collects everything with soft edges in a frame: dust, smoke, glow, tracers, trails and marks on the ground. It is drawn in one
/// call, marks on the ground first, then from far to near.
/// </summary>
public sealed class SoftBatch
{
    /// <summary>The drawing order for marks on the ground, which lie below everything else.</summary>
    public const float Ground = 1e6f;

    private SoftVertex[] _vertices = new SoftVertex[4096];
    private float[] _keys = new float[1024];
    private int[] _order = new int[1024];
    private uint[] _indices = new uint[6144];
    private ViewCamera _camera;
    private Vector3 _right, _up, _forward;

    /// <summary>The number of quads in this frame so far.</summary>
    public int Count { get; private set; }

    internal ReadOnlySpan<SoftVertex> Vertices => _vertices.AsSpan(0, Count * 4);

    /// <summary>The indices of all triangles, in the order made by <see cref="Sort"/>.</summary>
    internal ReadOnlySpan<uint> Sorted => _indices.AsSpan(0, Count * 6);

    /// <summary>Adds a ball of dust or smoke.</summary>
    /// <param name="turn">Its rotation in degrees.</param>
    /// <param name="outline">Any number; chooses one of four outlines.</param>
    /// <param name="light">Above 0 it is bright without light from outside, like fire.</param>
    public void Puff(Vector3 centre, float radius, Color color, float turn = 0, int outline = 0, float light = 0) =>
        Facing(centre, radius, radius, turn, SoftShape.Puff, color, light, outline & 3);

    /// <summary>Adds a round glow. A strength above 1 is dazzling.</summary>
    public void Halo(Vector3 centre, float radius, Color color, float strength = 1) =>
        Facing(centre, radius, radius, 0, SoftShape.Halo, color, 1, 0, strength);

    /// <summary>Adds a line of light, for tracers and sparks. It always faces the camera.</summary>
    public void Streak(Vector3 tail, Vector3 head, float width, Color color, float strength = 1)
    {
        Vector3 along = head - tail, side = Vector3.Cross(along, (head + tail) / 2 - _camera.Eye).Normalized() * (width / 2);
        Quad(tail - side, tail + side, head + side, head - side, color, SoftShape.Streak, 1, strength: strength);
    }

    /// <summary>Adds a soft shadow on the ground. The sizes are halves and include the soft edge.</summary>
    public void Shade(Vector3 centre, Vector3 forward, Vector3 normal, Vector2 halfSize, float darkness = 0.45f) =>
        Decal(centre, forward, normal, halfSize, new Color(0.10f, 0.12f, 0.24f, darkness), SoftShape.Shade);

    /// <summary>Adds a flat mark on the ground.</summary>
    /// <param name="add">1 to brighten the ground instead of covering it.</param>
    public void Decal(Vector3 centre, Vector3 forward, Vector3 normal, Vector2 halfSize, Color color, SoftShape shape, float add = 0)
    {
        Vector3 side = Vector3.Cross(normal, forward).Normalized(), along = Vector3.Cross(side, normal).Normalized();
        (side, along, centre) = (side * halfSize.X, along * halfSize.Y, centre + normal * 0.04f);
        Quad(centre - side - along, centre + side - along, centre + side + along, centre - side + along, color, shape, add, Ground);
    }

    /// <summary>Adds a part of a flat ring, for example behind a turning blade. Its inner and outer edges are soft.</summary>
    /// <param name="from">Degrees about the normal, like <paramref name="to"/>; 0 is forward.</param>
    /// <param name="order"><see cref="Ground"/> if it lies on the ground.</param>
    public void Arc(Vector3 centre, Vector3 forward, Vector3 normal, float inner, float outer, float from, float to, Color begin, Color end,
        float add = 0, float order = 0)
    {
        const float degreesPerPiece = 12;
        int pieces = Math.Max(1, (int)MathF.Ceiling(Math.Abs(to - from) / degreesPerPiece));
        Vector3 side = Vector3.Cross(normal, forward).Normalized(), ahead = Vector3.Cross(side, normal);
        Vector3 last = Way(0);
        for (int i = 1; i <= pieces; i++)
        {
            Vector3 next = Way(i);
            Quad(centre + last * inner, centre + last * outer, centre + next * outer, centre + next * inner,
                Color.Lerp(begin, end, (i - 1f) / pieces), Color.Lerp(begin, end, (float)i / pieces), SoftShape.Plain, add, order);
            last = next;
        }

        Vector3 Way(int piece)
        {
            (float sin, float cos) = MathF.SinCos(Maths.LerpFree(from, to, (float)piece / pieces) * Maths.DegToRad);
            return side * sin + ahead * cos;
        }
    }

    /// <summary>Adds any quad, visible from both sides. Its texture coordinates are (-1, -1), (1, -1), (1, 1), (-1, 1).</summary>
    /// <param name="add">0 to cover what is behind it, 1 to brighten it.</param>
    /// <param name="order">Of quads at the same distance, the one with the higher number is drawn earlier.</param>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color, SoftShape shape, float add = 0, float order = 0,
        float strength = 1) => Quad(a, b, c, d, color, color, shape, add, order, strength);

    /// <summary>Adds a quad with one colour at its beginning (a, b) and another at its end.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color begin, Color end, SoftShape shape,
        float add, float order, float strength = 1)
    {
        float distance = Vector3.Distance((a + c) / 2, _camera.Eye);
        Vector4 first = new(LinearColor.From(begin) * strength, begin.A), last = new(LinearColor.From(end) * strength, end.A);
        Vector4 kind = new((float)shape, 0, 0.3f, add);
        Span<SoftVertex> quad = Next(distance + order);
        quad[0] = new SoftVertex { Place = a, Texture = new(-1, -1), Color = first, Kind = kind };
        quad[1] = new SoftVertex { Place = b, Texture = new(1, -1), Color = first, Kind = kind };
        quad[2] = new SoftVertex { Place = c, Texture = new(1, 1), Color = last, Kind = kind };
        quad[3] = new SoftVertex { Place = d, Texture = new(-1, 1), Color = last, Kind = kind };
    }

    internal void Begin(in ViewCamera camera)
    {
        Count = 0;
        _camera = camera;
        (_right, _up, _forward) = (camera.Right, camera.Up, camera.Forward);
    }

    /// <summary>Sorts the quads from far to near; marks on the ground come first.</summary>
    internal void Sort()
    {
        for (int i = 0; i < Count; i++)
            _order[i] = i;
        Array.Sort(_keys, _order, 0, Count);
        for (int i = 0; i < Count; i++)
        {
            uint first = (uint)_order[i] * 4;
            Span<uint> six = _indices.AsSpan(i * 6, 6);
            six[0] = first;
            six[1] = first + 1;
            six[2] = first + 2;
            six[3] = first;
            six[4] = first + 2;
            six[5] = first + 3;
        }
    }

    private void Facing(Vector3 centre, float wide, float high, float turn, SoftShape shape,
        Color color, float add, int outline, float strength = 1)
    {
        Vector3 at = centre - _camera.Eye;
        float depth = Vector3.Dot(at, _forward);
        if (depth < -wide || color.A <= 0.002f)
            return;
        (float sin, float cos) = MathF.SinCos(turn * Maths.DegToRad);
        Vector3 x = (_right * cos + _up * sin) * wide, y = (_up * cos - _right * sin) * high;
        Vector4 linear = new(LinearColor.From(color) * strength, color.A), kind = new((float)shape, outline, wide, add);
        Span<SoftVertex> quad = Next(depth);
        quad[0] = new SoftVertex { Place = centre - x - y, Texture = new(-1, -1), Color = linear, Kind = kind };
        quad[1] = new SoftVertex { Place = centre + x - y, Texture = new(1, -1), Color = linear, Kind = kind };
        quad[2] = new SoftVertex { Place = centre + x + y, Texture = new(1, 1), Color = linear, Kind = kind };
        quad[3] = new SoftVertex { Place = centre - x + y, Texture = new(-1, 1), Color = linear, Kind = kind };
    }

    private Span<SoftVertex> Next(float distance)
    {
        if (Count == _keys.Length)
        {
            Array.Resize(ref _keys, Count * 2);
            Array.Resize(ref _order, Count * 2);
            Array.Resize(ref _indices, Count * 12);
            Array.Resize(ref _vertices, Count * 8);
        }
        _keys[Count] = -distance;
        return _vertices.AsSpan(Count++ * 4, 4);
    }
}
