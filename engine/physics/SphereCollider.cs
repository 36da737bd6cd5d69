using System.Numerics;
using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>A sphere. If its object is scaled unevenly, the largest scale counts.</summary>
public sealed class SphereCollider : Collider
{
    private readonly SphereShape _shape = new(1);

    public float Radius
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = 0.5f;

    private protected override void Shape(Vector3 scale, List<RigidBodyShape> shapes)
    {
        _shape.Radius = Math.Max(0.001f, Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
        shapes.Clear();
        shapes.Add(_shape);
    }
}
