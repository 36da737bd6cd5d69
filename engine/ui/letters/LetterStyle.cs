namespace Engine.UI;

/// <summary>How a kind of text looks. Lengths are canvas units.</summary>
/// <param name="Outline">The outline's thickness. Only half of it shows, round the letters; the other half lies below them.</param>
/// <param name="Shadow">How far below the letters their hard shadow lies.</param>
public sealed record LetterStyle(Font Font, float Size, Color Color, float Outline = 0, float Shadow = 0)
{
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>The shadow's colour; null takes the outline's.</summary>
    public Color? ShadowColor { get; init; }
}
