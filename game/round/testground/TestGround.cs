/*
 * Builds a drivable arena around the world's origin. Make lays down the ground as a flat mesh with
 * a separate box for the physics, then places the listed ramps and a ring of rocks facing inwards.
 * FillPlane computes the ground's grid, while MakeRamp and MakeRock derive their colliders from
 * the loaded model's bounds. Nothing is kept between calls, so the scene owns the result.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Vehicle.Development;

/// <summary>Builds the test ground: a flat square of desert with ramps, surrounded by rocks.</summary>
public static class TestGround
{
    /// <summary>
    /// Measured from the middle to an edge, so the square is 480 wide. The mesh, its collider and
    /// the ring of rocks all depend on it.
    /// </summary>
    private const float HalfSize = 240;

    /// <summary>Light is calculated at the corners of the mesh, so the ground is divided into this many cells on each side.</summary>
    private const int Cells = 40;

    private const string Ramp = "obstacles/ramp_solid_steel";

    /// <summary>The ramps: place, degrees and scale. Each rises in its forward direction. Two back to back form a bridge.</summary>
    private static readonly (Vector3 Place, float Turn, Vector3 Scale)[] Ramps =
    [
        (new(0, 0, 60), 0, new(1.6f, 0.9f, 1.8f)),
        (new(-30, 0, 40), 0, new(1.8f, 1.1f, 2)), (new(-30, 0, 53), 180, new(1.8f, 1.1f, 2)),
        (new(34, 0, 50), 90, new(1.6f, 0.6f, 1.5f)),
        (new(30, 0, -40), 200, new(2.4f, 1.6f, 3.2f)),
    ];

    private static readonly string[] Rocks = ["mountain_a", "spire_a", "mountain_b", "rock_arch", "spire_b", "mountain_c", "skull_rock"];

    public static void Make(Scene scene)
    {
        var ground = new SceneObject("ground", scene) { Layer = LayersConfig.Road.Id };
        ground.Add<MeshVisual>(visual =>
        {
            FillPlane(visual.Mesh);
            var tiling = new Vector2(1 / RoadColors.Load("desert").GroundMetres);
            visual.Surfaces = [new Surface("Models/road/ground_desert") { Tiling = tiling }];
        });
        // The box is 10 thick and its centre lies 5 below zero, so its top face is at height 0,
        // level with the visible mesh.
        ground.Add<BoxCollider>(box => (box.Size, box.Center) = (new Vector3(HalfSize * 2, 10, HalfSize * 2), new Vector3(0, -5, 0)));
        foreach ((Vector3 place, float turn, Vector3 scale) in Ramps)
            MakeRamp(scene, place, turn, scale);
        // Seven names over 21 places use each rock three times, and the same rock returns every
        // 120 degrees.
        for (int i = 0; i < 21; i++)
            MakeRock(scene, Rocks[i % Rocks.Length], i * 360 / 21f);
    }

    private static void FillPlane(DynamicMesh mesh)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        for (int z = 0; z <= Cells; z++)
        {
            for (int x = 0; x <= Cells; x++)
            {
                // Maps grid numbers to places around the origin: 0 gives -240, 20 gives 0 and 40
                // gives 240, so a cell is 12 wide. The place also serves as texture coordinate,
                // which the surface's tiling then scales.
                Vector2 place = (new Vector2(x, z) * 2 / Cells - Vector2.One) * HalfSize;
                int at = vertices.Count;
                vertices.Add(new MeshVertex(new Vector3(place.X, 0, place.Y), Maths.Up, place));
                // The first row and column have no cell behind them. A row holds Cells + 1
                // vertices, so at - Cells - 1 is the neighbour in the previous row. For x = 1 and
                // z = 1, at is 42 and the triangles are 0, 41, 42 and 0, 42, 1.
                if (x > 0 && z > 0)
                    indices.AddRange([at - Cells - 2, at - 1, at, at - Cells - 2, at, at - Cells - 1]);
            }
        }
        mesh.Fill([.. vertices], [.. indices]);
    }

    private static void MakeRamp(Scene scene, Vector3 place, float turn, Vector3 scale)
    {
        Model model = ModelLibrary.Load(Ramp);
        var ramp = new SceneObject("ramp", scene)
        {
            Layer = LayersConfig.Road.Id,
            Transform = { Position = place, LocalRotation = Maths.Euler(0, turn, 0), LocalScale = scale },
        };
        ramp.Add<ModelVisual>(visual => visual.Model = model);
        // The collider is a plain wedge in the model's own units, rising from Min.Z to Max.Z. The
        // object's scale applies on top: 2.7 becomes 2.97 for both halves of the bridge, so their
        // high edges meet.
        float left = model.Min.X, right = model.Max.X, begin = model.Min.Z, end = model.Max.Z, top = 2.7f;
        Vector3[] corners =
        [
            new(left, 0, begin), new(right, 0, begin), new(left, 0, end), new(right, 0, end),
            new(left, top, end), new(right, top, end),
        ];
        ramp.Add<MeshCollider>(mesh => mesh.SetMesh(corners, [0, 4, 5, 0, 5, 1, 3, 5, 4, 3, 4, 2, 0, 2, 4, 1, 5, 3]));
    }

    private static void MakeRock(Scene scene, string name, float around)
    {
        Model model = ModelLibrary.Load($"desert/{name}");
        // The direction from the middle to the rock. Negated below, it turns the rock's front
        // towards the middle.
        Vector3 way = Maths.Euler(0, around, 0).Rotate(Maths.Forward);
        var rock = new SceneObject(name, scene)
        {
            Layer = LayersConfig.Obstacle.Id,
            Transform = { Position = way * (HalfSize - 30), LocalRotation = Maths.LookRotation(-way) },
        };
        rock.Add<ModelVisual>(visual => visual.Model = model);
        rock.Add<BoxCollider>(box => (box.Size, box.Center) = (model.Size, (model.Min + model.Max) / 2));
    }
}
