using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

[StructLayout(LayoutKind.Sequential)]
public struct MeshVertex(Vector3 place, Vector3 normal, Vector2 texture)
{
    public Vector3 Place = place;
    public Vector3 Normal = normal;
    public Vector2 Texture = texture;
}

/// <summary>
/// A mesh that is built while the game runs, such as a road, and can be filled again. Light is calculated at the vertices, so
/// large surfaces need one every few metres. A triangle is visible from the side to which (b - a) x (c - a) points.
/// </summary>
public sealed class DynamicMesh : IDisposable
{
    private readonly List<(int First, int Count)> _parts = [];
    private MeshVertex[] _vertices = [];
    private int[] _indices = [];

    public int VertexCount { get; private set; }

    public int IndexCount { get; private set; }

    public Vector3 Min { get; private set; }

    public Vector3 Max { get; private set; }

    public ReadOnlySpan<MeshVertex> Vertices => _vertices.AsSpan(0, VertexCount);

    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, IndexCount);

    internal IReadOnlyList<(int First, int Count)> Parts => _parts;

    internal MeshBuffers? Buffers { get; set; }

    /// <summary>Rises each time that the mesh is filled, so that its copy on the graphics card can be renewed.</summary>
    internal int Version { get; private set; }

    internal bool IsDisposed { get; private set; }

    /// <summary>
    /// Replaces the whole mesh. It can have several parts with different surfaces, given by the number of indices of each.
    /// </summary>
    public void Fill(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<int> indices, params ReadOnlySpan<int> partCounts)
    {
        Keep(ref _vertices, vertices);
        Keep(ref _indices, indices);
        (VertexCount, IndexCount) = (vertices.Length, indices.Length);
        _parts.Clear();
        int first = 0;
        foreach (int count in partCounts)
        {
            _parts.Add((first, count));
            first += count;
        }
        if (partCounts.IsEmpty)
            _parts.Add((0, indices.Length));

        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly MeshVertex vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Place);
            max = Vector3.Max(max, vertex.Place);
        }
        (Min, Max) = vertices.IsEmpty ? default : (min, max);
        Version++;
    }

    public void Dispose()
    {
        IsDisposed = true;
        Buffers?.Release();
        Buffers = null;
    }

    private static void Keep<T>(ref T[] array, ReadOnlySpan<T> values)
    {
        if (array.Length < values.Length)
            array = new T[values.Length];
        values.CopyTo(array);
    }
}
