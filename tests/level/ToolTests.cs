/*
 * Runs the level builders' tools on small scenes made by hand and checks what they leave behind.
 * Some tests load a level first because the tool works on the scenes of a ride, while the spline
 * and enemy group tests need only a new object. Several tools are called twice or in sequence, to
 * show that a check changes nothing and that a second run replaces the result of the first.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Culling;
using Game.Client.Round.Level.Tools;

namespace Tests.Level;

public class ToolTests : RoadTest
{
    [Fact]
    public void What_lies_astray_is_found_and_put_back()
    {
        Ride("level_01");
        var lost = new SceneObject("lost") { Transform = { Position = new Vector3(0, 20000, 5) } };
        SceneTool tool = new SceneObject("tool").Add<SceneTool>();
        // CheckAABB only counts the strays and leaves them where they are. CheckFixAABB counts the
        // same object and moves it, resetting the height that was out of range and keeping Z at 5.
        Assert.Equal(1, tool.CheckAABB());
        Assert.Equal(20000, lost.Transform.Position.Y);
        Assert.Equal(1, tool.CheckFixAABB());
        Assert.Equal(new Vector3(0, 0, 5), lost.Transform.Position);
    }

    [Fact]
    public void Enemies_stand_in_rows_around_their_place()
    {
        StrictEnemyGroup group = new SceneObject("group") { Transform = { Position = new Vector3(100, 0, 0) } }.Add<StrictEnemyGroup>();
        IReadOnlyList<Vector3> points = group.GetPoints();
        // Four columns, 3 apart, lie evenly around X = 100 at offsets of -4.5, -1.5, 1.5 and 4.5,
        // and three rows lie around Z = 0. Distinct keeps the order of first appearance, so the
        // order of the points is checked too.
        Assert.Equal([95.5f, 98.5f, 101.5f, 104.5f], points.Select(point => point.X).Distinct());
        Assert.Equal([-3, 0, 3], points.Select(point => point.Z).Distinct());
    }

    /// <summary>
    /// Vertex colours mark the route: red alone is its start, red with green is a point on the way,
    /// and green alone is its end.
    /// </summary>
    [Fact]
    public void A_painted_mesh_tells_the_way_of_its_road()
    {
        (Vector3 Place, bool IsRed, bool IsGreen)[] marks =
        [
            (Vector3.Zero, true, false),
            .. Enumerable.Range(1, 45).Select(i => (new Vector3(0, i % 2, i * 2), true, true)),
            (new Vector3(0, 0, 100), false, true),
        ];
        SectorSpline spline = new SceneObject("tool").Add<SectorSpline>();
        Assert.True(spline.Markup(Paint(marks)));
        Assert.Equal(1 + 22 + 1, spline.Spline3d.Count); // every second of the 45 points
        Assert.Equal(new Vector3(0, 0, 100), spline.AnchorEnd.Position);
        // The points on the way alternate between heights 0 and 1, so this shows that the flat
        // spline drops the height.
        Assert.All(spline.Spline2d, knot => Assert.Equal(0, knot.Position.Y));

        // Without the last mark there is no vertex that is only green. Markup must then return
        // false and log exactly one message about the missing end.
        Assert.False(spline.Markup(Paint(marks[..^1])));
        Assert.Contains("end of the route", Assert.Single(Logged));

        // Builds a model from vertices alone, with a full channel as 65535 and an empty one as 0.
        static Model Paint((Vector3 Place, bool IsRed, bool IsGreen)[] marks) => new("road",
            [new ModelNode("road", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, 0)], [], new ModelMesh(
                [.. marks.Select(mark => new ModelVertex
                {
                    Place = mark.Place, Red = mark.IsRed ? ushort.MaxValue : (ushort)0, Green = mark.IsGreen ? ushort.MaxValue : (ushort)0,
                })], [], 0, [new PartBounds(Vector3.Zero, 100)]));
    }

    [Fact]
    public void A_mask_is_shown_once_however_often()
    {
        Ride("level_01");
        ObstacleGroupTest preview = new SceneObject("preview").Add<ObstacleGroupTest>(test => test.Code = "x-x");
        preview.Generate();
        preview.Generate();
        // The mask has two obstacles with a gap between them. Four children here would mean that
        // the second Generate kept those of the first.
        Assert.Equal(2, preview.Object.Children.Count);
        IReadOnlyList<SceneObject> obstacles = preview.Object.Children;
        Assert.Equal(10, Vector3.Distance(obstacles[0].Transform.Position, obstacles[1].Transform.Position), 0.1f);
    }

    [Fact]
    public void Surroundings_get_their_edges()
    {
        Ride("level_01");
        var environment = new SceneObject("environment");
        var rocks = new SceneObject("rocks", environment);
        foreach (float z in (float[])[50, 60, 5000]) // the last one is far outside
            new SceneObject("rock", rocks) { Transform = { Position = new Vector3(20, 0, z) } }.Add<ModelVisual>();
        SectorEnvironmentTool tool = new SceneObject("tool").Add<SectorEnvironmentTool>();
        tool.AutoFill();
        // The name joins the prefix with that of the group "rocks", and it has to exist before the
        // culling is set up, since the tool adds the culling object to it.
        var combined = new SceneObject($"{SectorEnvironmentTool.CombinedMeshPrefix}_rocks");
        Assert.Equal(1, tool.SetupFrustumCulling());
        Assert.Equal(5, combined.Get<FrustumCullingObject>()!.Edges.Length);
        // A new setup throws away the combined object of an earlier one, so nothing else should
        // hold on to it.
        tool.Setup();
        Assert.True(combined.IsDestroyed);
    }
}
