using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Turns for as long as it is seen.</summary>
public sealed class ElementRotation : Component
{
    /// <summary>Seconds for one turn.</summary>
    public float Duration { get; set; } = 3;

    /// <summary>1 turns counter-clockwise, −1 clockwise.</summary>
    public int Direction { get; set; } = 1;

    protected override void OnUpdated() => ((UIObject)Object).Angle += Direction * 360 * Time.UnscaledDelta / Duration;
}
