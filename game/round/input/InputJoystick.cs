using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>
/// The kart follows the finger across the road. Part of the screen's width is enough for full steering. If the finger moves
/// further, the starting point follows it, so that turning back has an effect at once.
/// </summary>
public sealed class InputJoystick : InputHandler
{
    /// <summary>How far a kart may still move sideways after the finger is lifted, in halves of the road's width.</summary>
    private const float ReleaseDrift = 0.2f;
    private const float ReleaseMax = 0.95f;

    [FromContext] private readonly CameraModule _cameraModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    private readonly CommonConfig _commonConfig;
    private readonly Stopwatch _touchStopwatch = Stopwatch.StartNew();
    private readonly float _screenFactor;
    private bool _isStrafing;
    private float _strafeTimer;
    private float _strafeFactor;
    private int _strafeSide = 1;
    private float _halfArea;
    private bool _isPlayerReset;
    private bool _isHandling;
    private Vector2 _initPosition;
    private float _steeringFactor;
    private int _steeringSide = 1;

    public InputJoystick(IClientContext context)
    {
        context.Fill(this);
        _commonConfig = context.GetCommonConfig();
        _screenFactor = _settingsModule.KartSettings.InputScreenWidth;
        InputKeeper.Reset();
    }

    public bool IsPressed { get; private set; }

    public bool IsStrafing => _isStrafing;

    public float SteeringCenter => _steeringFactor * _steeringSide;

    public Vector2 InitPosition => _initPosition;

    public Vector2 LastPosition { get; private set; }

    public int StatisticTouchCounter { get; private set; }

    public float StatisticTouchTimer { get; private set; }

    public void OnUpdate(float dt)
    {
        if (_isStrafing)
        {
            _strafeTimer -= dt;
            _isStrafing = _strafeTimer > 0;
        }
        HandleTouch();
    }

    public void OnLateUpdate(float dt) => HandleTouch();

    public void Reset() => _steeringFactor = 0;

    /// <summary>Pushes the kart towards the road's middle and beyond it.</summary>
    public void Strafe(float distance)
    {
        if (_isStrafing || _levelModule.CurrentSector is not { } sector)
            return;
        float change = distance / sector.RoadFullWidth * 2, actual = GetPlayerCenter();
        SetStrafe(actual > 0 ? actual - change : actual + change);
        _isStrafing = true;
        _strafeTimer = _commonConfig.RoundCommon.StrafeTime;
        _cameraModule.Shake();
        ApplyStrafe();
    }

    private static int AsSide(float value) => value > 0 ? 1 : -1;

    /// <summary>The kart's place across the road, as a steering value from -1 to 1.</summary>
    private float GetPlayerCenter()
    {
        if (_levelModule.CurrentSector is not { Player: { } player })
            return SteeringCenter;
        SectorPlayerData data = player.Data;
        return data.Width > 0 ? data.Offset * data.OffsetSide / (data.Width * 0.5f) : SteeringCenter;
    }

    private void HandleTouch()
    {
        if (_isStrafing)
            ApplyStrafe();
        if (InputIgnoreUIComponent.IsTouched())
        {
            InputKeeper.RegisterTouch(this, null);
            Release();
            return;
        }
        int? id = InputCalculator.GetTouchedId(InputKeeper.GetTouchId(this));
        InputKeeper.RegisterTouch(this, id);
        if (id is { } touch)
            Drag(InputCalculator.GetTouchPosition(touch));
        else
            Release();
        if (_isStrafing)
            ApplyStrafe();
    }

    private void Drag(Vector2 point)
    {
        float area = _screenFactor * Screen.Width * 0.5f;
        if (!_isHandling)
        {
            // Moves the starting point so that the steering continues from its present value.
            _initPosition.X = point.X - area * SteeringCenter;
            _isHandling = true;
        }
        _isPlayerReset = false;
        _initPosition.Y = point.Y;
        LastPosition = point;
        if (!IsPressed)
        {
            StatisticTouchCounter++;
            _touchStopwatch.Restart();
        }
        IsPressed = true;
        _halfArea = area;

        _steeringSide = point.X >= _initPosition.X ? 1 : -1;
        _steeringFactor = Math.Abs(_initPosition.X - point.X) / area;
        if (_steeringFactor > 1)
        {
            _initPosition.X += area * (_steeringFactor - 1) * _steeringSide;
            _steeringFactor = 1;
        }
    }

    private void Release()
    {
        if (IsPressed)
            StatisticTouchTimer += _touchStopwatch.ElapsedSeconds();
        IsPressed = false;
        _isHandling = false;
        if (_isPlayerReset)
            return;
        _isPlayerReset = true;

        // Moves the goal close to the kart, so that the kart doesn't keep moving sideways.
        float actual = GetPlayerCenter(), gap = SteeringCenter - actual;
        if (Math.Abs(gap) <= ReleaseDrift)
            return;
        SetStrafe(Math.Clamp(actual + ReleaseDrift * Math.Sign(gap), -ReleaseMax, ReleaseMax));
        ApplyStrafe();
    }

    private void SetStrafe(float center)
    {
        _strafeFactor = Math.Abs(center);
        _strafeSide = AsSide(center);
    }

    private void ApplyStrafe()
    {
        _steeringFactor = _strafeFactor;
        _steeringSide = _strafeSide;
        if (_isHandling)
            _initPosition = LastPosition with { X = LastPosition.X - _strafeFactor * _strafeSide * _halfArea };
    }
}
