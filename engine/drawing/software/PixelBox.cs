using System.Numerics;

namespace Engine.Drawing;

/// <summary>A part of a picture; all limits belong to it.</summary>
internal readonly record struct PixelBox(ushort Left, ushort Right, ushort Low, ushort High)
{
    public static readonly PixelBox Empty = new(1, 0, ushort.MaxValue, 0);

    /// <summary>The pixels whose middles lie between two corners, and at the same time in a picture.</summary>
    /// <param name="low">The lower left corner; the middle of the first pixel is at 0.</param>
    /// <param name="last">The last column and row of the picture.</param>
    public static PixelBox Between(Vector2 low, Vector2 high, Vector2 last)
    {
        (low, high) = (Vector2.Max(low, Vector2.Zero), Vector2.Min(high, last));
        (float left, float bottom) = (MathF.Ceiling(low.X), MathF.Ceiling(low.Y));
        return left <= high.X && bottom <= high.Y ? new PixelBox((ushort)left, (ushort)high.X, (ushort)bottom, (ushort)high.Y) : Empty;
    }

    /// <summary>Whether it contains some of the rows from the first to the one before the end.</summary>
    public bool Touches(int first, int end) => Low < end && High >= first;
}
