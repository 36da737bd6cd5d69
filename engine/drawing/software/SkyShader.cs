/*
 * Finds the colour of the sky for eight pixels of one row at once. Their places become directions
 * of view; the height of a direction mixes the colours of neighbouring stops, and a glow is laid
 * over the result.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Floats = System.Runtime.Intrinsics.Vector256<float>;

namespace Engine.Drawing;

/// <summary>Paints the sky, like "sky.frag".</summary>
internal readonly struct SkyShader(in WorldBlock world)
{
    private const int Steps = 6;

    private readonly WorldBlock _world = world;

    /// <param name="x">Places across the picture, from -1 to 1.</param>
    /// <param name="y">The height in the picture, from -1 to 1.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Trio At(Floats x, float y)
    {
        Vector3 row = _world.Ahead.AsVector3() + _world.High.AsVector3() * y, wide = _world.Wide.AsVector3();
        Trio look = Trio.Of(row) + Trio.Of(wide) * x;
        Floats length = Floats.One / Vector256.Sqrt(Trio.Dot(look, look)), up = look.Y * length;
        Vector4 low = _world.Sky[0];
        Trio sky = Trio.Of(low.AsVector3());
        for (int i = 1; i < Steps; i++)
        {
            Vector4 high = _world.Sky[i];
            // The stops must rise in W. Clamping makes stops above the direction change nothing:
            // between heights 0.2 and 0.4, a height of 0.3 mixes in half. The minimum prevents a
            // division by zero when two heights are equal.
            Floats share = Pixels.Clamp01((up - Vector256.Create(low.W)) * (1 / Math.Max(high.W - low.W, 1e-5f)));
            (sky, low) = (Trio.Mix(sky, Trio.Of(high.AsVector3()), share), high);
        }
        Vector4 toGlow = _world.ToGlow, glow = _world.Glow;
        if (glow.W > 0)
        {
            // The power below is taken through a logarithm, so zero and negative values are raised
            // first.
            Floats facing = Vector256.MaxNative(Trio.Dot(look, Trio.Of(toGlow.AsVector3())) * length, Vector256.Create(1e-6f));
            sky = Trio.Mix(sky, Trio.Of(glow.AsVector3()), Vector256.Exp(Vector256.Log(facing) * toGlow.W) * glow.W);
        }
        return sky * Vector256.Create(0.5f);
    }
}
