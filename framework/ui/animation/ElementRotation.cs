using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Turns for as long as it is seen, or comes to rest after a while.</summary>
public sealed class ElementRotation : Component
{
    private const float Slowing = 2;

    private float _time;

    /// <summary>Seconds for one turn.</summary>
    public float Duration { get; set; } = 3;

    /// <summary>1 turns counter-clockwise, −1 clockwise.</summary>
    public int Direction { get; set; } = 1;

    /// <summary>Seconds until it rests. It slows down gently.</summary>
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
