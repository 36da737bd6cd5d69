namespace Engine.UI;

/// <summary>A distance for each side of a rectangle, for example as a margin.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all)
    {
    }

    public Edges(float sides, float topAndBottom) : this(sides, topAndBottom, sides, topAndBottom)
    {
    }

    public float Width => Left + Right;

    public float Height => Top + Bottom;
}
