namespace Engine.UI;

/// <summary>The look of a kind of text. Lengths are canvas units.</summary>
/// <param name="Outline">The thickness of the outline, of which the inner half is covered by the letters.</param>
/// <param name="Shadow">The distance from the letters down to their shadow.</param>
public sealed record LetterStyle(Font Font, float Size, Color Color, float Outline = 0, float Shadow = 0)
{
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>The shadow's colour; null for that of the outline.</summary>
    public Color? ShadowColor { get; init; }
}
