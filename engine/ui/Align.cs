using System.Numerics;

namespace Engine.UI;

/// <summary>Where content is placed if there is more room than it needs. The numbers count a grid of three by three.</summary>
public enum Align
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    Bottom = 7,
}

public static class AlignExtensions
{
    /// <summary>The alignment as numbers: 0 for left and bottom, 0.5 for the middle, 1 for right and top.</summary>
    public static Vector2 ToFraction(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}
