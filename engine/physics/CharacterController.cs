using System.Numerics;

namespace Engine;

/// <summary>
/// Something that is driven, not pushed: a capsule whose pivot stands on the ground. It is found by queries like any collider.
/// Horizontal and vertical motion are resolved apart: first the whole horizontal distance along walkable ground, then the
/// vertical part down to the first contact, without sliding. So a slope costs no speed, however hard the thing falls.
/// </summary>
public sealed class CharacterController : CapsuleCollider
{
    /// <summary>Ground steeper than this is a wall.</summary>
    public float MaxSlope { get; set; } = 50;

    /// <summary>Edges up to this height are driven over.</summary>
    public float StepHeight { get; set; } = 0.3f;

    /// <summary>Stood on the ground after the last move.</summary>
    public bool IsGrounded { get; private set; }

    /// <summary>What the last move really achieved, a second; 0 after being switched on.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Moves by a displacement in metres, as far as the world allows. Takes <see cref="Time.Delta"/> as its time.</summary>
    public void Move(Vector3 displacement) => throw new NotImplementedException();
}
