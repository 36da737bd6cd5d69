using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Triangles, solid from outside only: where (b − a) × (c − a) points. They go where the object goes, but never become part
/// of a body. Triangles without an area are left out.
/// </summary>
public sealed class MeshCollider : Collider
{
    private Vector3[] _vertices = [];
    private int[] _triangles = [];
    private Vector3 _scale;

    private protected override bool CanJoinBody => false;

    /// <summary>Replaces the triangles at once; the spans are copied.</summary>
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
