using System.Numerics;
using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>A cylinder with round ends, upright along the object's y axis.</summary>
public class CapsuleCollider : Collider
{
    private readonly CapsuleShape _shape = new(1, 1);

    public float Radius
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = 0.5f;

    /// <summary>The length including the round ends.</summary>
    public float Height
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = 2;

    private protected override void Shape(Vector3 scale, List<RigidBodyShape> shapes)
    {
        _shape.Radius = Math.Max(0.001f, Radius * Math.Max(scale.X, scale.Z));
        _shape.Length = Math.Max(0, Height * scale.Y - 2 * _shape.Radius);
        shapes.Clear();
        shapes.Add(_shape);
    }
}
