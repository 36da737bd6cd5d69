/*
 * Checks the geometry of the road: times and distances along paths, the position of lanes, and the
 * surface found by raycasts. A sector's player path joins its own road with the next one, so times
 * from 0 to 1 lie on the first and those from 1 to 2 on the second. The tests ride a real level
 * and compare the results with the lengths, points and directions of its sectors.
 */
using System.Numerics;
using Engine;
using Game.Client.Round.Level;

namespace Tests.Level;

public class PathTests : RoadTest
{
    [Fact]
    public void One_time_addresses_two_roads()
    {
        Ride("level_01");
        SectorPath path = Road.Sectors[0].Player!.Path, alone = Road.Sectors[2].Player!.Path;
        float own = Road.Sectors[0].Length, next = Road.Sectors[1].Length;

        // Distances within the own road end at time 1, and the next road adds another 1. Far
        // beyond both the time stops at 3, whose position is still the end of the second road. A
        // path without a following road stops at 1.
        Assert.Equal(1, path.GetCombinedTime(own));
        Assert.Equal(2, path.GetCombinedTime(own + next), 4);
        Assert.Equal(3, path.GetCombinedTime(own + next * 5));
        Assert.Equal(1, alone.GetCombinedTime(5000f));
        Assert.Equal(Road.Sectors[1].Path.PointAt(1), path.GetPositionCombined(3));

        // A quarter of the own length adds 0.25. From 0.9, the last tenth of this road and half of
        // the next give 1.5, each part measured by its own road's length. Too long a distance ends
        // at 2, and a negative one leaves the time as it is.
        Assert.Equal(0.75f, path.TimePlusDistance(0.5f, own * 0.25f), 4);
        Assert.Equal(1.5f, path.TimePlusDistance(0.9f, own * 0.1f + next * 0.5f), 4);
        Assert.Equal(2, path.TimePlusDistance(1.5f, 5000));
        Assert.Equal(0.5f, path.TimePlusDistance(0.5f, -10));
        Assert.Equal(1, alone.TimePlusDistance(0.9f, 5000));
        Assert.Equal(5, Road.TimePlusDistance(Road.Sectors[0], 5, 0));

        // The offset itself has no sign; the side is 1 on the right, -1 on the left and 0 close to
        // the middle, as at 0.1.
        foreach ((float across, int side) in ((float, int)[])[(0.1f, 0), (3, 1), (-3, -1)])
        {
            var data = new SectorPlayerData();
            Vector3 right = Vector3.Cross(Maths.Up, Road.Sectors[0].Path.DirectionAt(0.5f));
            Road.Sectors[0].Player!.Calculate(Road.Sectors[0].Path.PointAt(0.5f) + right * across, path, ref data);
            Assert.Equal(side, data.OffsetSide);
            Assert.Equal(Math.Abs(across), data.Offset, 1);
            Assert.Equal(0.5f, data.SectorTime, 2);
        }
    }

    [Fact]
    public void Lanes_lie_from_left_to_right_on_the_surface()
    {
        Ride("level_01");
        Road.RewindPlayerData();
        SectorBehaviour hill = Road.Sectors[1];
        (Vector3 middle, Quaternion rotation) = Road.GetLinePosition(1, 0.4f, hill, isCast: false);
        (Vector3 left, _) = Road.GetLinePosition(0, 0.4f, hill, isCast: true);
        // On flat ground the height checks below would prove nothing.
        Assert.True(middle.Y > 1, "no hill");
        // Projected on the road's right, lane 0 lies one lane width to the left of lane 1.
        Assert.Equal(-hill.LineWidth, Vector3.Dot(left - middle, rotation.Rotate(Maths.Right)), 1);
        Assert.Equal(middle.Y, left.Y, 1);

        // The surface is found from above and from below; beside the road the result has the height of the path.
        Assert.Equal(SectorRoadTool.GetRoadRaycast(middle with { Y = 300 }), SectorRoadTool.GetRoadRaycast(middle with { Y = -50 }));
        Vector3 beside = middle + rotation.Rotate(Maths.Right) * 60;
        // A zero vector means that no road was hit.
        Assert.Equal(Vector3.Zero, SectorRoadTool.GetRoadRaycast(beside));
        Road.GetCurrentLinePositionDistance(1, 5, isCast: true);
        Drive(400);
        Assert.InRange(SectorRoadTool.GetRoadRaycastWithFix(beside, Road).Y, middle.Y - 0.5f, middle.Y + 0.5f);
        Assert.Equal(1, Road.GetPlayerCurrentLine(), 1);
    }

    [Fact]
    public void A_road_takes_the_width_of_its_preset()
    {
        Ride("level_01");
        SectorBehaviour sector = Road.Sectors[0];
        SectorMeshRoad mesh = sector.Get<SectorMeshRoad>()!;
        Vector3 middle = sector.Path.PointAt(0.5f), right = Vector3.Cross(Maths.Up, sector.Path.DirectionAt(0.5f));
        // Shows that the road reaches 14 m at first, so the miss at 13 m further down is due to
        // the new width.
        Assert.NotEqual(Vector3.Zero, SectorRoadTool.GetRoadRaycast(middle + right * 14));

        mesh.UpdateRoadWidth(12, 1);
        Assert.Equal(12, mesh.TotalRoadWidth);
        // The width counts from the middle to one edge: with 12, a point at 11 is on the road and
        // one at 13 is not.
        Assert.NotEqual(Vector3.Zero, SectorRoadTool.GetRoadRaycast(middle + right * 11));
        Assert.Equal(Vector3.Zero, SectorRoadTool.GetRoadRaycast(middle + right * 13));
    }
}
