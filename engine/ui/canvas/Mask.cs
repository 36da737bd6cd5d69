using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Limits its element and all children to a rectangle, which can have round corners. What is outside is neither visible nor
/// receives touches. An inverted mask hides the inside instead. Of several masks with round corners inside each other, only the
/// innermost works.
/// </summary>
public sealed class Mask : Component
{
    /// <summary>The rectangle that limits the content; null for that of the element itself.</summary>
    public RectTransform? Shape { get; set; }

    /// <summary>The radius of the corners in canvas units. Half of the size gives a circle.</summary>
    public float Radius { get; set; }

    /// <summary>Whether the inside is hidden instead of the outside, like a hole.</summary>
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

        // In pixels, so that the edge is equally soft at every scale.
        float scale = MathF.Sqrt(Math.Abs(place.GetDeterminant()));
        Matrix3x2 fromShape = Matrix3x2.CreateScale(1 / scale) * Matrix3x2.CreateTranslation(box.Center) * place;
        if (scale < 1e-6f || !Matrix3x2.Invert(fromShape, out Matrix3x2 toShape))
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
