using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>Finds the road's surface.</summary>
public static class SectorRoadTool
{
    private const float ProbeHeight = 10000;

    /// <summary>The road's surface above or below a point; zero where there is no road.</summary>
    public static Vector3 GetRoadRaycast(Vector3 origin) => GetRoadRaycastWithNormal(origin).position;

    public static Vector3 GetRoadRaycast(Vector2 origin) => GetRoadRaycast(new Vector3(origin.X, 0, origin.Y));

    public static (Vector3 position, Vector3 normal) GetRoadRaycastWithNormal(Vector3 origin)
    {
        var top = new Vector3(origin.X, ProbeHeight, origin.Z);
        return Physics.Raycast(top, -Maths.Up, ProbeHeight * 2, 1 << LayersConfig.Road.Id, out Hit hit) ? (hit.Point, hit.Normal) : default;
    }

    /// <summary>
    /// The road's surface above or below a point; where there is no road, at the height of the closest point of its path.
    /// </summary>
    public static Vector3 GetRoadRaycastWithFix(Vector3 origin, LevelModule levelModule)
    {
        Vector3 road = GetRoadRaycast(origin);
        return Maths.Approximately(road, Vector3.Zero) ? origin with { Y = levelModule.GetClosestCombinedData(origin).position.Y } : road;
    }

    /// <summary>Whether the road rises between two points and blocks the straight way.</summary>
    public static bool IsRoadAhead(Vector3 from, Vector3 to, float r)
    {
        Vector3 direction = to - from;
        int mask = 1 << LayersConfig.Road.Id;
        return r > 0
            ? Physics.SphereCast(from, r, direction, direction.Length(), mask, out _)
            : Physics.Raycast(from, direction, direction.Length(), mask, out _);
    }
}
