/*
 * Provides a box-shaped collider by resizing one reused solver shape to its size times the given
 * scale.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class BoxCollider : Collider
{
    private readonly BoxShape _shape = new(1);

    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = Vector3.One;

    private protected override void Shape(Vector3 scale, List<RigidBodyShape> shapes)
    {
        // Zero or negative sides become 0.001, so the box keeps a volume.
        _shape.Size = Vector3.Max(Size * scale, new Vector3(0.001f)).ToSolver();
        shapes.Clear();
        shapes.Add(_shape);
    }
}
