/*
 * Derives edges, corners, hit tests and overlaps from the four stored numbers on each call.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>A rectangle, given by its lower left corner and its size. y points up.</summary>
public readonly record struct Box(float X, float Y, float Width, float Height)
{
    public Box(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y)
    {
    }

    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Min => new(X, Y);

    public Vector2 Max => new(Right, Top);

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>
    /// Edges count as inside, so even a box of size 0 contains its own corner.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;

    public static Box Intersect(Box a, Box b)
    {
        Vector2 min = Vector2.Max(a.Min, b.Min);
        // Without overlap the difference is negative and becomes 0: spans 0 to 10 and 20 to 30
        // give start 20, width 0.
        return new Box(min, Vector2.Max(Vector2.Zero, Vector2.Min(a.Max, b.Max) - min));
    }
}
