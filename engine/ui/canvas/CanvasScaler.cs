using System.Numerics;

namespace Engine.UI;

public enum CanvasFit
{
    /// <summary>The width, the height, or something between, as <see cref="CanvasScaler.Match"/> says.</summary>
    MatchWidthOrHeight,

    /// <summary>The reference fits into the screen.</summary>
    Expand,

    /// <summary>The reference covers the screen.</summary>
    Shrink,
}

/// <summary>How many canvas units the screen is wide and high.</summary>
public sealed class CanvasScaler : Component
{
    public Vector2 Reference { get; set; } = new(1440, 3201);

    public CanvasFit Fit { get; set; }

    /// <summary>0 fits the width, 1 the height.</summary>
    public float Match { get; set; }

    /// <summary>Screen units for one canvas unit.</summary>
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
