namespace Engine.UI;

/// <summary>How a kind of text looks. Lengths are canvas units.</summary>
/// <param name="Outline">The whole stroke; half of it shows round the letters.</param>
/// <param name="Shadow">How far the hard shadow lies below.</param>
public sealed record LetterStyle(Font Font, float Size, Color Color, float Outline = 0, float Shadow = 0)
{
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>The outline's when nothing is given.</summary>
    public Color? ShadowColor { get; init; }
}
