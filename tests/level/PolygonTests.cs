/*
 * Checks the flat geometry used to place things: whether a point lies in a polygon, and drawing
 * random points inside one that keep away from those already taken.
 */
using System.Numerics;
using Game.Client.Round.Level;
using Tests.Engine;

namespace Tests.Level;

public class PolygonTests : EngineTest
{
    [Fact]
    public void Bounds_are_seen_from_above()
    {
        SectorBounds bounds = SectorBounds.CreateTest([new(0, 0), new(10, 0), new(0, 10)]);
        // Only x and z count, so a height of 500 changes nothing. The point (8, 8) lies beyond the
        // slanted side, where x + z = 10.
        Assert.True(bounds.IsInBounds(new Vector3(2, 500, 2)));
        Assert.False(bounds.IsInBounds(new Vector3(8, 0, 8)));
        Assert.False(PolygonTools.IsPointInPolygon(Vector2.Zero, []));
    }

    [Fact]
    public void Drawn_points_keep_their_distance_and_stay_inside()
    {
        Vector2[] ring = [new(100, 0), new(120, 0), new(120, 20), new(100, 20)], taken = new Vector2[12];
        for (int i = 0; i < taken.Length; i++)
        {
            Vector2 point = PolygonTools.GeneratePointInsidePolygon(ring, taken[..i], 2, 500);
            Assert.True(PolygonTools.IsPointInPolygon(point, ring));
            // The distance of 2 works like a radius around both points, so they end up more than 4
            // apart.
            Assert.All(taken[..i], other => Assert.True(Vector2.Distance(other, point) > 4));
            taken[i] = point;
        }
        // There is no room left, and then a polygon without any.
        Assert.Equal(Vector2.Zero, PolygonTools.GeneratePointInsidePolygon(ring, taken, 20, 50));
        Assert.Equal(Vector2.Zero, PolygonTools.GeneratePointInsidePolygon([new(1, 1), new(5, 1), new(1, 1)]));
    }
}
