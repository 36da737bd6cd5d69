using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;
using Game.Client.Vehicle;

namespace Game.Client.Round;

/// <summary>Animates the kart: it follows slopes, leans, steers, skids and bounces on its springs.</summary>
public sealed class KartVisual : KartElement
{
    private const float TiltMax = 45;
    private const float TiltRateRising = 20;
    private const float TiltRateFalling = 10;
    private const float SuspensionRate = 5;
    private const float SkidThrottle = 0.5f;

    // Dust: the amount at full speed on the road (a skid throws up 1), how fast it changes, and metres from the road's edge at
    // which sand begins.
    private const float RoadDust = 0.35f;
    private const float DustRate = 6;
    private const float Verge = 0.6f;

    // In a bend the kart's tail slides outwards: seconds of turning that it shows, the most degrees, and how fast it changes.
    private const float DriftTime = 0.5f;
    private const float DriftMax = 14;
    private const float DriftRate = 6;

    // When the kart is pushed aside, its front turns first: the most degrees, metres per second at which they are reached, and
    // how fast it changes.
    private const float PushMax = 22;
    private const float PushSpeed = 8;
    private const float PushRate = 18;

    // The springs: their force and damping, how far they give, and how strongly they react to a landing and to a hill.
    private const float SpringForce = 160;
    private const float SpringDamping = 13;
    private const float SpringWay = 0.28f;
    private const float SpringFall = 0.12f;
    private const float SpringHill = 2.5f;
    private const float ClimbRate = 8;

    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    private KartBehaviour _kart = null!;
    private KartSettings _settings = null!;
    private bool _isGrounded = true;
    private bool _isSkidding;
    private float _fall;
    private float _climb;
    private float _springSpeed;
    private float _heading;
    private float _drift;

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        _kart = behaviour;
        _settings = behaviour.KartSettings;
    }

    /// <summary>Puts the kart upright at once, because the game may be paused right after this.</summary>
    public override void Reset()
    {
        _heading = _kart.Transform.Euler.Y;
        _drift = _fall = _climb = _springSpeed = 0;
        _kart.Markup.Drift.LocalRotation = Quaternion.Identity;
        _kart.Markup.Body.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        foreach (KartMarkup.WheelConfiguration wheel in _kart.Markup.Wheels)
            wheel.SkidEffect.IsEnabled = false;
    }

    public void Simulate(float dt)
    {
        TiltRoot(dt);
        Drift(dt);
        TurnWheels(dt);
        Land();
        LeanBody(dt);
        Spring(dt);
    }

    private void TiltRoot(float dt)
    {
        Transform root = _kart.Markup.Root;
        float tilt = _kart.Dynamics.ForwardTiltAngle;
        if (tilt > TiltMax)
            return;
        // This angle is always between 0 and 360, so a raised front (350 and more) follows slowly.
        float rate = Math.Abs(tilt) > Math.Abs(root.LocalRotation.ToEuler().X) ? TiltRateRising : TiltRateFalling;
        root.LocalRotation = Quaternion.Lerp(root.LocalRotation, Maths.AngleAxis(tilt, Maths.Right), Maths.Clamp01(rate * dt));
    }

    private void Drift(float dt)
    {
        float heading = _kart.Transform.Euler.Y, turn = Maths.WrapAngle(heading - _heading) / dt;
        _heading = heading;
        float push = _kart.Movement.Input.IsStrafing ? Math.Clamp(_kart.Dynamics.SidewaysSpeed / PushSpeed, -1, 1) * PushMax : 0;
        if (Math.Abs(push) > Math.Abs(_drift))
            _drift = Maths.Lerp(_drift, push, dt * PushRate);
        else if (_kart.Dynamics.IsGrounded)
            _drift = Maths.Lerp(_drift, Math.Clamp(turn * DriftTime, -DriftMax, DriftMax), dt * DriftRate);
        _kart.Markup.Drift.LocalRotation = Maths.AngleAxis(_drift, Maths.Up);
    }

    private void TurnWheels(float dt)
    {
        KartDynamics dynamics = _kart.Dynamics;
        Vector3 forward = _kart.Transform.Forward, steering = _kart.Movement.SteeringDirection;
        float angle = Maths.SignedAngle(forward, steering, Maths.Up), most = _settings.VisualMaxSteeringAngle;
        bool isSkidding = dynamics.IsGrounded && (dynamics.AbsSidewaysSpeed > _settings.VisualSkidMinSpeedSideways
            || dynamics.AbsForwardSpeed < _settings.VisualSkidMaxSpeedForward && _kart.Movement.Acceleration > SkidThrottle);
        if (isSkidding && !_isSkidding)
            AudioEvent.Play(AudioType.VehicleTires);
        _isSkidding = isSkidding;
        foreach (KartMarkup.WheelConfiguration wheel in _kart.Markup.Wheels)
        {
            if (wheel.WheelLocation is KartMarkup.WheelLocation.FrontLeft or KartMarkup.WheelLocation.FrontRight
                && steering != Vector3.Zero)
            {
                wheel.WheelTransform.LocalRotation = Maths.AngleAxis(Math.Clamp(angle, -most, most) - _drift, Maths.Up);
            }
            wheel.SkidEffect.IsMarking = isSkidding;
            wheel.SkidEffect.Dust = Maths.Lerp(wheel.SkidEffect.Dust, DustOf(wheel.WheelLocation, isSkidding), dt * DustRate);
        }
    }

    private float DustOf(KartMarkup.WheelLocation wheel, bool isSkidding)
    {
        if (!_kart.Dynamics.IsGrounded)
            return 0;
        float side = wheel is KartMarkup.WheelLocation.FrontLeft or KartMarkup.WheelLocation.RearLeft ? -1 : 1;
        float across = _kart.Movement.Input.PlayerOffset + side * _kart.Controller.Radius;
        bool isOnSand = Math.Abs(across) > (_levelModule.CurrentSector?.RoadFullWidth ?? float.MaxValue) / 2 - Verge;
        return isSkidding ? 1 : _kart.Dynamics.SpeedRatio * (isOnSand ? 1.5f : RoadDust);
    }

    private void Land()
    {
        bool isGrounded = _kart.Dynamics.IsGrounded;
        if (!isGrounded)
            _fall = Math.Min(_fall, _kart.Controller.Velocity.Y);
        if (!_liveModule.IsStarted || isGrounded == _isGrounded)
            return;
        _isGrounded = isGrounded;
        if (!isGrounded)
            return;
        AudioEvent.Play(AudioType.VehicleLanding);
        _springSpeed += _fall * SpringFall;
        _kart.Markup.LandingEffect?.Restart();
        _fall = 0;
    }

    private void Spring(float dt)
    {
        Transform body = _kart.Markup.Body;
        float way = body.LocalPosition.Y;
        // At the top of a hill the body moves on upwards for a moment, on its springs.
        float climb = _isGrounded ? Maths.Lerp(_climb, _kart.Controller.Velocity.Y, dt * ClimbRate) : 0;
        if (_isGrounded)
            _springSpeed -= (climb - _climb) * SpringHill;
        _climb = climb;
        _springSpeed -= (SpringForce * way + SpringDamping * _springSpeed) * dt;
        way = Math.Clamp(way + _springSpeed * dt, -SpringWay, SpringWay);
        body.LocalPosition = body.LocalPosition with { Y = Math.Abs(way) < 0.001f && Math.Abs(_springSpeed) < 0.01f ? 0 : way };
    }

    private void LeanBody(float dt)
    {
        float forward = _kart.Dynamics.ForwardAcceleration, sideways = _kart.Dynamics.SidewaysAcceleration;
        float pitch = VehicleMath.Share(forward, _settings.VisualAccelerationForward)
            * (forward < 0 ? _settings.VisualTiltAngleForward : -_settings.VisualTiltAngleBackward);
        float roll = -VehicleMath.Share(sideways, _settings.VisualAccelerationSideways)
            * _settings.VisualTiltAngleSideways * (sideways >= 0 ? 1 : -1);
        // In a steady bend there is no sideways acceleration left, but the body still has to lean.
        float pull = _drift / DriftMax * _settings.VisualTiltAngleSideways;
        roll = Math.Abs(pull) > Math.Abs(roll) ? pull : roll;
        VehicleMath.Lean(_kart.Markup.Body, pitch, roll, dt * SuspensionRate);
    }
}
