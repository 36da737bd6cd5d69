using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Presets;

namespace Game.Client.Round;

/// <summary>
/// Moves the camera along the road, next to the kart rather than fixed to it. It follows the kart sideways, draws back at high
/// speed, and looks further ahead in bends.
/// </summary>
public sealed class CameraBehaviour : Component
{
    private const float CameraAngleThreshold = 45;
    private const float CameraDistanceThreshold = 20;
    private const float RotationLerpingFactor = 5;
    private const float AimRate = 3;

    /// <summary>
    /// To show a boss or another companion beside the kart, the camera moves to the kart's other side and turns: both as shares
    /// of the metres between kart and companion. So the kart stays near the middle of the picture.
    /// </summary>
    private const float CompanionStep = 0.17f, CompanionTurn = 0.22f, CompanionRate = 2.5f;

    private readonly Restartable _shake = new();
    private Vector3 _positionOffsetBySpeed = new(0, 0, -3);
    private Vector3 _damping;
    private bool _isManualDumping;
    private float _positionManualDumping;
    private float _offsetManualDumping = 0.05f;
    private CommonConfig.RoundShakeConfig _shakeConfig = new();
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _position;
    private Vector3 _offset;
    private float _speedRatio;
    private float _companion;
    private bool _isMoving;
    private PresetCameraConfig? _oldConfig;
    private PresetCameraConfig? _config;
    private float _transitionTimer;
    private bool _isTransition;
    private float _cameraAimLocalY;
    private float _cameraAimLocalYLerp;
    private Vector3 _cameraGlobalAim;
    private float _angleFactor;

    public WorldCamera Camera { get; set; } = null!;

    public VirtualCamera VirtualCamera { get; set; } = null!;

    /// <summary>The camera's place as set by the preset; a child of <see cref="DummyOffset"/>.</summary>
    public Transform TransformPosition { get; set; } = null!;

    public Transform TransformAimGlobal { get; set; } = null!;

    public Transform TransformAimLocal { get; set; } = null!;

    /// <summary>The middle of the road beside the kart, turned along the road.</summary>
    public Transform DummyCenter { get; set; } = null!;

    /// <summary>A child of <see cref="DummyCenter"/>, moved sideways as far as the kart is.</summary>
    public Transform DummyOffset { get; set; } = null!;

    public void Setup() => VirtualCamera.Damping = _damping;

    public void Setup(CommonConfig.RoundShakeConfig shakeConfig) => _shakeConfig = shakeConfig;

    /// <summary>Changes the framing gradually to that of another preset.</summary>
    public void Setup(PresetCameraConfig config)
    {
        _oldConfig = _config ?? config;
        _config = config;
        _transitionTimer = 0;
        _isTransition = true;
    }

    public void Enable()
    {
        Setup();
        _isMoving = true;
        VirtualCamera.Cut();
        MoveRig(true);
    }

    public void Disable() => _isMoving = false;

    /// <param name="companion">Metres from the kart to its right at which something else has to be in the picture; 0 for nothing.</param>
    public void Move(in CameraInputData data, float speedRatio, float companion = 0)
    {
        // The kart hasn't entered a sector yet, so there is no road direction to follow.
        if (data.Rotation == default)
            return;
        _companion += (companion - _companion) * Maths.Clamp01(CompanionRate * Time.Delta);
        MoveAim(data);
        Quaternion rotation = Quaternion.Slerp(_rotation, data.Rotation, Maths.Clamp01(RotationLerpingFactor * Time.Delta));
        if (_isMoving && (Maths.Angle(_rotation, rotation) > CameraAngleThreshold
            || Vector3.Distance(_position, data.Position) > CameraDistanceThreshold))
        {
            // The kart has been put elsewhere: jump to the new view instead of gliding there.
            rotation = data.Rotation;
            VirtualCamera.Cut();
        }
        _position = data.Position;
        _rotation = rotation;
        _speedRatio = speedRatio;
        _offset = new Vector3(data.Offset2d * data.OffsetSide - _companion * CompanionStep, 0, 0);
        if (_isMoving)
            MoveRig(Time.Scale == 0);
    }

    public void Shake()
    {
        var offset = new Vector3(_shakeConfig.OffsetX, 0, _shakeConfig.OffsetZ);
        Shake(_shakeConfig.Intensity, _shakeConfig.Frequency, offset, _shakeConfig.Duration);
    }

