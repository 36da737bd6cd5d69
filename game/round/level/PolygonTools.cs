using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>Polygons on the ground: points in order, the last one joins the first.</summary>
public static class PolygonTools
{
    /// <summary>A polygon without area would otherwise be searched for ever.</summary>
    private const int MaxDraws = 1000;

    /// <summary>Even-odd rule. Points exactly on an edge may fall either way.</summary>
    public static bool IsPointInPolygon(Vector2 point, Vector2[] polygon)
    {
        bool inside = false;
        for (int i = 0, j = polygon.Length - 1; i < polygon.Length; j = i++)
        {
            if (Crosses(point, polygon[i], polygon[j]))
                inside = !inside;
        }
        return inside;
    }

    public static bool IsPointInPolygonIgnoreY(Vector3 point, Vector3[] polygon)
    {
        bool inside = false;
        for (int i = 0, j = polygon.Length - 1; i < polygon.Length; j = i++)
        {
            if (Crosses(point.Flat(), polygon[i].Flat(), polygon[j].Flat()))
                inside = !inside;
        }
        return inside;
    }

    public static Vector2 MinPointOnThePolygon(Vector2[] polygon) => polygon.Aggregate(Vector2.Min);

    public static Vector2 MaxPointOnThePolygon(Vector2[] polygon) => polygon.Aggregate(Vector2.Max);

    /// <summary>Zero when the polygon has no area to speak of.</summary>
    public static Vector2 GeneratePointInsidePolygon(Vector2[] polygon)
    {
        Vector2 min = MinPointOnThePolygon(polygon), max = MaxPointOnThePolygon(polygon);
        for (int i = 0; i < MaxDraws; i++)
        {
            float x = Chance.Range(min.X, max.X);
            var point = new Vector2(x, Chance.Range(min.Y, max.Y));
            if (IsPointInPolygon(point, polygon))
                return point;
        }
        return Vector2.Zero;
    }

    /// <summary>Two circles of one radius; touching counts.</summary>
    public static bool IsCirclesIntersects(Vector2 a, Vector2 b, float radius) => Vector2.Distance(a, b) <= radius + radius;

    /// <summary>A point whose circle touches none of the others', or zero when there seems to be no room.</summary>
    public static Vector2 GeneratePointInsidePolygon(Vector2[] polygon, Vector2[] points, float radius, int iterations)
    {
        for (int i = 0; i < iterations; i++)
        {
            Vector2 candidate = GeneratePointInsidePolygon(polygon);
            if (!Array.Exists(points, point => IsCirclesIntersects(point, candidate, radius)))
                return candidate;
        }
        return Vector2.Zero;
    }

    /// <summary>Seen from above: x and z.</summary>
    public static Vector2 Flat(this Vector3 point) => new(point.X, point.Z);

    private static bool Crosses(Vector2 p, Vector2 a, Vector2 b) =>
        a.Y > p.Y != b.Y > p.Y && p.X - a.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y);
}
