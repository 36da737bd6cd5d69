using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>
/// Moves a panel at the side of the screen inwards if there are notches or round corners. The panel keeps its size; for things
/// that may be made smaller use <see cref="SafeArea"/>.
/// </summary>
public sealed class SetCanvasBounds : Component
{
    /// <summary>The most that a panel moves, as a part of the screen's width.</summary>
    private const float MaxOffsetFactor = 0.02f;

    /// <summary>The direction in which the object is moved.</summary>
    public enum Apply
    {
        MoveLeft = 0,
        MoveRight = 1,
    }

    public Apply ApplyType { get; set; }

    /// <summary>How far a panel moves, in canvas units.</summary>
    /// <param name="unsafeWidth">The width lost on both sides together, in screen units.</param>
    /// <param name="canvasScale">The number of screen units in one canvas unit.</param>
    public static float GetShift(float unsafeWidth, float screenWidth, float canvasScale) =>
        Math.Min(unsafeWidth / 2, screenWidth * MaxOffsetFactor) / canvasScale;

    protected override void OnCreated()
    {
        float shift = GetShift(Screen.Width - Screen.SafeArea.Width, Screen.Width, Object.GetInParents<Canvas>()!.ScaleFactor);
        ((UIObject)Object).X += ApplyType == Apply.MoveLeft ? -shift : shift;
    }
}
