/*
 * Derives the kart's motion from its controller's velocity, its height and rays cast down onto the
 * road. Simulate refreshes everything once per call: first the road heights, then the tilt that is
 * based on them, then the ascent and the smoothed speeds. KartMovement reads the results to limit
 * acceleration, to switch gravity off on ramps and to launch the kart at their edge. Several
 * values are compared with those of the previous call, so skipping or repeating a call changes
 * them.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Vehicle;

namespace Game.Client.Round;

/// <summary>Measures how the kart really moves: speed, acceleration, slope, ramps.</summary>
public sealed class KartDynamics : KartElement
{
    private const float ScanOffsetForward = 1;
    private const float ScanOffsetUp = 2;
    private const float ScanDistance = 1000;
    private const float SpeedThreshold = 0.05f;
    private const float AccelerationThreshold = 0.1f;

    /// <summary>Motion is smoothed in steps of this many seconds, so that the result doesn't depend on the frame rate.</summary>
    private const float MotionStep = 1 / 60f;

    private KartBehaviour _kart = null!;
    private KartSettings _settings = null!;
    private CharacterController _controller = null!;
    private float _previousHeight;
    private float _previousForwardSpeed;
    private float _previousSidewaysSpeed;
    private Vector3 _previousVelocity;

    /// <summary>
    /// Half the distance between the left and right rays. Setup widens it to the controller's
    /// radius if that is more than 1.
    /// </summary>
    public float ScanOffsetSide { get; private set; } = 1;

    /// <summary>The speed in metres per second, upwards and downwards included.</summary>
    public float Speed { get; private set; }

    public float MaxSpeed => _settings.MaxSpeed;

    /// <summary>
    /// Not clamped: Speed includes vertical movement, so a fast fall can bring it above 1.
    /// </summary>
    public float SpeedRatio => Speed / MaxSpeed;

    public bool IsGrounded => _controller.IsGrounded;

    /// <summary>The road's height in front of the kart and behind it, relative to the kart.</summary>
    public float AltitudeForwardAvg { get; private set; }

    public float AltitudeBackwardAvg { get; private set; }

    public bool IsRamp { get; private set; }

    /// <summary>True in the one frame in which the kart leaves a ramp.</summary>
    public bool IsRampEdge { get; private set; }

    /// <summary>The slope below the kart in degrees; negative when the road rises ahead.</summary>
    public float ForwardTiltAngle { get; private set; }

    /// <summary>How fast the kart last moved upwards, in metres per second. A ramp throws it into the air at this speed.</summary>
    public float AscentUpwardVelocity { get; private set; }

    /// <summary>
    /// Smoothed velocity, which lags behind the controller's; Speed is taken from the controller
    /// without smoothing.
    /// </summary>
    public Vector3 GlobalVelocity { get; private set; }

    /// <summary>
    /// Signed: negative when the kart moves backwards. AbsForwardSpeed holds the same value without
    /// the sign.
    /// </summary>
    public float ForwardSpeed { get; private set; }

    public float AbsForwardSpeed { get; private set; }

    public float SidewaysSpeed { get; private set; }

    public float AbsSidewaysSpeed { get; private set; }

    public float ForwardAcceleration { get; private set; }

    public float SidewaysAcceleration { get; private set; }

    public Vector3 HorizontalForwardDirection => (_kart.Transform.Forward with { Y = 0 }).Normalized();

    public Vector3 HorizontalRightDirection => (_kart.Transform.Right with { Y = 0 }).Normalized();

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        _kart = behaviour;
        _settings = behaviour.KartSettings;
        _controller = behaviour.Controller;
        ScanOffsetSide = Math.Max(ScanOffsetSide, _controller.Radius);
    }

    /// <summary>
    /// The stored height must follow the kart to its new place, or the next call would take a
    /// placement higher up for a fast ascent.
    /// </summary>
    public override void Reset()
    {
        Speed = 0;
        _previousHeight = _kart.Transform.Position.Y;
        AscentUpwardVelocity = 0;
    }

    public void Simulate(float dt)
    {
        Speed = _controller.Velocity.Length();
        ScanAltitude();
        MeasureTilt();
        MeasureAscent(dt);
        Vector3 velocity = _controller.Velocity;
        // A frame of 1/30 s gives 2 steps of 1/60 s, fed with the velocity halfway between the old
        // and the new one and then with the new one. A frame of 1/144 s rounds to 0 and is raised
        // to 1 step, which also prevents a division by zero.
        int steps = Math.Max(1, (int)MathF.Round(dt / MotionStep));
        for (int i = 1; i <= steps; i++)
            MeasureMotion(Vector3.Lerp(_previousVelocity, velocity, i / (float)steps), dt / steps);
        _previousVelocity = velocity;
    }

    /// <summary>
    /// The ray starts 2 above the kart's position, so the altitude is 2 minus the distance: a road
    /// level with the kart gives 0, one that is 0.5 higher gives 0.5. A miss gives an altitude of 2
    /// and no hit.
    /// </summary>
    private static (float altitude, Hit? hit) Scan(Vector3 origin, int mask) =>
        Physics.Raycast(origin, -Maths.Up, ScanDistance, mask, out Hit hit) ? (ScanOffsetUp - hit.Distance, hit) : (ScanOffsetUp, null);

    /// <summary>
    /// A missing hit compares as null and counts as no ramp.
    /// </summary>
    private static bool IsRampHit(Hit? hit) => hit?.Object.Layer == LayersConfig.Ramp.Id;

    private void ScanAltitude()
    {
        int mask = Physics.Mask(LayersConfig.Road.Id, LayersConfig.Ramp.Id);
        Transform kart = _kart.Transform;
        Vector3 origin = kart.Position + Maths.Up * ScanOffsetUp;
        Vector3 forward = kart.Forward * ScanOffsetForward, right = kart.Right * ScanOffsetSide;
        (float frontRight, Hit? frontRightHit) = Scan(origin + forward + right, mask);
        (float frontLeft, Hit? frontLeftHit) = Scan(origin + forward - right, mask);
        AltitudeForwardAvg = (frontRight + frontLeft) * 0.5f;
        AltitudeBackwardAvg = (Scan(origin - forward + right, mask).altitude + Scan(origin - forward - right, mask).altitude) * 0.5f;

        // Both front rays must hit something, and at least one of them a ramp.
        bool isRamp = frontRightHit != null && frontLeftHit != null && (IsRampHit(frontRightHit) || IsRampHit(frontLeftHit));
        // Has to come before IsRamp is overwritten, since it compares the old state with the new
        // one.
        IsRampEdge = IsRamp && !isRamp;
        IsRamp = isRamp;
    }

    private void MeasureTilt()
    {
        float front = AltitudeForwardAvg, back = AltitudeBackwardAvg;
        if (!IsGrounded)
        {
            // In the air the kart tilts like the road where it will land, not like the ramp that it has left.
            int mask = 1 << LayersConfig.Road.Id;
            Vector3 origin = _kart.Transform.Position + Maths.Up * ScanOffsetUp, forward = _kart.Transform.Forward * ScanOffsetForward;
            front = Scan(origin + forward, mask).altitude;
            back = Scan(origin - forward, mask).altitude;
        }
        // The heights are taken 2 apart along the kart. With 0.5 in front and -0.5 behind, the
        // slope is 1 / 2, so the angle is about -26.6 degrees.
        ForwardTiltAngle = -MathF.Atan((front - back) / (2 * ScanOffsetForward)) * Maths.RadToDeg;
    }

    private void MeasureAscent(float dt)
    {
        float height = _kart.Transform.Position.Y;
        // Only a rise updates the value. On level ground or downhill the last one stays, so it is
        // still there when the kart leaves the ramp. A rise of 0.1 in 1/60 s gives 6.
        if (height > _previousHeight)
            AscentUpwardVelocity = (height - _previousHeight) / dt;
        _previousHeight = height;
    }

    private void MeasureMotion(Vector3 velocity, float dt)
    {
        float smoothing = Maths.Clamp01(dt * 20);
        // The accelerations come first, from the speeds that the two preceding steps left behind.
        // They therefore trail the speeds by one step.
        ForwardAcceleration = Accelerate(ForwardAcceleration, ForwardSpeed, _previousForwardSpeed);
        SidewaysAcceleration = Accelerate(SidewaysAcceleration, SidewaysSpeed, _previousSidewaysSpeed);
        _previousForwardSpeed = ForwardSpeed;
        _previousSidewaysSpeed = SidewaysSpeed;

        GlobalVelocity = Maths.Lerp(GlobalVelocity, velocity, dt * 25);
        // The forward direction is horizontal, so this part has no height. The sideways part below
        // must drop its height explicitly, or falling would count as sliding.
        Vector3 along = Maths.Project(GlobalVelocity, HorizontalForwardDirection);
        AbsForwardSpeed = VehicleMath.Threshold(along.Length(), SpeedThreshold);
        ForwardSpeed = Vector3.Dot(GlobalVelocity, HorizontalForwardDirection) > 0 ? AbsForwardSpeed : -AbsForwardSpeed;
        AbsSidewaysSpeed = VehicleMath.Threshold(((GlobalVelocity - along) with { Y = 0 }).Length(), SpeedThreshold);
        SidewaysSpeed = Vector3.Dot(GlobalVelocity, HorizontalRightDirection) > 0 ? AbsSidewaysSpeed : -AbsSidewaysSpeed;

        // Moves the old acceleration a part of the way to the measured one. In a step of 1/60 s
        // that part is a third: from 0, a gain of 0.1 in speed measures 6 and yields 2 before the
        // threshold.
        float Accelerate(float acceleration, float speed, float previousSpeed) => VehicleMath.Validate(
            VehicleMath.Threshold(acceleration + smoothing * ((speed - previousSpeed) / dt - acceleration), AccelerationThreshold));
    }
}
