using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Shows its object and everything in it only inside a rectangle with round corners, or only outside of it. Upright masks
/// with sharp corners nest as deep as one likes; of the others the innermost counts. What lies outside cannot be touched
/// either, but a hole still catches touches for the thing it is in.
/// </summary>
public sealed class Mask : Component
{
    /// <summary>The rectangle that is cut out; null means the object's own.</summary>
    public RectTransform? Shape { get; set; }

    /// <summary>In canvas units; half the size makes a circle.</summary>
    public float Radius { get; set; }

    /// <summary>Whether it shows what lies outside the shape, like a hole, instead of what lies inside.</summary>
    public bool IsInverted { get; set; }

    internal MaskShape Join(in MaskShape outer, Painter painter)
    {
        RectTransform rect = Shape is { Object.IsDestroyed: false } ? Shape : this.Rect;
        Matrix3x2 place = painter.PlaceOf(rect);
        Box box = rect.Box;
        if (!IsInverted && Radius <= 0 && Math.Abs(place.M12) < 1e-4f && Math.Abs(place.M21) < 1e-4f)
        {
            Vector2 a = Vector2.Round(Vector2.Transform(box.Min, place)), b = Vector2.Round(Vector2.Transform(box.Max, place));
            return outer with { Clip = Box.Intersect(outer.Clip, new Box(Vector2.Min(a, b), Vector2.Abs(b - a))) };
        }

        // The shape is measured in pixels, so that its edge is one pixel soft at every scale.
        float scale = MathF.Sqrt(Math.Abs(place.GetDeterminant()));
        if (scale < 1e-6f || !Matrix3x2.Invert(Matrix3x2.CreateScale(1 / scale) * Matrix3x2.CreateTranslation(box.Center) * place, out Matrix3x2 toShape))
        {
            Box clip = IsInverted ? outer.Clip : default;
            return outer with { Clip = clip };
        }
        Vector2 half = box.Size / 2 * scale;
        return outer with
        {
            ToShape = toShape,
            Half = half,
            Radius = Math.Min(Radius * scale, Math.Min(half.X, half.Y)),
            Side = IsInverted ? ShapeSide.Outside : ShapeSide.Inside,
        };
    }
}
