using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>
/// Moves a panel at the side of the screen a little inwards where notches or round corners take room. For panels that keep
/// their place otherwise; whatever may be squeezed takes a <see cref="SafeArea"/>.
/// </summary>
public sealed class SetCanvasBounds : Component
{
    /// <summary>As a part of the screen's width.</summary>
    private const float MaxOffsetFactor = 0.02f;

    public enum Apply
    {
        MoveLeft = 0,
        MoveRight = 1,
    }

    public Apply ApplyType { get; set; }

    /// <summary>In canvas units.</summary>
    /// <param name="unsafeWidth">What is lost of the screen's width, both sides together, in units of the screen.</param>
    /// <param name="canvasScale">Screen units for one canvas unit.</param>
    public static float GetShift(float unsafeWidth, float screenWidth, float canvasScale) =>
        Math.Min(unsafeWidth / 2, screenWidth * MaxOffsetFactor) / canvasScale;

    protected override void OnCreated()
    {
        float shift = GetShift(Screen.Width - Screen.SafeArea.Width, Screen.Width, Object.GetInParents<Canvas>()!.ScaleFactor);
        ((UIObject)Object).X += ApplyType == Apply.MoveLeft ? -shift : shift;
    }
}
