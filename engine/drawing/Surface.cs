using System.Numerics;

namespace Engine.Drawing;

/// <summary>Paint for a <see cref="DynamicMesh"/>: a repeating picture, or one plain colour.</summary>
public sealed class Surface
{
    /// <param name="picture">A picture below resources, like "Models/road/ground_desert"; none gives a plain colour.</param>
    public Surface(string? picture = null) => Texture = picture == null ? null : SurfaceTexture.Get(picture);

    public Color Tint { get; set; } = Color.White;

    /// <summary>How often the picture repeats while the mesh's texture coordinate goes from 0 to 1.</summary>
    public Vector2 Tiling { get; set; } = Vector2.One;

    public Vector2 Offset { get; set; }

    internal SurfaceTexture? Texture { get; }
}
