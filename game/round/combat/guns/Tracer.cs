/*
 * Draws a bullet's trail anew from its head, direction and distance flown, and keeps no state
 * between frames, so one instance can serve many bullets. Draw lays a coloured streak with a
 * brighter core, and Wind adds each strand as a ribbon of short quads. The direction must have
 * length 1, since it is multiplied by metres.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>The line of light that a bullet draws. Lengths are metres.</summary>
/// <param name="Strand">The colour of two more lines that wind around it; null for none.</param>
public sealed record Tracer(float Length, float Width, Color Color, Color Core, Color? Strand = null)
{
    private const float StrandRadius = 0.6f;
    private const float StrandTurn = 6.7f;
    private const float StrandWidth = 0.2f;
    private const int StrandPieces = 12;

    /// <param name="flown">Metres that the bullet has flown; the line is never longer than that.</param>
    public void Draw(World3D world, Vector3 head, Vector3 direction, float flown)
    {
        float length = Math.Min(Length, flown);
        if (length <= 0)
            return;
        Vector3 tail = head - direction * length;
        world.Soft.Streak(tail, head, Width, Color, 1.6f);
        // The core leaves out the rear 30 percent: on a 4 m line it starts 1.2 m from the tail.
        world.Soft.Streak(Vector3.Lerp(tail, head, 0.3f), head, Width / 2, Core, 1.6f);
        if (Strand is { } strand)
        {
            Wind(world, tail, direction, length, flown, strand, 0);
            // Half a turn apart, so the strands stay on opposite sides.
            Wind(world, tail, direction, length, flown, strand, MathF.PI);
        }
    }

    private static void Wind(World3D world, Vector3 tail, Vector3 direction, float length, float flown, Color color, float turn)
    {
        Vector3 side = Vector3.Cross(Maths.Up, direction).Normalized(), up = Vector3.Cross(direction, side);
        Vector3 last = Point(0), lastEdge = default;
        for (int i = 1; i <= StrandPieces; i++)
        {
            Vector3 next = Point(i);
            // At right angles to both the piece and the line of sight, so the flat ribbon faces
            // the camera.
            Vector3 edge = Vector3.Cross(next - last, world.Camera.Eye - next).Normalized() * (StrandWidth / 2);
            if (i == 1)
                lastEdge = edge;
            world.Soft.Quad(last - lastEdge, last + lastEdge, next + edge, next - edge, color, SoftShape.Plain, 0.5f, strength: 1.3f);
            (last, lastEdge) = (next, edge);
        }

        // The angle depends on the distance from the start of the flight, so the winding stands
        // still in space while the bullet passes: flown 10 and length 4 put the tail at 6 m.
        Vector3 Point(int i)
        {
            float along = length * i / StrandPieces;
            (float sin, float cos) = MathF.SinCos((flown - length + along) / StrandTurn * MathF.Tau + turn);
            return tail + direction * along + (side * cos + up * sin) * StrandRadius;
        }
    }
}
