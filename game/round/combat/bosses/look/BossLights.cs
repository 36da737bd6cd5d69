using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Tail lights that are seen from afar, and the red glow at the hand or the gun that tells what comes.</summary>
public sealed class BossLights : WorldVisual
{
    private const float Beat = 5;

    private static readonly Color Red = Color.Hex("FF3A22"), Alarm = Color.Hex("FF4A1E");

    public Transform Hand { get; set; } = null!;

    public Transform Muzzle { get; set; } = null!;

    /// <summary>Of the right tail light; the left one is opposite.</summary>
    public Vector3 Tail { get; set; }

    /// <summary>Radius, for a scale of 1.</summary>
    public float TailSize { get; set; }

    public bool IsThrowing { get; set; }

    /// <summary>From 0 to 1 while it aims.</summary>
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
