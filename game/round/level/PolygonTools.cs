using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>Polygons on the ground: points in order, the last one joins the first.</summary>
public static class PolygonTools
{
    /// <summary>Limits the draws of a random point: in a polygon without area none would ever fit.</summary>
    private const int MaxDraws = 1000;

    /// <summary>Whether a point lies inside a polygon (even-odd rule). For points exactly on an edge either answer is possible.</summary>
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

    /// <summary>A random point inside the polygon; zero when the polygon has hardly any area.</summary>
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

    /// <summary>Whether two circles with the same radius overlap or touch.</summary>
    public static bool IsCirclesIntersects(Vector2 a, Vector2 b, float radius) => Vector2.Distance(a, b) <= radius + radius;

    /// <summary>A random point that keeps its distance from all others; zero when there seems to be no room.</summary>
    public static Vector2 GeneratePointInsidePolygon(Vector2[] polygon, Vector2[] points, float radius, int iterations)
    {
        for (int i = 0; i < iterations; i++)
        {
            Vector2 candidate = GeneratePointInsidePolygon(polygon);
            if (!HasNear(points, candidate, radius))
                return candidate;
        }
        return Vector2.Zero;
    }

    /// <summary>The point as seen from above: its x and z.</summary>
    public static Vector2 Flat(this Vector3 point) => new(point.X, point.Z);

    // Hundreds of places are tried in a single frame, so this is a loop instead of a lambda, which would be an object each time.
    private static bool HasNear(Vector2[] points, Vector2 candidate, float radius)
    {
        foreach (Vector2 point in points)
        {
            if (IsCirclesIntersects(point, candidate, radius))
                return true;
        }
        return false;
    }

    private static bool Crosses(Vector2 p, Vector2 a, Vector2 b) =>
        a.Y > p.Y != b.Y > p.Y && p.X - a.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y);
}
