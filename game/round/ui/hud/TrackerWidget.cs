using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Keeps its object on the screen above something that moves through the world.</summary>
public sealed class TrackerWidget : Component
{
    private Transform? _target;
    private float _altitude;

    /// <summary>What it follows cannot be seen; the widget waits where it was.</summary>
    public bool IsBehindScreen { get; private set; }

    /// <param name="altitude">Metres above it.</param>
    public void SetupTrack(Transform target, float altitude = 4)
    {
        (_target, _altitude) = (target, altitude);
        // Off the screen, until the first look through the camera.
        this.Rect.ScreenPosition = new Vector2(2 * Screen.Width, 2 * Screen.Height);
    }

    public void StopTrack() => _target = null;

    protected override void OnLateUpdated()
    {
        if (_target is not { Object.IsDestroyed: false } || WorldCamera.Current is not { } camera)
            return;
        Vector3 point = camera.WorldToScreen(_target.Position + Maths.Up * _altitude);
        IsBehindScreen = point.Z <= 0;
        if (!IsBehindScreen)
            this.Rect.ScreenPosition = new Vector2(point.X, point.Y);
    }
}