    /// <summary>Shakes the camera. A new shake replaces the one before.</summary>
    public void Shake(float intensity, float frequency, Vector3 offset, float duration)
    {
        StopShake();
        Run(_shake.Restart(Life)).Forget();

        async Task Run(CancellationToken token)
        {
            VirtualCamera.AmplitudeGain = intensity;
            VirtualCamera.FrequencyGain = frequency;
            VirtualCamera.PivotOffset = offset;
            await Wait.RealSeconds(duration, token);
            VirtualCamera.AmplitudeGain = 0;
        }
    }

    public void StopShake()
    {
        _shake.Cancel();
        VirtualCamera.AmplitudeGain = VirtualCamera.FrequencyGain = 0;
        VirtualCamera.PivotOffset = Vector3.Zero;
    }

    protected override void OnDestroyed() => _shake.Cancel();

    protected override void OnLateUpdated()
    {
        if (_config == null || _oldConfig == null)
            return;
        if (_isTransition)
        {
            _transitionTimer += Time.Delta;
            ApplyBlend(_config.TransitionTime <= 0 ? 1 : Maths.Clamp01(_transitionTimer / _config.TransitionTime));
        }
        TransformAimLocal.LocalPosition = new Vector3(0, _cameraAimLocalYLerp, 0);
        TransformAimGlobal.Position = _cameraGlobalAim;
        VirtualCamera.Solve(Time.UnscaledDelta);
        Camera.World.Ground = _position.Y;
    }

    private void MoveAim(in CameraInputData data)
    {
        float angle = Math.Abs(data.FutureAngle), bend = 0, aimY = _cameraAimLocalY;
        if (_config != null && angle > _config.AimMinAngle)
        {
            float range = _config.AimMaxAngle - _config.AimMinAngle;
            bend = range > 0 ? Maths.Clamp01((angle - _config.AimMinAngle) / range) : 1;
            aimY *= 1 - bend;
        }
        float rate = Maths.Clamp01(AimRate * Time.Delta);
        _angleFactor += (bend - _angleFactor) * rate;
        _cameraAimLocalYLerp += (aimY - _cameraAimLocalYLerp) * rate;

        Vector3 right = Maths.AngleAxis(90, Maths.Up).Rotate(data.FutureCurveDirectionMin).Normalized();
        Vector3 road = Maths.Lerp(data.FutureCurvePositionMin, data.FutureCurvePositionMax, _angleFactor);
        _cameraGlobalAim = right * (data.OffsetSide * data.Offset2d + _companion * CompanionTurn) + road;
    }

    /// <param name="isExact">Moves at once, without smoothing.</param>
    private void MoveRig(bool isExact)
    {
        Vector3 target = _position + _rotation.Rotate(_positionOffsetBySpeed * Maths.Clamp01(_speedRatio));
        if (_isManualDumping && !isExact)
        {
            // Both steps share one velocity: the second continues where the first ended.
            Vector3 velocity = Vector3.Zero;
            DummyCenter.Position = Maths.SmoothDamp(DummyCenter.Position, target, ref velocity, _positionManualDumping, Time.Delta);
            DummyOffset.LocalPosition =
                Maths.SmoothDamp(DummyOffset.LocalPosition, _offset, ref velocity, _offsetManualDumping, Time.Delta);
        }
        else
        {
            DummyCenter.Position = target;
            DummyOffset.LocalPosition = _offset;
        }
        DummyCenter.Rotation = _rotation;
        if (isExact)
            VirtualCamera.Cut();
    }

    private void ApplyBlend(float f)
    {
        PresetCameraConfig from = _oldConfig!, to = _config!;
        if (f >= 1)
            _isTransition = false;
        _positionOffsetBySpeed = new Vector3(
            0, Maths.Lerp(from.SpeedOffsetY, to.SpeedOffsetY, f), Maths.Lerp(from.SpeedOffsetZ, to.SpeedOffsetZ, f));
        TransformPosition.LocalPosition = new Vector3(
            0, Maths.Lerp(from.CameraPositionY, to.CameraPositionY, f), Maths.Lerp(from.CameraPositionZ, to.CameraPositionZ, f));
        _cameraAimLocalY = Maths.Lerp(from.CameraAimY, to.CameraAimY, f);
        _damping = new Vector3(
            Maths.Lerp(from.CinemaDumpingX, to.CinemaDumpingX, f), Maths.Lerp(from.CinemaDumpingY, to.CinemaDumpingY, f),
            Maths.Lerp(from.CinemaDumpingZ, to.CinemaDumpingZ, f));
        VirtualCamera.Damping = _damping;
        _isManualDumping = to.IsManualDumping;
        _positionManualDumping = Maths.Lerp(from.ManualPositionDumping, to.ManualPositionDumping, f);
        _offsetManualDumping = Maths.Lerp(from.ManualOffsetDumping, to.ManualOffsetDumping, f);
    }
}
