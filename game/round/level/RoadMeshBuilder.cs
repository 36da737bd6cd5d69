using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>
/// Builds the mesh of a road: a slab along a path. Each point of the path gives eight vertices, so that the top, the sides and
/// the underside have sharp edges. The buffers are reused for every road.
/// </summary>
internal sealed class RoadMeshBuilder
{
    private const int PerStep = 8;

    private static readonly int[] TopMap = [0, 8, 1, 1, 8, 9];
    private static readonly int[] SideMap = [4, 6, 14, 12, 4, 14, 5, 15, 7, 13, 15, 5];
    private static readonly int[] UndersideMap = [11, 10, 3, 3, 10, 2];

    private MeshVertex[] _vertices = [];
    private Vector3[] _places = [];
    private int[] _indices = [];
    private int _vertexCount;
    private int _segments;

    public ReadOnlySpan<Vector3> Places => _places.AsSpan(0, _vertexCount);

    public ReadOnlySpan<int> TopIndices => _indices.AsSpan(0, _segments * TopMap.Length);

    /// <param name="toSector">Transforms world space into the space of the sector's root, which the mesh uses.</param>
    /// <param name="near">Metres right of the path, measured horizontally, where the slab begins.</param>
    /// <param name="far">Metres right of the path where the slab ends.</param>
    /// <param name="up">Metres from the path up to the slab's top.</param>
    public void Build(VertexPath path, in Matrix4x4 toSector, float near, float far, float up, float thickness)
    {
        _vertexCount = path.Count * PerStep;
        _segments = Math.Max(0, path.Count - 1);
        if (_vertices.Length < _vertexCount)
        {
            _vertices = new MeshVertex[_vertexCount];
            _places = new Vector3[_vertexCount];
            _indices = new int[_segments * (TopMap.Length + SideMap.Length + UndersideMap.Length)];
        }

        for (int i = 0; i < path.Count; i++)
        {
            Vector3 middle = Vector3.Transform(path.GetPoint(i), toSector) + Maths.Up * up;
            // Left at its length on purpose, which is below 1 on a slope: so the road is equally wide everywhere when seen from above.
            Vector3 right = Vector3.TransformNormal(Vector3.Cross(Maths.Up, path.GetTangent(i)), toSector);
            AddStep(i * PerStep, middle + right * near, middle + right * far, right, thickness, path.GetTime(i));
        }
        AddIndices();
    }

    public void Fill(DynamicMesh mesh) => mesh.Fill(
        _vertices.AsSpan(0, _vertexCount), _indices.AsSpan(0, _segments * (TopMap.Length + SideMap.Length + UndersideMap.Length)),
        _segments * TopMap.Length, _segments * SideMap.Length, _segments * UndersideMap.Length);

    private void AddStep(int first, Vector3 left, Vector3 right, Vector3 side, float thickness, float time)
    {
        Vector3 down = Maths.Up * thickness;
        Set(first, left, Maths.Up, new Vector2(0, time));
        Set(first + 1, right, Maths.Up, new Vector2(1, time));
        Set(first + 2, left - down, -Maths.Up, Vector2.Zero);
        Set(first + 3, right - down, -Maths.Up, Vector2.Zero);
        Set(first + 4, left, -side, Vector2.Zero);
        Set(first + 5, right, side, Vector2.Zero);
        Set(first + 6, left - down, -side, Vector2.Zero);
        Set(first + 7, right - down, side, Vector2.Zero);
    }

    private void Set(int index, Vector3 place, Vector3 normal, Vector2 texture)
    {
        _vertices[index] = new MeshVertex(place, normal, texture);
        _places[index] = place;
    }

    private void AddIndices()
    {
        int at = 0;
        foreach (int[] map in (ReadOnlySpan<int[]>)[TopMap, SideMap, UndersideMap])
        {
            for (int segment = 0; segment < _segments; segment++)
            {
                foreach (int offset in map)
                    _indices[at++] = segment * PerStep + offset;
            }
        }
    }
}
