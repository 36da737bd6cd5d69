/*
 * Turns the raw velocity of a rigid body into smoothed speeds along and across the vehicle, and
 * into accelerations. Setup must supply the body before anything else is used. Simulate then runs
 * once per physics step, and its results stay unchanged until the next one, so code that runs per
 * frame can read them at any time. GetSidewaysSpeedAtPosition is the exception: it asks the body
 * directly and isn't smoothed.
 */
using System.Numerics;
using Engine;

namespace Game.Client.Vehicle;

/// <summary>Measures how a vehicle really moves, smoothed. Units are metres, seconds and radians.</summary>
public sealed class VehicleDynamics : Component
{
    private const float SpeedThreshold = 0.05f;
    private const float AccelerationThreshold = 0.1f;
    private const float VelocityRate = 25;
    private const float AccelerationRate = 20;

    private RigidBody _body = null!;
    private float _previousForwardSpeed;
    private float _previousSidewaysSpeed;

    public Vector3 InstantGlobalVelocity { get; private set; }

    public Vector3 GlobalVelocity { get; private set; }

    /// <summary>The horizontal velocity: x and z in world space.</summary>
    public Vector2 GlobalVelocity2d { get; private set; }

    public float Speed2d { get; private set; }

    /// <summary>The speed along the vehicle; negative backwards.</summary>
    public float ForwardSpeed { get; private set; }

    public float AbsForwardSpeed { get; private set; }

    /// <summary>The speed across the vehicle; negative to the left.</summary>
    public float SidewaysSpeed { get; private set; }

    public float AbsSidewaysSpeed { get; private set; }

    /// <summary>The speed of turning about the upright axis.</summary>
    public float AngularSpeed { get; private set; }

    public float AbsAngularSpeed { get; private set; }

    public float ForwardAcceleration { get; private set; }

    public float SidewaysAcceleration { get; private set; }

    /// <summary>
    /// The comparison with exactly zero relies on the threshold that Simulate applies to Speed2d.
    /// </summary>
    public bool IsMoving => Speed2d != 0;

    public Quaternion Rotation => _body.Transform.Rotation;

    public Vector3 Position => _body.Transform.Position;

    /// <summary>
    /// Dropping the height and normalising keeps the direction at full length on a slope, so speeds
    /// aren't understated there.
    /// </summary>
    private Vector3 FlatForward => (_body.Transform.Forward with { Y = 0 }).Normalized();

    public void Setup(RigidBody body) => _body = body;

    public void Simulate(float dt)
    {
        // This comes before the speeds are renewed, so it compares the last two finished steps and
        // lags one step behind.
        ForwardAcceleration = Accelerate(ForwardAcceleration, ForwardSpeed, _previousForwardSpeed, dt);
        SidewaysAcceleration = Accelerate(SidewaysAcceleration, SidewaysSpeed, _previousSidewaysSpeed, dt);
        (_previousForwardSpeed, _previousSidewaysSpeed) = (ForwardSpeed, SidewaysSpeed);

        InstantGlobalVelocity = _body.Velocity;
        GlobalVelocity = Maths.Lerp(GlobalVelocity, InstantGlobalVelocity, VelocityRate * dt);
        GlobalVelocity2d = new Vector2(GlobalVelocity.X, GlobalVelocity.Z);
        Speed2d = VehicleMath.Threshold(GlobalVelocity2d.Length(), SpeedThreshold);

        // Splits the velocity into a part along the vehicle and a rest across it. Facing along z
        // with a velocity of (3, -2, 4), the part along is 4 and the rest, without its height, is
        // 3. Lengths have no sign, so the dot products below restore it.
        Vector3 forward = FlatForward, along = Maths.Project(GlobalVelocity, forward);
        AbsForwardSpeed = VehicleMath.Threshold(along.Length(), SpeedThreshold);
        ForwardSpeed = Vector3.Dot(GlobalVelocity, forward) < 0 ? -AbsForwardSpeed : AbsForwardSpeed;
        AbsSidewaysSpeed = VehicleMath.Threshold(((GlobalVelocity - along) with { Y = 0 }).Length(), SpeedThreshold);
        SidewaysSpeed = Vector3.Dot(GlobalVelocity, _body.Transform.Right) < 0 ? -AbsSidewaysSpeed : AbsSidewaysSpeed;

        // The body reports degrees, while the limits compared with this are in radians.
        AngularSpeed = _body.AngularVelocity.Y * Maths.DegToRad;
        AbsAngularSpeed = Math.Abs(AngularSpeed);
    }

    /// <summary>How fast a point of the vehicle moves sideways.</summary>
    public float GetSidewaysSpeedAtPosition(Vector3 point)
    {
        // Includes the vehicle's turning, so the rear wheels can slide while the middle hardly
        // does.
        Vector3 velocity = _body.VelocityAt(point);
        return ((velocity - Maths.Project(velocity, FlatForward)) with { Y = 0 }).Length();
    }

    /// <summary>
    /// Needs a dt above zero. If the speed goes from 10 to 10.2 in 0.02 seconds, the raw value is
    /// 10; the smoothing takes 0.4 of the way, so a previous 0 becomes 4.
    /// </summary>
    private static float Accelerate(float acceleration, float speed, float previousSpeed, float dt) =>
        VehicleMath.Threshold(Maths.Lerp(acceleration, (speed - previousSpeed) / dt, AccelerationRate * dt), AccelerationThreshold);
}
