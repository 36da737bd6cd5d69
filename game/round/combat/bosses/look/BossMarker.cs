using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Large cross hairs on the road below a boss that guns aim at.</summary>
public sealed class BossMarker : WorldVisual
{
    private const float HalfSize = 3.6f;

    private static readonly Color Paint = RideColors.Chalk;

    protected override void Draw(World3D world)
    {
        var size = new Vector2(HalfSize * Transform.WorldScale.X);
        world.Soft.Decal(Transform.Position, Transform.Forward, Maths.Up, size, Paint.WithAlpha(0.8f), SoftShape.Target);
    }
}
