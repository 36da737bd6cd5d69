using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Scenery;

/// <summary>The lie of the land around a piece of road, in the piece's space.</summary>
public sealed class RoadGround(VertexPath path)
{
    /// <summary>From the edge of the strips beside the road, a hill runs out into the plain.</summary>
    public const float SlopeFrom = 46, SlopeTo = 96;

    /// <summary>A place beside the road; before its beginning and behind its end it goes straight on.</summary>
    public Vector3 Point(float along, float across, float up)
    {
        float time = along / path.Length, end = Math.Clamp(time, 0, 1);
        Vector3 middle = path.PointAt(end), direction = path.DirectionAt(end);
        Vector3 ahead = (direction with { Y = 0 }).Normalized(), right = Vector3.Cross(Maths.Up, ahead);
        Vector3 place = middle + ahead * ((time - end) * path.Length) + right * across;
        return place with { Y = middle.Y * Height(Math.Abs(across)) + up };
    }

    /// <summary>How much of the road's height is left so far from its middle.</summary>
    public static float Height(float distance)
    {
        float t = Maths.InverseLerp(SlopeFrom, SlopeTo, distance);
        return 1 - t * t * (3 - 2 * t);
    }
}
