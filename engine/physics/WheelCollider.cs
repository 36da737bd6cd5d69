using System.Numerics;

namespace Engine;

/// <summary>
/// A sprung wheel below a <see cref="RigidBody"/>. Its object is where the wheel is when the spring is fully compressed; from
/// there the wheel can hang down.
/// </summary>
public sealed class WheelCollider : Component
{
    private const float Gravity = 9.81f;

    private RigidBody? _body;
    private Collider? _hull;
    private float _spin, _turn, _hang;
    private Vector3 _push, _touch;
    private (float Speed, int Below, int Above) _substeps = (5, 5, 5);

    public float Radius { get; set; } = 0.5f;

    public float Mass { get; set; } = 20;

    /// <summary>Metres by which the wheel can hang down.</summary>
    public float Travel { get; set; } = 0.3f;

    /// <summary>The spring's strength in newtons per metre.</summary>
    public float Spring { get; set; } = 35_000;

    /// <summary>The damping in newtons for a speed of one metre per second.</summary>
    public float Damper { get; set; } = 4_500;

    /// <summary>The steering angle in degrees, positive to the right.</summary>
    public float SteerAngle { get; set; }

    /// <summary>The motor's torque in newton metres; negative to drive backwards.</summary>
    public float MotorTorque { get; set; }

    public TyreGrip ForwardGrip { get; set; } = new(0.4f, 1, 0.8f, 0.5f, 1);

    public TyreGrip SidewaysGrip { get; set; } = new(0.2f, 1, 0.5f, 0.75f, 1);

    public bool IsGrounded { get; private set; }

    /// <summary>The wheel's rotations per minute.</summary>
    public float Rpm => _spin * 60 / MathF.Tau;

    /// <summary>Sets into how many smaller steps each physics step is divided, below a speed in metres per second and above it.</summary>
    public void SetSubsteps(float speed, int below, int above) => _substeps = (speed, Math.Max(1, below), Math.Max(1, above));

    /// <summary>The place where the wheel's picture should be.</summary>
    public void GetPose(out Vector3 position, out Quaternion rotation)
    {
        position = Transform.Position - Transform.Up * _hang;
        rotation = Transform.Rotation * Maths.Euler(_turn * Maths.RadToDeg, SteerAngle, 0);
    }

    /// <summary>
    /// Calculates the forces of the wheel. They are applied when all wheels have been calculated, so that these don't influence
    /// each other.
    /// </summary>
    internal void Look()
    {
        _push = default;
        if (_body is not { IsActiveAndEnabled: true } body || _hull == null)
            return;
        Vector3 up = Transform.Up, top = Transform.Position;
        IsGrounded = Physics.FindGround(_hull, top, -up, Travel + Radius, out Vector3 normal, out float distance);
        if (IsGrounded)
        {
            Vector3 touch = top - up * distance, speed = body.VelocityAt(touch);
            float load = Math.Max(0, Spring * (Travel + Radius - distance) - Damper * Vector3.Dot(speed, normal));
            Vector3 side = Vector3.Cross(normal, (Transform.Rotation * Maths.Euler(0, SteerAngle, 0)).Rotate(Vector3.UnitZ)).Normalized();
            Vector3 ahead = Vector3.Cross(side, normal);
            float rolling = Vector3.Dot(speed, ahead), sliding = Vector3.Dot(speed, side);
            // Grip can stop the sideways sliding but not reverse it. A rotating body needs less force than a sliding one.
            float grip = SidewaysGrip.At(sliding / Math.Max(1, Math.Abs(rolling)));
            float hold = Math.Min(grip * load * Time.FixedDelta, Math.Abs(sliding) * load / Gravity / 3);
            (_push, _touch) = (up * (load * Time.FixedDelta) + ahead * Roll(rolling, load) - side * (Math.Sign(sliding) * hold), touch);
        }
        else
            Roll(0, 0);
        _hang = Math.Clamp(IsGrounded ? distance - Radius : Travel, 0, Travel);
        _turn = (_turn + _spin * Time.FixedDelta) % MathF.Tau;
    }

    internal void Push()
    {
        if (_push != default)
            _body!.AddImpulseAt(_push, _touch);
    }

    protected internal override void OnEnabled()
    {
        _body = Object.GetInParents<RigidBody>();
        _hull = _body?.Object.GetInChildren<Collider>();
        if (_hull == null)
            Log.Error($"the wheel {Name} has no body with a collider above it");
        Solver.Add(this);
    }

    protected internal override void OnDisabled()
    {
        Solver.Remove(this);
        IsGrounded = false;
    }

    /// <summary>Updates the wheel's rotation and returns the impulse that drives the body forwards.</summary>
    private float Roll(float speed, float load)
    {
        int count = Math.Abs(speed) < _substeps.Speed ? _substeps.Below : _substeps.Above;
        float time = Time.FixedDelta / count, inertia = Mass * Radius * Radius / 2, sum = 0;
        for (int i = 0; i < count; i++)
        {
            _spin += MotorTorque / inertia * time;
            float slip = _spin * Radius - speed;
            float most = Math.Abs(slip) * inertia / (Radius * Radius * time);
            float force = Math.Sign(slip) * Math.Min(most, ForwardGrip.At(slip / Math.Max(1, Math.Abs(speed))) * load);
            _spin -= force * Radius / inertia * time;
            sum += force * time;
        }
        return sum;
    }
}
