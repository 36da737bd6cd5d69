using System.Numerics;
using Engine;
using Game.Client.Level;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Scenery;
using Newtonsoft.Json.Linq;

namespace Tests.Data;

/// <summary>Checks that road files fit together, because levels join them in any order.</summary>
public class GameDataRoadTests
{
    /// <summary>Half the width of the widest road, in metres.</summary>
    private const float HalfRoad = 10;

    public static TheoryData<string> Pieces => [.. RoadPiece.FindAll()];

    [Theory, MemberData(nameof(Pieces))]
    public void A_piece_can_be_joined_to_any_other(string name)
    {
        RoadPiece piece = RoadPiece.Load(name);
        VertexPath path = piece.Path;
        int least = name == "sector_tutorial" ? 150 : name.EndsWith("_boss", StringComparison.Ordinal) ? 210 : 250;
        Assert.True(path.Length >= least && path.Length <= 410, $"is {path.Length:F0} m long, not {least} to 410");
        Assert.InRange(path.Length / (path.Count - 1), 2, 5); // light is calculated at these points, so they must be close enough
        Assert.InRange(path.Length / piece.Tiling, 9.5, 10.5); // the lane texture is 10 m long

        // The road begins at the origin towards +z and ends at the same height, level at both ends.
        Assert.True(path.PointAt(0).Length() < 0.001f);
        Assert.True(Maths.Angle(path.DirectionAt(0), Maths.Forward) < 0.1f, "does not begin straight ahead");
        Assert.True(Math.Abs(path.PointAt(1).Y) < 0.01f, "does not end on the plain");
        Assert.True(Math.Abs(path.DirectionAt(1).Y) < 0.002f, "ends on a slope");

        float turn = Maths.SignedAngle(Maths.Forward, path.DirectionAt(1), Maths.Up);
        Assert.InRange(Math.Abs(turn), 0, 90);
        if (name.EndsWith("_boss") || name.EndsWith("_straight"))
            Assert.True(Math.Abs(turn) < 0.1f, "turns, though it is repeated without end");

        for (int i = 1; i < path.Count; i++)
        {
            Vector3 a = path.GetTangent(i - 1), b = path.GetTangent(i);
            float step = Vector3.Distance(path.GetPoint(i - 1), path.GetPoint(i));
            Assert.True(path.GetPoint(i).Y > -0.3f, "lies below the plain");
            Assert.InRange(MathF.Asin(Math.Abs(b.Y)) * Maths.RadToDeg, 0, 10);
            // In a narrower bend the strips of ground beside the road would overlap themselves.
            Assert.True(step / Math.Max(Maths.Angle(a with { Y = 0 }, b with { Y = 0 }) * Maths.DegToRad, 1e-6f) > 60, "bends too sharply");
        }
    }

    [Theory, MemberData(nameof(Pieces))]
    public void The_whole_road_is_inside_its_bounds(string name)
    {
        RoadPiece piece = RoadPiece.Load(name);
        VertexPath path = piece.Path;
        Vector3 end = path.PointAt(1), right = Right(path.Count - 1) * piece.Bounds;
        Vector2[] bounds = [new(-piece.Bounds, 0), new(piece.Bounds, 0), (end + right).Flat(), (end - right).Flat()];
        for (int i = 1; i < path.Count - 1; i++)
        {
            foreach (float across in (ReadOnlySpan<float>)[-HalfRoad, 0, HalfRoad])
            {
                Vector3 place = path.GetPoint(i) + Right(i) * across;
                Assert.True(PolygonTools.IsPointInPolygon(place.Flat(), bounds), $"{name} leaves its bounds");
            }
        }

        Vector3 Right(int vertex) => Vector3.Cross(Maths.Up, path.GetTangent(vertex)).Normalized();
    }

    /// <summary>Three sectors are on the road at once. They must not overlap, because the road's surface is searched from above.</summary>
    [Fact]
    public void No_level_crosses_itself()
    {
        var levels = JObject.Parse(Resources.ReadText("Configs/config_levels")!)["data"]!
            .ToObject<Dictionary<string, List<LevelConfig>>>()!;
        var pieces = RoadPiece.FindAll().ToDictionary(name => name, name => RoadPiece.Load(name).Path);
        foreach ((string level, List<LevelConfig> sectors) in levels)
        {
            var laid = new List<Vector3[]>();
            Matrix4x4 place = Matrix4x4.Identity;
            foreach (VertexPath path in sectors.Select(sector => pieces[sector.SceneName]))
            {
                laid.Add([.. Enumerable.Range(0, path.Count).Select(i => Vector3.Transform(path.GetPoint(i), place))]);
                place = Matrix4x4.CreateFromQuaternion(SectorMeshRoad.DisableTiltingSide(path.RotationAt(1)))
                    * Matrix4x4.CreateTranslation(path.PointAt(1)) * place;
            }
            for (int i = 2; i < laid.Count; i++)
            {
                float gap = laid[i].Min(point => laid[i - 2].Min(other => Vector3.Distance(point, other)));
                Assert.True(gap > 100, $"{level}: sector {i} comes within {gap:F0} m of sector {i - 2}");
            }
            Assert.True(Math.Abs(pieces[sectors[^1].SceneName].DirectionAt(1).X) < 0.002f, $"{level} goes on in circles beyond its end");
        }
    }
}
