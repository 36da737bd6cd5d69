using System.Numerics;

namespace Engine.Drawing;

/// <summary>How much work is spent on drawing the world.</summary>
/// <param name="Scale">The resolution of the world's picture, horizontally and vertically, as a part of the screen's.</param>
/// <param name="ShadowMap">The width and height of the shadow map in pixels; 0 for no shadows.</param>
/// <param name="CoarseFrom">Metres from the camera from which on simplified models are used.</param>
/// <param name="CoarseShadowsFrom">The same distance for the models' shadows.</param>
/// <param name="Detail">How far away small objects, fine shapes and shadows are still drawn; 1 for as far as they can be seen.</param>
public sealed record DrawingQuality(Vector2 Scale, int ShadowMap, float CoarseFrom, float CoarseShadowsFrom, float Detail = 1)
{
    public static readonly DrawingQuality High = new(Vector2.One, 1024, 60, 45);

    /// <summary>For machines without a graphics card.</summary>
    public static readonly DrawingQuality Software = new(Vector2.One, 768, 25, 0);

    /// <summary>The quality with which this machine should reach sixty frames per second.</summary>
    public static DrawingQuality Fitting => Gl.IsReady && Gl.IsSoftware ? Software : High;
}
