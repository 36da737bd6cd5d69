using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Tail lights that are visible from afar, and a red glow at the hand or gun that announces an attack.</summary>
public sealed class BossLights : WorldVisual
{
    private const float Beat = 5;

    private static readonly Color Red = Color.Hex("FF3A22"), Alarm = Color.Hex("FF4A1E");

    public Transform Hand { get; set; } = null!;

    public Transform Muzzle { get; set; } = null!;

    /// <summary>The place of the right tail light; the left one is its mirror image.</summary>
    public Vector3 Tail { get; set; }

    /// <summary>The radius of the tail lights, for a boss of scale 1.</summary>
    public float TailSize { get; set; }

    public bool IsThrowing { get; set; }

    /// <summary>The strength of the glow at the gun, 0 to 1.</summary>
    public float Aiming { get; set; }

    protected override void Draw(World3D world)
    {
        float scale = Transform.WorldScale.X;
        for (int side = -1; side <= 1; side += 2)
            world.Soft.Halo(Transform.TransformPoint(Tail with { X = Tail.X * side }), TailSize * scale, Red, 1.3f);
        if (IsThrowing)
            world.Soft.Halo(Hand.Position, 3.4f * scale, Alarm, 1.8f * (0.5f + 0.5f * MathF.Cos((float)(Time.Now * Beat % 1) * MathF.Tau)));
        if (Aiming > 0)
            world.Soft.Halo(Muzzle.Position, Maths.Lerp(1.2f, 3.4f, Aiming) * scale, Alarm, 1.6f);
    }
}
