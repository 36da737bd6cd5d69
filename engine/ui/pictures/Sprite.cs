using System.Numerics;

namespace Engine.UI;

/// <summary>
/// A picture, and how it is stretched. Lengths are canvas units. Shadows and glow can extend beyond the rectangle that it is
/// drawn into, by <see cref="Out"/>.
/// </summary>
public sealed class Sprite
{
    internal Sprite(string name, Vector2 size, SpriteArt[] arts) => (Name, CanvasSize, Arts) = (name, size, arts);

    public Sprite(Texture texture) : this("", new Vector2(texture.Width, texture.Height),
        [new SpriteArt(float.MaxValue, texture, new Box(0, 0, texture.Width, texture.Height))])
    {
    }

    public string Name { get; }

    /// <summary>The size without shadows and glow.</summary>
    public Vector2 Size => CanvasSize - new Vector2(Out.Width, Out.Height);

    /// <summary>The margin that content should keep from its edges.</summary>
    public Edges Pad { get; init; }

    /// <summary>The parts that keep their size when the picture is stretched.</summary>
    public Edges Slice { get; init; }

    public Edges Out { get; init; }

    /// <summary>The radius of the corners in the picture.</summary>
    public float Radius { get; init; }

    internal Vector2 CanvasSize { get; }

    internal bool ScalesWithHeight { get; init; }

    internal bool TilesAcross { get; init; }

    internal bool TilesUp { get; init; }

    internal bool IsHollow { get; init; }

    internal bool IsSliced => Slice != default;

    /// <summary>Versions of the picture for different sizes, beginning with the smallest.</summary>
    internal SpriteArt[] Arts { get; }

    /// <summary>Loads the pixels, on any thread, so that the first frame needn't wait for them.</summary>
    public void Preload()
    {
        foreach (SpriteArt art in Arts)
            art.Texture.Preload();
    }

    internal SpriteArt ArtFor(float size)
    {
        foreach (SpriteArt art in Arts)
        {
            if (art.UpTo >= size)
                return art;
        }
        return Arts[^1];
    }

    public override string ToString() => Name;
}

/// <param name="UpTo">The largest size for which this version is used.</param>
/// <param name="At">The rectangle in the texture in pixels, from the top left.</param>
internal readonly record struct SpriteArt(float UpTo, Texture Texture, Box At);
