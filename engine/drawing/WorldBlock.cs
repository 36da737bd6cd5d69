/*
 * Packs camera, view frustum, light and fog into one block, which WorldRenderer builds for a frame
 * and copies byte for byte into a uniform buffer. The constructor does all the work. Single
 * numbers travel in the spare fourth components of the vectors, so the order and size of the
 * fields are part of the contract with the shaders.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>The data that all shaders of the world share; must match the uniform block in world.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct WorldBlock
{
    public Matrix4x4 ToClip;
    public Vector4 Eye, Ahead, Wide, High;
    public Vector4 ToSun, Sun, SkyLight, GroundLight;
    public Vector4 Fog, FogGlow, FogShape;
    public Vector4 ToGlow, Glow;
    public Vector4 Map, MapAxes, MapSlide;
    public SkySteps Sky;

    public WorldBlock(in ViewCamera camera, in ViewFrustum frustum, Atmosphere air, int shadowMap)
    {
        Vector2 reach = camera.Reach;
        ToClip = camera.ToClip();
        Eye = new Vector4(camera.Eye, frustum.Ground);
        Ahead = new Vector4(camera.Forward, camera.Near);
        Wide = new Vector4(camera.Right * reach.X, camera.Far);
        High = new Vector4(camera.Up * reach.Y, 0);
        ToSun = new Vector4(air.Direction(air.SunAzimuth, air.SunHeight), 0);
        Sun = new Vector4(LinearColor.From(air.Sun) * air.SunStrength, 0);
        SkyLight = new Vector4(LinearColor.From(air.SkyLight), 0);
        GroundLight = new Vector4(LinearColor.From(air.GroundLight), 0);
        Fog = new Vector4(LinearColor.From(air.Fog), air.FogFrom);
        FogGlow = new Vector4(LinearColor.From(air.FogGlow), air.FogDensity);
        // FogThin counts as at least 0.1, so its reciprocal stays at 10 or less. The third number
        // is a switch: 1 with shadows, 0 without.
        FogShape = new Vector4(air.FogMost, 1 / Math.Max(air.FogThin, 0.1f), frustum.HasShadows ? 1 : 0, 0);
        ToGlow = new Vector4(air.Direction(air.GlowAzimuth, air.GlowHeight), air.GlowPower);
        Glow = new Vector4(LinearColor.From(air.Glow), air.GlowStrength);
        Map = frustum.Map;
        MapAxes = new Vector4(frustum.Side.X, frustum.Side.Z, frustum.Level.X, frustum.Level.Z);
        MapSlide = new Vector4(frustum.Slide, 1f / Math.Max(shadowMap, 1), 0);
        // A list with fewer than six steps repeats its last one: with four, entries 4 and 5 copy
        // step 3. It needs at least one step.
        for (int i = 0; i < 6; i++)
        {
            (float height, Color color) = air.Sky[Math.Min(i, air.Sky.Length - 1)];
            // The height is an angle in degrees and is stored as its sine, so 30 becomes 0.5.
            Sky[i] = new Vector4(LinearColor.From(color), MathF.Sin(height * Maths.DegToRad));
        }
    }

    /// <summary>The colours of the sky at six heights.</summary>
    [System.Runtime.CompilerServices.InlineArray(6)]
    public struct SkySteps
    {
        private Vector4 _first;
    }
}
