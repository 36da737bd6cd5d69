/*
 * Draws a shotgun shot as three nested bands of light that widen with the hit radius; flight, hits
 * and damage come from ProjectileBullet.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>The shotgun's shot, drawn as an arc of light as wide as the area that it hits.</summary>
public sealed class ProjectileShotgunBullet : ProjectileBullet
{
    private const float Lean = 41;
    private const float HalfArc = 80;

    private static readonly Color[] Bands = [RideColors.WhiteHeat, Color.Hex("FFC060"), RideColors.Orange];

    protected override void Draw(World3D world)
    {
        // At a radius of 1 the bands cover 2 to 1.72, 1.72 to 1.44 and 1.44 to 1.16, from the
        // outside in.
        float outer = Radius * 2, band = outer * 0.14f;
        Vector3 side = Vector3.Cross(Maths.Up, Direction).Normalized();
        Vector3 normal = Maths.AngleAxis(Lean, side).Rotate(Direction), up = Vector3.Cross(normal, side);
        for (int i = 0; i < Bands.Length; i++)
        {
            Color full = Bands[i].WithAlpha(0.8f), none = Bands[i].WithAlpha(0);
            // Two mirrored halves from the middle make an arc of 160 degrees.
            world.Soft.Arc(ShownPosition, up, normal, outer - band, outer, 0, HalfArc, full, none, 0.6f);
            world.Soft.Arc(ShownPosition, up, normal, outer - band, outer, 0, -HalfArc, full, none, 0.6f);
            outer -= band;
        }
    }
}
