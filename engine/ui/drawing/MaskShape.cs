using System.Numerics;

namespace Engine.UI;

/// <summary>
/// The visible area of a mask, as the shader needs it: an upright rectangle, and one with round corners that can be rotated. In
/// pixels of the window.
/// </summary>
internal readonly record struct MaskShape(Box Clip, Matrix3x2 ToShape, Vector2 Half, float Radius, ShapeSide Side)
{
    public static readonly MaskShape None = new(new Box(-1e6f, -1e6f, 2e6f, 2e6f), Matrix3x2.Identity, Vector2.Zero, 0, ShapeSide.Ignored);

    public bool Shows(Vector2 pixel) => Clip.Contains(pixel) && (Side != ShapeSide.Inside || Distance(pixel) <= 0);

    /// <summary>The distance to the edge of the round-cornered rectangle; negative inside.</summary>
    private float Distance(Vector2 pixel)
    {
        Vector2 beyond = Vector2.Abs(Vector2.Transform(pixel, ToShape)) - Half + new Vector2(Radius);
        return Vector2.Max(beyond, Vector2.Zero).Length() + Math.Min(Math.Max(beyond.X, beyond.Y), 0) - Radius;
    }
}

/// <summary>Which side of a mask's shape is visible.</summary>
internal enum ShapeSide
{
    Ignored,
    Inside,
    Outside,
}
