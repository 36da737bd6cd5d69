using Engine;
using Engine.Drawing;

namespace Game.Client.Lobby;

/// <summary>The eye on the vehicle.</summary>
public sealed class LobbyHangarCamera : Component
{
    /// <summary>Seconds from one view to another.</summary>
    private const float ViewTime = 0.45f;

    private HangarView _view = HangarView.Race;
    private Tween? _move;

    /// <summary>What is seen when the vehicle has been improved.</summary>
    public ParticlesVisual? ParticleUpgrade { get; set; }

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
            _view.Place(Transform);
        }).Ease(Ease.InOutSine).Of(this);
    }

    public void PlayUpgrade() => ParticleUpgrade?.Restart();

    protected override void OnCreated() => _view.Place(Transform);
}
