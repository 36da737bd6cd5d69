/*
 * Draws the grenades of one launcher from the state that each item holds, and changes none of it.
 * A grenade in the air gets its model and a tail; late in the flight a ring also tightens around
 * the landing point. Landed grenades are skipped, although they stay active until their delayed
 * damage is done.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>A fat grenade with a green tail; a ring closes on the place where it will come down.</summary>
public sealed class AbilityGrenadeLauncherVisual : WorldVisual
{
    private const float RingFrom = 0.45f, TailTime = 0.06f, Spin = 540;

    private static readonly Color Tail = Color.Hex("C8F03A"), Ring = Color.Hex("D8F06A");

    private readonly Model _grenade = ModelLibrary.Load("weapons/grenade");

    public AbilityGrenadeLauncher Launcher { get; set; } = null!;

    protected override void Draw(World3D world)
    {
        foreach (AbilityGrenadeLauncherItem grenade in Launcher.Grenades)
        {
            if (!grenade.IsActive || grenade.HasLanded)
                continue;
            // The tail starts where the grenade was 6 % of its flight earlier. Just after launch
            // that share is negative, and GetPosition clamps it to 0, so the tail begins at the
            // launch point.
            Vector3 before = grenade.GetNextPosition(grenade.Way - TailTime), way = grenade.Position - before;
            Quaternion turn = Maths.LookRotation(way) * Maths.AngleAxis(grenade.Way * Spin, Maths.Right);
            world.Submit(_grenade, grenade.Position, turn, 2.4f, Look.Plain);
            world.Soft.Streak(before, grenade.Position, 0.28f, Tail, 1.5f);
            if (grenade.Way < RingFrom)
                continue;
            // The ring shrinks from 1.25 times the damage radius to exactly that radius at
            // landing, while it fades in from invisible.
            float closing = Maths.InverseLerp(RingFrom, 1, grenade.Way), radius = grenade.Radius * Maths.Lerp(1.25f, 1, closing);
            Color ring = Ring.WithAlpha(closing);
            world.Soft.Arc(grenade.Target + grenade.Normal * 0.05f, Maths.Forward, grenade.Normal,
                radius * 0.94f, radius, 0, 360, ring, ring, 0.4f, SoftBatch.Ground);
        }
    }
}
