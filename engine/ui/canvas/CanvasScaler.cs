using System.Numerics;

namespace Engine.UI;

/// <summary>How a canvas is fitted to a screen of another shape.</summary>
public enum CanvasFit
{
    /// <summary>Fits the canvas by its width, its height or a mixture, as <see cref="CanvasScaler.Match"/> says.</summary>
    MatchWidthOrHeight,

    /// <summary>Scales the canvas so that all of its reference size is visible.</summary>
    Expand,

    /// <summary>Scales the canvas so that its reference size covers the screen.</summary>
    Shrink,
}

/// <summary>Calculates the scale of a canvas from the shape of the screen.</summary>
public sealed class CanvasScaler : Component
{
    public Vector2 Reference { get; set; } = new(1440, 3201);

    public CanvasFit Fit { get; set; }

    /// <summary>0 fits the canvas by its width, 1 by its height, values between mix both.</summary>
    public float Match { get; set; }

    /// <summary>The number of screen units in one canvas unit.</summary>
    public float Scale
    {
        get
        {
            float width = Screen.Width / Reference.X, height = Screen.Height / Reference.Y;
            return Fit switch
            {
                CanvasFit.Expand => Math.Min(width, height),
                CanvasFit.Shrink => Math.Max(width, height),
                _ => MathF.Pow(2, Maths.Lerp(MathF.Log2(width), MathF.Log2(height), Match)),
            };
        }
    }
}
