using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A collider's shape at its place within a rigid body.</summary>
internal sealed class BodyPart(Collider owner, RigidBodyShape shape) : TransformedShape(shape, JVector.Zero, JMatrix.Identity)
{
    public Collider Owner { get; } = owner;

    public void Sit((Vector3 Place, Quaternion Turn) seat) =>
        (Translation, Transformation) = (seat.Place.ToSolver(), JMatrix.CreateFromQuaternion(seat.Turn.ToSolver()));
}
