using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// A collision shape of triangles, for roads and other fixed things. Each is solid only from the side to which (b − a) × (c − a)
/// points. It is never part of a rigid body.
/// </summary>
public sealed class MeshCollider : Collider
{
    private Vector3[] _vertices = [];
    private int[] _triangles = [];
    private Vector3 _scale;

    private protected override bool CanJoinBody => false;

    /// <summary>Replaces all triangles. The data is copied.</summary>
    public void SetMesh(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> triangles)
    {
        _vertices = vertices.ToArray();
        _triangles = triangles.ToArray();
        _scale = default;
        Reshape();
    }

    private protected override void Shape(Vector3 scale, List<RigidBodyShape> shapes)
    {
        if (scale == _scale)
            return;
        _scale = scale;
        shapes.Clear();
        var corners = new JVector[_vertices.Length];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = (_vertices[i] * scale).ToSolver();
        var mesh = new TriangleMesh(corners, _triangles, true);
        shapes.Capacity = mesh.Indices.Length;
        for (int i = 0; i < mesh.Indices.Length; i++)
            shapes.Add(new MeshTriangle(mesh, i));
    }
}
