using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A triangle whose edges belong to it, so that no ray passes between two neighbours.</summary>
internal sealed class MeshTriangle(TriangleMesh mesh, int index) : TriangleShape(mesh, index)
{
    private const float Overhang = 1e-4f;

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        normal = default;
        lambda = 0;
        ref readonly TriangleMesh.Triangle triangle = ref Mesh.Indices[Index];
        JVector a = Mesh.Vertices[triangle.IndexA], ab = Mesh.Vertices[triangle.IndexB] - a, ac = Mesh.Vertices[triangle.IndexC] - a;
        JVector p = JVector.Cross(direction, ac);
        float area = JVector.Dot(ab, p);
        // The ray comes from behind or runs along the surface.
        if (area <= 0)
            return false;
        JVector gap = origin - a, q = JVector.Cross(gap, ab);
        float u = JVector.Dot(gap, p) / area, v = JVector.Dot(direction, q) / area;
        if (u < -Overhang || v < -Overhang || u + v > 1 + Overhang)
            return false;
        lambda = JVector.Dot(ac, q) / area;
        normal = triangle.Normal;
        return lambda >= 0;
    }
}
