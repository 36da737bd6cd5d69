using System.Numerics;

namespace Engine;

/// <summary>
/// A wheel below a <see cref="RigidBody"/>: a ray with a spring, a damper and a tyre. Its object is where the wheel's middle
/// is when the spring is pressed together; from there it hangs down by its travel.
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

    /// <summary>Metres the wheel can hang down.</summary>
    public float Travel { get; set; } = 0.3f;

    /// <summary>Newtons a metre.</summary>
    public float Spring { get; set; } = 35_000;

    /// <summary>Newtons for a metre a second.</summary>
    public float Damper { get; set; } = 4_500;

    /// <summary>Degrees to the right.</summary>
    public float SteerAngle { get; set; }

    /// <summary>Newton metres; backwards below 0.</summary>
    public float MotorTorque { get; set; }

    public TyreGrip ForwardGrip { get; set; } = new(0.4f, 1, 0.8f, 0.5f, 1);

    public TyreGrip SidewaysGrip { get; set; } = new(0.2f, 1, 0.5f, 0.75f, 1);

    public bool IsGrounded { get; private set; }

    /// <summary>Turns a minute.</summary>
    public float Rpm => _spin * 60 / MathF.Tau;

    /// <summary>How finely the wheel's turning is worked out within a step, below a speed in metres a second and above it.</summary>
    public void SetSubsteps(float speed, int below, int above) => _substeps = (speed, Math.Max(1, below), Math.Max(1, above));

    /// <summary>Where its picture belongs.</summary>
    public void GetPose(out Vector3 position, out Quaternion rotation)
    {
        position = Transform.Position - Transform.Up * _hang;
        rotation = Transform.Rotation * Maths.Euler(_turn * Maths.RadToDeg, SteerAngle, 0);
    }

    /// <summary>Works out what the wheel does to the body. All of them look first, then all push, or the first would throw the others off.</summary>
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
            // No tyre pushes back farther than to a standstill, and a turning body is stopped by less than a sliding one.
            float hold = Math.Min(SidewaysGrip.At(sliding / Math.Max(1, Math.Abs(rolling))) * load * Time.FixedDelta, Math.Abs(sliding) * load / Gravity / 3);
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

    /// <summary>Turns the wheel for a step and returns the impulse by which it drives the body ahead.</summary>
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
