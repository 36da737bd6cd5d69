/*
 * Draws what the air strike's planes and bombs currently look like, keeping no state of its own
 * between frames. For each flying plane, Draw submits the model, two shadow blots on the road and
 * then the bombs. DrawBombs shows a bomb's model while it falls and, when evolved, a fading strip
 * of fire from the previous crater to its own. Strike must be assigned before the first Draw.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Draws the planes and their shadows on the road. When evolved, the road burns between the craters.</summary>
public sealed class AbilityAirStrikeVisual : WorldVisual
{
    /// <summary>
    /// Shorter than the second for which a bomb stays active after its explosion, so the fire has
    /// faded out before the bomb is reset.
    /// </summary>
    private const float BurnTime = 0.7f;

    /// <summary>
    /// Widest first, so the narrow, hottest layer is submitted last, over the others.
    /// </summary>
    private static readonly (float Width, Color Color)[] Flames =
        [(3.4f, RideColors.Orange), (2.2f, RideColors.Yellow), (1, RideColors.WhiteHeat)];

    private readonly Model _plane = ModelLibrary.Load("weapons/strike_plane");
    private readonly Model _planeEvolved = ModelLibrary.Load("weapons/strike_plane_evolved");
    private readonly Model _bomb = ModelLibrary.Load("weapons/strike_bomb");
    private readonly Model _bombEvolved = ModelLibrary.Load("weapons/strike_bomb_evolved");

    public AbilityAirStrike Strike { get; set; } = null!;

    protected override void Draw(World3D world)
    {
        Transform kart = Strike.Kart.Transform;
        foreach (AbilityAirStrikeItem plane in Strike.Planes)
        {
            if (!plane.IsFlying)
                continue;
            // A plane is only drawn once it is ahead of the kart: above the kart it would fill the picture.
            float ahead = Vector3.Dot(plane.Position - kart.Position, kart.Forward), seen = Maths.InverseLerp(-7, 2, ahead);
            // The plane fades in between 7 behind the kart and 2 ahead of it; at -2.5 it is half
            // visible. The shadow below doesn't wait for this and announces the plane earlier.
            if (seen > 0)
            {
                Look look = Look.Plain with { Tint = Color.White.WithAlpha(seen) };
                world.Submit(Strike.IsEvolved ? _planeEvolved : _plane, plane.Position, plane.Rotation, plane.Scale, look);
            }
            (Vector3 road, Vector3 normal) = Strike.FindRoad(plane.Ground);
            Vector3 forward = Maths.ProjectOnPlane(kart.Forward, normal);
            // Two crossed blots, 3.4 by 1.1 and 1.1 by 3.2, suggest wings and fuselage. Size and
            // darkness both follow Scale, so the shadow vanishes as the plane climbs away.
            world.Soft.Shade(road, forward, normal, new Vector2(3.4f, 1.1f) * plane.Scale, 0.55f * plane.Scale);
            world.Soft.Shade(road, forward, normal, new Vector2(1.1f, 3.2f) * plane.Scale, 0.55f * plane.Scale);
            DrawBombs(world, plane);
        }
    }

    private void DrawBombs(World3D world, AbilityAirStrikeItem plane)
    {
        Quaternion down = Maths.LookRotation(-Maths.Up, Maths.Forward);
        foreach (AbilityAirStrikeBomb bomb in plane.Bombs)
        {
            if (bomb.IsFalling)
            {
                float size = 1.5f * Strike.GetNearness(bomb.Crater);
                world.Submit(Strike.IsEvolved ? _bombEvolved : _bomb, bomb.Position, down, size, Look.Plain);
            }
            else if (Strike.IsEvolved && bomb is { IsActive: true, Age: < BurnTime } && bomb.Former is { } former)
            {
                DrawFire(world.Soft, former, bomb.Between, bomb.Crater, 0.6f * (1 - bomb.Age / BurnTime));
            }
        }
    }

    private static void DrawFire(SoftBatch soft, Vector3 from, Vector3 between, Vector3 to, float alpha)
    {
        // The lift keeps the strips from coinciding with the road surface.
        Vector3 side = Vector3.Cross(Maths.Up, to - from).Normalized(), lift = Maths.Up * 0.1f;
        (from, between, to) = (from + lift, between + lift, to + lift);
        foreach ((float width, Color color) in Flames)
        {
            Vector3 half = side * (width / 2);
            Color fire = color.WithAlpha(alpha);
            // Two quads meet at the road point between the craters, so the strip bends with a
            // slope or curve instead of cutting through it.
            soft.Quad(from - half, from + half, between + half, between - half, fire, SoftShape.Plain, 0.2f, SoftBatch.Ground);
            soft.Quad(between - half, between + half, to + half, to - half, fire, SoftShape.Plain, 0.2f, SoftBatch.Ground);
        }
    }
}
