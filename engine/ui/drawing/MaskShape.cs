using System.Numerics;

namespace Engine.UI;

/// <summary>
/// What a mask leaves to see, as the shader takes it: everything inside an upright clip, and inside or outside one round-cornered
/// rectangle of any tilt. In real pixels of the shown screen.
/// </summary>
internal readonly record struct MaskShape(Box Clip, Matrix3x2 ToShape, Vector2 Half, float Radius, ShapeSide Side)
{
    public static readonly MaskShape None = new(new Box(-1e6f, -1e6f, 2e6f, 2e6f), Matrix3x2.Identity, Vector2.Zero, 0, ShapeSide.Ignored);

    public bool Shows(Vector2 pixel) => Clip.Contains(pixel) && (Side != ShapeSide.Inside || Distance(pixel) <= 0);

    /// <summary>From the shape's edge, below 0 inside it.</summary>
    private float Distance(Vector2 pixel)
    {
        Vector2 beyond = Vector2.Abs(Vector2.Transform(pixel, ToShape)) - Half + new Vector2(Radius);
        return Vector2.Max(beyond, Vector2.Zero).Length() + Math.Min(Math.Max(beyond.X, beyond.Y), 0) - Radius;
    }
}

internal enum ShapeSide
{
    Ignored,
    Inside,
    Outside,
}
