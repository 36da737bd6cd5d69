using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Rotates an element, either for as long as it is visible or for a limited time.</summary>
public sealed class ElementRotation : Component
{
    private const float Slowing = 2;

    private float _time;

    /// <summary>Seconds for one full turn.</summary>
    public float Duration { get; set; } = 3;

    /// <summary>1 for counter-clockwise, −1 for clockwise.</summary>
    public int Direction { get; set; } = 1;

    /// <summary>Seconds until the rotation stops. It slows down gently before.</summary>
    public float Lasting { get; set; } = float.PositiveInfinity;

    protected override void OnEnabled() => _time = 0;

    protected override void OnUpdated()
    {
        _time += Time.UnscaledDelta;
        float speed = Maths.Clamp01((Lasting - _time) / Slowing);
        if (speed > 0)
            ((UIObject)Object).Angle += speed * Direction * 360 * Time.UnscaledDelta / Duration;
    }
}
