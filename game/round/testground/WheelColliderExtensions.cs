using System.Numerics;
using Engine;

namespace Game.Client.Vehicle;

public static class WheelColliderExtensions
{
    /// <summary>Moves a wheel's picture to where the physics has the wheel.</summary>
    public static void UpdateTransform(this WheelCollider collider, Transform transform)
    {
        collider.GetPose(out Vector3 position, out Quaternion rotation);
        transform.SetPose(position, rotation);
    }

    /// <summary>The speed of the tyre's surface in metres per second.</summary>
    public static float GetLinearRotationSpeed(this WheelCollider collider) => collider.Radius * MathF.Tau * collider.Rpm / 60;

    public static void SetSidewaysExtremumSlip(this WheelCollider collider, float slip) =>
        collider.SidewaysGrip = collider.SidewaysGrip with { ExtremumSlip = slip };

    public static void SetSidewaysStiffness(this WheelCollider collider, float stiffness) =>
        collider.SidewaysGrip = collider.SidewaysGrip with { Stiffness = stiffness };
}
