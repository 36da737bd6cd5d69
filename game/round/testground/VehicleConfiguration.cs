using Engine;

namespace Game.Client.Vehicle;

/// <summary>The parts and settings from which a <see cref="VehicleBehaviour"/> is set up.</summary>
public sealed class VehicleConfiguration : Component
{
    public VehicleMovementConfig MovementConfig { get; set; } = new();

    public VehicleVisualConfig VisualConfig { get; set; } = new();

    public WheelConfiguration[] Wheels { get; set; } = [];

    public RigidBody Rigidbody { get; set; } = null!;

    public Collider BodyCollider { get; set; } = null!;

    /// <summary>The part that leans on the springs.</summary>
    public Transform BodyTransform { get; set; } = null!;

    /// <summary>Shown while the nitro boost is on.</summary>
    public SceneObject? NitroEffect { get; set; }

    public IReadOnlyList<WheelCollider> FrontWheelColliders => CollidersOf(isFront: true);

    public IReadOnlyList<WheelCollider> RearWheelColliders => CollidersOf(isFront: false);

    public WheelMovementConfig GetWheelMovementConfig(WheelLocation location) =>
        location.IsFront() ? MovementConfig.FrontWheelsMovement : MovementConfig.RearWheelsMovement;

    private WheelCollider[] CollidersOf(bool isFront) =>
        [.. Wheels.Where(wheel => wheel.WheelLocation.IsFront() == isFront).Select(wheel => wheel.WheelCollider)];
}
