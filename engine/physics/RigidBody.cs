using System.Numerics;

namespace Engine;

/// <summary>
/// An object that the solver moves, with the colliders on it and below it. Kinematic, it goes where its transform is put
/// and pushes what is loose. Writing the transform moves the body; its picture is drawn between the last two steps.
/// </summary>
public sealed class RigidBody : Component
{
    public float Mass { get; set; } = 1;

    public bool IsKinematic { get; set; }

    public bool HasGravity { get; set; } = true;

    /// <summary>Keeps its rotation whatever hits it.</summary>
    public bool IsUpright { get; set; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; set; }

    public float AngularDrag { get; set; } = 0.05f;

    /// <summary>In the object's own space; none takes the colliders' centre.</summary>
    public Vector3? CenterOfMass { get; set; }

    /// <summary>The greatest speed at which overlapping things are pushed apart.</summary>
    public float MaxSeparationSpeed { get; set; } = 10;

    public Vector3 Velocity { get; set; }

    /// <summary>Degrees a second about each axis of the world.</summary>
    public Vector3 AngularVelocity { get; set; }

    public Vector3 VelocityAt(Vector3 point) => throw new NotImplementedException();

    /// <summary>Newtons during the next fixed step.</summary>
    public void AddForce(Vector3 force) => throw new NotImplementedException();

    public void AddForceAt(Vector3 force, Vector3 point) => throw new NotImplementedException();

    public void AddTorque(Vector3 torque) => throw new NotImplementedException();

    /// <summary>Whatever the mass, during the next fixed step.</summary>
    public void AddAcceleration(Vector3 acceleration) => throw new NotImplementedException();

    /// <summary>A blow: changes the velocity at once by impulse / mass.</summary>
    public void AddImpulse(Vector3 impulse) => throw new NotImplementedException();
}
