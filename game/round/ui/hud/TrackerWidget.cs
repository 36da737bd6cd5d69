using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Keeps an interface element above an object that moves through the world.</summary>
public sealed class TrackerWidget : Component
{
    private Transform? _target;
    private float _altitude;

    /// <summary>Whether the object is behind the camera; the element then stays where it was.</summary>
    public bool IsBehindScreen { get; private set; }

    /// <param name="altitude">Metres above the object.</param>
    public void SetupTrack(Transform target, float altitude = 4)
    {
        (_target, _altitude) = (target, altitude);
        // Outside the screen until the first update calculates its place.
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
