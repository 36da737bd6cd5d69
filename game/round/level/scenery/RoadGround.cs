using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Scenery;

/// <summary>The height of the land around a piece of road, in that piece's own space.</summary>
public sealed class RoadGround(VertexPath path)
{
    /// <summary>Metres from the road's middle between which the land goes down from the road's height to the plain.</summary>
    public const float SlopeFrom = 46, SlopeTo = 96;

    /// <summary>
    /// The position of a place beside the road. Before the road's beginning and behind its end the road is continued straight.
    /// </summary>
    public Vector3 Point(float along, float across, float up)
    {
        float time = along / path.Length, end = Math.Clamp(time, 0, 1);
        Vector3 middle = path.PointAt(end), direction = path.DirectionAt(end);
        Vector3 ahead = (direction with { Y = 0 }).Normalized(), right = Vector3.Cross(Maths.Up, ahead);
        Vector3 place = middle + ahead * ((time - end) * path.Length) + right * across;
        return place with { Y = middle.Y * Height(Math.Abs(across)) + up };
    }

    /// <summary>The land's height this many metres from the road's middle, as a share of the road's height.</summary>
    public static float Height(float distance)
    {
        float t = Maths.InverseLerp(SlopeFrom, SlopeTo, distance);
        return 1 - t * t * (3 - 2 * t);
    }
}
