/*
 * Times rays, sphere sweeps, an overlap query, a moving kart and a simulated crowd on one
 * generated scene. BenchmarkDotNet first calls a setup, where the private Build resets the engine,
 * lays out road, kart and walkers and runs 60 frames; the benchmarks then use the fields it
 * filled. Where a category has a baseline, the other method is reported relative to it, so a
 * change to the numbers of one must be made in the other too. The scene carries over between
 * calls: kart, crowd and ray position move on.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using Engine;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Benchmarks;

/// <summary>
/// Measures physics queries on a road of 200 m, single ones and those of a whole crowd, compared with the bare physics library;
/// and a walking crowd, compared with one twice as large.
/// </summary>
[MemoryDiagnoser, GroupBenchmarksBy(BenchmarkLogicalGroupRule.ByCategory), CategoriesColumn]
public class PhysicsBenchmarks
{
    private const int Enemies = 60;

    /// <summary>
    /// Answers false to every hit, so none is accepted as the closest and the sweep has to go on
    /// through the other candidates, like a query that collects several hits.
    /// </summary>
    private static readonly DynamicTree.SweepCastFilterPost TakesAll = static _ => false;

    /// <summary>
    /// Reused by the queries, so that the array isn't among the bytes that MemoryDiagnoser reports.
    /// </summary>
    private readonly Hit[] _hits = new Hit[16];
    private readonly Collider[] _found = new Collider[16];
    private readonly List<RigidBody> _crowd = [];
    private CharacterController _kart = null!;
    private int _ground;
    private float _along;

    [GlobalSetup]
    public void Build() => Build(Enemies);

    /// <summary>
    /// Serves only the benchmark named as its target. That one runs the same code as its baseline,
    /// so the difference between them comes from the scene alone.
    /// </summary>
    [GlobalSetup(Target = nameof(StepWithTwiceTheCrowd))]
    public void BuildTwice() => Build(Enemies * 2);

    /// <summary>
    /// The direction has length 1, so 20 is a distance: the ray goes from height 5 to -15, and the
    /// road lies between -3 and 3.
    /// </summary>
    [Benchmark(Baseline = true), BenchmarkCategory("ray")]
    public bool BareRay() => Solver.World.DynamicTree.RayCast(
        new JVector(1.3f, 5, Along()), new JVector(0, -1, 0), 20, null, null, out _, out _, out _);

    [Benchmark, BenchmarkCategory("ray")]
    public bool ProbeTheRoadFromFarAbove() =>
        Physics.Raycast(new Vector3(1.3f, 10_000, Along()), -Vector3.UnitY, 20_000, 1 << _ground, out _);

    /// <summary>
    /// The vector (0, 0, 30) is the whole path and the 1 after it the fraction to sweep, which
    /// equals the unit direction and distance of 30 in SweepThroughTheCrowd.
    /// </summary>
    [Benchmark(Baseline = true), BenchmarkCategory("sweep")]
    public bool BareSweep() => Solver.World.DynamicTree.SweepCastSphere(1, new JVector(0, 1, 50), new JVector(0, 0, 30), 1, null, TakesAll,
        out _, out _, out _, out _, out _);

    [Benchmark, BenchmarkCategory("sweep")]
    public int SweepThroughTheCrowd() => Physics.SphereCast(new Vector3(0, 1, 50), 1, Vector3.UnitZ, 30, Physics.EveryLayer, _hits);

    /// <summary>For each enemy, what is below it and what is in its way, asked of the bare physics library.</summary>
    [Benchmark(Baseline = true), BenchmarkCategory("questions")]
    public int BareCrowdAsks()
    {
        // Counts only rays that hit. Returning it keeps the results in use, so that the work can't
        // be optimized away.
        int found = 0;
        DynamicTree tree = Solver.World.DynamicTree;
        foreach (RigidBody body in _crowd)
        {
            Vector3 at = body.Transform.Position;
            if (tree.RayCast(new JVector(at.X, at.Y + 5, at.Z), new JVector(0, -1, 0), 20, null, null, out _, out _, out _))
                found++;
            tree.SweepCastSphere(0.5f, new JVector(at.X, at.Y + 1, at.Z), new JVector(0, 0, -3), 1, null, TakesAll,
                out _, out _, out _, out _, out _);
        }
        return found;
    }

    [Benchmark, BenchmarkCategory("questions")]
    public int CrowdAsks()
    {
        int found = 0;
        foreach (RigidBody body in _crowd)
        {
            Vector3 at = body.Transform.Position;
            if (Physics.Raycast(at + Vector3.UnitY * 5, -Vector3.UnitY, 20, Physics.EveryLayer, out _))
                found++;
            Physics.SphereCast(at + Vector3.UnitY, 0.5f, -Vector3.UnitZ, 3, Physics.EveryLayer, _hits);
        }
        return found;
    }

    /// <summary>
    /// The centre is a fixed point among the first rows of walkers, from z 60 to 70, and doesn't
    /// follow _kart. The mask leaves out the ground.
    /// </summary>
    [Benchmark, BenchmarkCategory("kart")]
    public int FindAroundTheKart() => Physics.OverlapSphere(new Vector3(0, 1, 65), 5, ~(1 << _ground), _found);

    [Benchmark, BenchmarkCategory("kart")]
    public void DriveTheKart()
    {
        // Goes back before the road ends at z 200. At 0.8 a call, a lap from 5 to 190 takes about
        // 232 calls if nothing holds the kart up.
        if (_kart.Transform.Position.Z > 190)
            _kart.Transform.Position = new Vector3(0, 3, 5);
        _kart.Move(new Vector3(0, -1.6f, 0.8f));
    }

    [Benchmark(Baseline = true), BenchmarkCategory("crowd")]
    public void StepWithTheCrowd()
    {
        // The sideways speed swings between -1 and 1, so the walkers keep moving but stay near
        // their places. The vertical speed is kept, or falling would start anew in each frame.
        foreach (RigidBody body in _crowd)
            body.Velocity = new Vector3(MathF.Sin((float)Time.Now), body.Velocity.Y, 0);
        GameLoop.Frame(Time.FixedDelta);
    }

    [Benchmark, BenchmarkCategory("crowd")]
    public void StepWithTwiceTheCrowd() => StepWithTheCrowd();

    private void Build(int enemies)
    {
        GameLoop.Reset();
        _ground = Physics.Layer("Ground");
        int kart = Physics.Layer("Kart"), enemy = Physics.Layer("Enemy");
        Physics.SetSolid(kart, _ground);
        Physics.SetSolid(enemy, _ground);
        Physics.SetSolid(enemy, enemy);

        var vertices = new List<Vector3>();
        var triangles = new List<int>();
        for (int i = 0; i <= 100; i++)
        {
            int at = vertices.Count;
            float height = MathF.Sin(i * 0.1f) * 3;
            vertices.AddRange([new(-8, height, i * 2), new(8, height, i * 2)]);
            // Joins this pair of vertices with the previous one, at - 2 and at - 1. Both triangles
            // wind the same way, so their normals both point up.
            if (i > 0)
                triangles.AddRange([at - 2, at, at - 1, at - 1, at, at + 1]);
        }
        new SceneObject("road") { Layer = _ground }.Add<MeshCollider>(mesh => mesh.SetMesh([.. vertices], [.. triangles]));
        _kart = new SceneObject("kart") { Layer = kart, Transform = { Position = new Vector3(0, 3, 5) } }
            .Add<CharacterController>(controller => controller.Center = Vector3.UnitY);
        for (int i = 0; i < enemies; i++)
        {
            // The second crowd walks between the rows of the first, on the same slope.
            float row = i % Enemies / 8 + i / Enemies * 0.5f;
            // Eight walkers share a row. Walker 13 is in row 1, column 5, at x 3 and z 63.6;
            // walker 73 has the same column but row 1.5, at z 65.4.
            var place = new Vector3(i % Enemies % 8 * 1.8f - 6, 5, 60 + row * 3.6f);
            var walker = new SceneObject("enemy") { Layer = enemy, Transform = { Position = place } };
            walker.Add<CapsuleCollider>(capsule => capsule.Center = Vector3.UnitY);
            _crowd.Add(walker.Add<RigidBody>(body => body.IsUpright = true));
        }
        // The walkers start at height 5, above the road, and need time to fall before anything is
        // measured.
        for (int i = 0; i < 60; i++)
            GameLoop.Frame(Time.FixedDelta);
    }

    /// <summary>
    /// Moves each ray on by 0.37, so that successive rays don't repeat the same query. The
    /// remainder keeps z below 190, on the road: 189.9 is followed by 0.27.
    /// </summary>
    private float Along() => _along = (_along + 0.37f) % 190;
}
