/*
 * Draws the super mode's ring and arcs from a single age in seconds. Setting IsOn restarts the
 * age, OnUpdated advances it, and Draw derives radius, fading and rotation from it. The arcs turn
 * from the first frame, also while the ring still spreads.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>A ring on the road around the kart while its gun is in super mode: it spreads, then arcs turn.</summary>
public sealed class SuperModeRing : WorldVisual
{
    private const float OpeningTime = 0.3f;
    private const float Speed = 540;
    private const float ArcRadius = 3;
    private const float ArcAngle = 80;
    private const float Thickness = 0.35f;

    private float _age;

    public Color Color { get; set; }

    public bool IsOn
    {
        get;
        set
        {
            // Setting the same value again also restarts the spreading, so assign it on a change
            // and not in each frame.
            field = value;
            _age = 0;
        }
    }

    protected override void OnUpdated() => _age += Time.Delta;

    protected override void Draw(World3D world)
    {
        if (!IsOn)
            return;
        Vector3 place = Transform.Position + Maths.Up * 0.06f;
        float opening = _age / OpeningTime;
        if (opening < 1)
        {
            // Halfway, at 0.15 s, the radius is 5.5 and the opacity 0.7.
            float outer = Maths.Lerp(2, 9, opening);
            Color ring = Color.WithAlpha(1 - opening * 0.6f);
            world.Soft.Arc(place, Maths.Forward, Maths.Up, outer * 0.85f, outer, 0, 360, ring, ring, 0.6f, SoftBatch.Ground);
        }
        for (int i = 0; i < 3; i++)
        {
            // Three arcs of 80 degrees start 120 apart, leaving gaps of 40.
            float from = _age * Speed + i * 120;
            world.Soft.Arc(place, Maths.Forward, Maths.Up, ArcRadius - Thickness, ArcRadius, from, from + ArcAngle,
                Color.WithAlpha(0.2f), Color.WithAlpha(0.9f), 0.6f, SoftBatch.Ground);
        }
    }
}
