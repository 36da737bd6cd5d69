using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A vertex in 24 bytes. The fourth byte of the normal contains the part's number, plus 64 if it glows.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal struct ModelVertex
{
    public Vector3 Place;
    public sbyte NormalX, NormalY, NormalZ, Part;
    public ushort Red, Green, Blue, Open;
}

/// <summary>
/// All triangles of a model. Glowing ones are last, so that shadows can leave them out. A triangle is visible from the side to
/// which (b - a) x (c - a) points.
/// </summary>
internal sealed class ModelMesh(ModelVertex[] vertices, int[] indices, int painted, PartBounds[] parts)
{
    public const int GlowBit = 64;

    public ModelVertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;

    /// <summary>The number of indices that belong to triangles without a glow.</summary>
    public int Painted { get; } = painted;

    public PartBounds[] Parts { get; } = parts;

    public (Vector3 Min, Vector3 Max) Bounds(Matrix4x4[] poses)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly ModelVertex vertex in Vertices.AsSpan())
        {
            Vector3 place = Vector3.Transform(vertex.Place, poses[vertex.Part & (GlowBit - 1)]);
            min = Vector3.Min(min, place);
            max = Vector3.Max(max, place);
        }
        return Vertices.Length > 0 ? (min, max) : (Vector3.Zero, Vector3.Zero);
    }
}

/// <summary>A sphere that contains one part, in that part's own space.</summary>
internal readonly record struct PartBounds(Vector3 Centre, float Radius);
