using System.Numerics;

namespace Engine.Drawing;

/// <summary>The surface of a <see cref="DynamicMesh"/>: a repeating texture, or one colour.</summary>
public sealed class Surface
{
    /// <param name="picture">The texture's path below resources, such as "Models/road/ground_desert"; null for a plain colour.</param>
    public Surface(string? picture = null) => Texture = picture == null ? null : SurfaceTexture.Get(picture);

    public Color Tint { get; set; } = Color.White;

    /// <summary>How often the texture repeats while the mesh's texture coordinate goes from 0 to 1.</summary>
    public Vector2 Tiling { get; set; } = Vector2.One;

    public Vector2 Offset { get; set; }

    internal SurfaceTexture? Texture { get; }
}
