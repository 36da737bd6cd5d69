using System.Numerics;

namespace Engine.Drawing;

/// <summary>What the picture of the world may cost.</summary>
/// <param name="Scale">Size of the world's picture by that of its place on the screen, across and up.</param>
/// <param name="Samples">Samples a pixel; 1 is without smoothing of edges.</param>
/// <param name="ShadowMap">Side of the shadow map; 0 is without shadows.</param>
/// <param name="SmoothShadows">Nine comparisons a pixel in place of four.</param>
/// <param name="CoarseFrom">Metres from the eye at which coarse copies stand in for things.</param>
/// <param name="CoarseShadowsFrom">The same for their shadows.</param>
/// <param name="Detail">How far away things keep their fine forms and shadows, and small ones are there at all; 1 is as far as it can be seen.</param>
public sealed record DrawingQuality(Vector2 Scale, int Samples, int ShadowMap, bool SmoothShadows, bool Bloom, float CoarseFrom, float CoarseShadowsFrom, float Detail = 1)
{
    public static readonly DrawingQuality High = new(Vector2.One, 4, 1024, true, true, 60, 45);

    /// <summary>For machines without a graphics card.</summary>
    public static readonly DrawingQuality Software = new(new Vector2(0.75f), 1, 768, false, false, 25, 0);

    /// <summary>What the machine can be expected to draw sixty times a second.</summary>
    public static DrawingQuality Fitting => Gl.IsReady && Gl.IsSoftware ? Software : High;
}
