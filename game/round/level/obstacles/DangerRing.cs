using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>A pulsing red field on the road: whoever drives into it gets hurt. A light rim makes it visible on red ground.</summary>
public sealed class DangerRing : WorldVisual
{
    private static readonly Color Rim = RideColors.Cream.WithAlpha(0.9f);

    public float Radius { get; set; } = 1;

    /// <summary>Pulses per second.</summary>
    public float Beat { get; set; } = 2.2f;

    protected override void Draw(World3D world)
    {
        float beat = 0.5f + 0.5f * MathF.Sin((float)(Time.Now % 100) * Beat * MathF.Tau);
        Vector3 place = Transform.Position;
        var size = new Vector2(Radius);
        world.Soft.Decal(place, Transform.Forward, Transform.Up, size * 1.14f, Rim, SoftShape.Ring);
        Color filling = RideColors.Danger.WithAlpha(Maths.Lerp(0.16f, 0.26f, beat));
        Color ring = RideColors.Danger.WithAlpha(Maths.Lerp(0.5f, 0.9f, beat));
        world.Soft.Decal(place, Transform.Forward, Transform.Up, size, filling, SoftShape.Disc);
        world.Soft.Decal(place, Transform.Forward, Transform.Up, size, ring, SoftShape.Ring);
    }
}
