using Engine;
using Engine.Drawing;

namespace Game.Client.Lobby;

/// <summary>The camera in the hangar.</summary>
public sealed class LobbyHangarCamera : Component
{
    /// <summary>Seconds that the camera needs to move to another position.</summary>
    private const float ViewTime = 0.45f;

    private HangarView _view = HangarView.Race;
    private Tween? _move;

    /// <summary>The effect shown when a vehicle has been improved.</summary>
    public ParticlesVisual? ParticleUpgrade { get; set; }

    public WorldCamera Camera { get; set; } = null!;

    public void Enable() => Camera.IsEnabled = true;

    public void Disable() => Camera.IsEnabled = false;

    /// <summary>Moves the camera smoothly to another position.</summary>
    public void Look(HangarView view)
    {
        _move?.Kill();
        HangarView from = _view;
        _move = Tween.Value(0, 1, ViewTime, t =>
        {
            _view = HangarView.Lerp(from, view, t);
            _view.Place(Transform);
        }).Ease(Ease.InOutSine).Of(this);
    }

    public void PlayUpgrade() => ParticleUpgrade?.Restart();

    protected override void OnCreated() => _view.Place(Transform);
}
