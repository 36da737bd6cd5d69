using System.Numerics;

namespace Engine.UI;

/// <summary>
/// How an element is attached to its parent: to one point, or to two edges between which it is stretched. Both are given as parts
/// of the parent, 0 to 1. The grip is the point of the element that is attached there.
/// </summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max, Vector2 Grip)
{
    public static readonly Anchor Center = At(0.5f, 0.5f);
    public static readonly Anchor Top = At(0.5f, 1);
    public static readonly Anchor Bottom = At(0.5f, 0);
    public static readonly Anchor Left = At(0, 0.5f);
    public static readonly Anchor Right = At(1, 0.5f);
    public static readonly Anchor TopLeft = At(0, 1);
    public static readonly Anchor TopRight = At(1, 1);
    public static readonly Anchor BottomLeft = At(0, 0);
    public static readonly Anchor BottomRight = At(1, 0);

    /// <summary>As large as the parent, minus the inset.</summary>
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One, new Vector2(0.5f));

    /// <summary>As wide as the parent, at its top.</summary>
    public static readonly Anchor TopEdge = new(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
    public static readonly Anchor BottomEdge = new(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0));
    public static readonly Anchor LeftEdge = new(Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f));

    /// <summary>As wide as the parent, at half its height.</summary>
    public static readonly Anchor Belt = new(new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0.5f));

    /// <summary>
    /// A point of the parent, as parts of its size from the lower left corner. The same point of the element is attached there.
    /// </summary>
    public static Anchor At(float x, float y) => new(new Vector2(x, y), new Vector2(x, y), new Vector2(x, y));

    /// <summary>The same anchor, but with another point of the element attached to it.</summary>
    public Anchor By(float x, float y) => this with { Grip = new Vector2(x, y) };
}
