namespace Engine;

/// <summary>Holds the body on its object fast to another one, or to the world, until the pull is too strong.</summary>
public sealed class BreakableJoint : Component
{
    public RigidBody? ConnectedBody { get; set; }

    /// <summary>Newtons.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    /// <summary>Told once, after the fixed step in which it broke.</summary>
    public Action? Broken { get; set; }
}
