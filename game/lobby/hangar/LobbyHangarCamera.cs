using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Lobby;

/// <summary>The eye on the vehicle. It can be led round it, and goes back by itself.</summary>
public sealed class LobbyHangarCamera : Component
{
    private const float ResetSpeed = 2;

    /// <summary>Seconds from one view to another.</summary>
    private const float ViewTime = 0.45f;

    private HangarView _view = HangarView.Race;
    private Tween? _move;
    private bool _isReset;
    private Quaternion _initialRotationHorizontal;

    /// <summary>What is seen when the vehicle has been improved.</summary>
    public ParticlesVisual? ParticleUpgrade { get; set; }

    /// <summary>Turning it leads the camera round the vehicle.</summary>
    public Transform CameraPivotHorizontal { get; set; } = null!;

    public WorldCamera Camera { get; set; } = null!;

    public void Enable() => Camera.IsEnabled = true;

    public void Disable() => Camera.IsEnabled = false;

    /// <summary>Glides to where the vehicle has to stand in the picture.</summary>
    public void Look(HangarView view)
    {
        _move?.Kill();
        HangarView from = _view;
        _move = Tween.Value(0, 1, ViewTime, t =>
        {
            _view = HangarView.Lerp(from, view, t);
            _view.Place(Camera.Transform);
        }).Ease(Ease.InOutSine).Of(this);
    }

    public void PlayUpgrade() => ParticleUpgrade?.Restart();

    /// <summary>Lets it go back to where it began.</summary>
    public void Reset() => _isReset = true;

    public void StopReset() => _isReset = false;

    protected override void OnCreated() => _initialRotationHorizontal = CameraPivotHorizontal.LocalRotation;

    protected override void OnUpdated()
    {
        if (_isReset)
            CameraPivotHorizontal.LocalRotation = Quaternion.Slerp(
                CameraPivotHorizontal.LocalRotation, _initialRotationHorizontal, Maths.Clamp01(ResetSpeed * Time.Delta));
    }
}
