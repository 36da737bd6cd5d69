/*
 * Checks ray, sphere, capsule and box queries against the boxes and roads that PhysicsTest builds.
 * Layers are passed as bit masks: 1 means layer 0, where boxes lie by default, and 1 << Ground
 * means the road. The queries that fill _hits or _found return a count, and entries beyond it may
 * be left from an earlier call. Changes lists what can happen to a collider, and Sees is the probe
 * that tells whether the queries have noticed.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

public class PhysicsQueryTests : PhysicsTest
{
    private static readonly Vector3 Down = -Vector3.UnitY;
    /// <summary>
    /// Room for four, fewer than the six boxes in the test of a full buffer.
    /// </summary>
    private readonly Hit[] _hits = new Hit[4];
    private readonly Collider[] _found = new Collider[4];

    [Fact]
    public void A_ray_meets_the_road_exactly_from_far_above_and_on_its_seams()
    {
        Road(new(0, 2), new(10, 2), new(20, 4));
        // x 0 is the seam between the two columns of triangles, and -10 and 10 are the outer
        // edges. z 10 is the seam between the flat part and the slope, and (5, 5) lies on a
        // diagonal between two triangles.
        foreach (float x in (float[])[0, 5, -3.3f, -10, 10])
        {
            foreach (float z in (float[])[0.5f, 5, 10])
            {
                Assert.True(Physics.Raycast(new Vector3(x, 10_000, z), Down, 20_000, 1 << Ground, out Hit hit), $"missed at {x}, {z}");
                Assert.Equal(2, hit.Point.Y, 0.001f);
                Assert.Equal(9998, hit.Distance, 0.01f);
                // The slope rises 2 over 10, so its normal has a Y of 10 / √104, about 0.98. On
                // the seam either neighbour's normal passes.
                Assert.True(hit.Normal.Y > 0.97f);
            }
        }
        // From below the road isn't hit, as only its upper side counts. The next ray starts 3
        // above the road and ends after 2.9.
        Assert.False(Physics.Raycast(new Vector3(0, -5, 5), Vector3.UnitY, 100, 1 << Ground, out _));
        Assert.False(Physics.Raycast(new Vector3(0, 5, 5), Down, 2.9f, 1 << Ground, out _));
    }

    [Fact]
    public void A_sphere_meets_a_wall_where_they_touch()
    {
        BoxCollider wall = Box(new Vector3(0, 0, 10), new Vector3(4, 4, 2));
        // The direction has length 3, but the distance is still in world units: the near face is
        // at z 9, and a ball of radius 1 stops with its centre at 8.
        Assert.True(Physics.SphereCast(default, 1, new Vector3(0, 0, 3), 20, 1, out Hit hit));
        Assert.Equal(wall, hit.Collider);
        Assert.Equal(8, hit.Distance, 0.01f);
        Assert.True(Vector3.Distance(new Vector3(0, 0, 9), hit.Point) < 0.01f, hit.Point.ToString());
        Assert.True(Vector3.Distance(-Vector3.UnitZ, hit.Normal) < 0.01f, hit.Normal.ToString());
    }

    [Fact]
    public void What_is_touched_at_the_start_counts_with_and_without_a_direction()
    {
        // The near face is at z 0.3, inside the ball of radius 1. Such a start overlap gives
        // distance 0 and the start itself as the point, even when the cast leads away or nowhere.
        Box(new Vector3(0, 0, 0.8f), Vector3.One);
        var from = new Vector3(0, 0.1f, 0);
        foreach (Vector3 direction in (Vector3[])[default, Vector3.UnitZ, -Vector3.UnitZ])
        {
            Assert.Equal(1, Physics.SphereCast(from, 1, direction, 5, 1, _hits));
            Assert.Equal((0, from), (_hits[0].Distance, _hits[0].Point));
        }
        // From z -1 the ball reaches only to 0, and without a direction it never gets to 0.3.
        Assert.Equal(0, Physics.SphereCast(new Vector3(0, 0, -1), 1, default, 5, 1, _hits));
    }

    [Fact]
    public void The_nearest_come_first_and_a_full_buffer_keeps_them()
    {
        // Made out of order, so that neither the order of creation nor its reverse can pass for
        // nearest first.
        foreach (float z in (float[])[30, 10, 50, 20, 60, 40])
            Box(new Vector3(0, 0, z), Vector3.One).Object.Name = $"{z}";
        Assert.Equal(4, Physics.SphereCast(default, 0.5f, Vector3.UnitZ, 100, 1, _hits));
        Assert.Equal(["10", "20", "30", "40"], _hits.Select(hit => hit.Object.Name));
        // The box at 10 begins at 9.5, and the ball's radius takes off another 0.5.
        Assert.Equal(9, _hits[0].Distance, 0.01f);

        Assert.Equal(4, Physics.OverlapSphere(default, 100, 1, _found));
        // An overlap promises no order, so this asks only that no collider fills two places.
        Assert.Equal(4, _found.Distinct().Count());
        Assert.Equal(1, Physics.OverlapSphere(new Vector3(0, 0, 30), 1, 1, _found));
    }

    [Fact]
    public void A_mesh_is_one_hit()
    {
        Road(new(0, 0), new(10, 0), new(20, 0));
        // The ball comes down on the seam at z 10 and touches several triangles, which must be
        // merged into one hit. It travels 5 minus its radius of 2.
        Assert.Equal(1, Physics.SphereCast(new Vector3(0, 5, 10), 2, Down, 10, 1 << Ground, _hits));
        Assert.Equal(3, _hits[0].Distance, 0.01f);
        Assert.Equal(1, Physics.OverlapSphere(new Vector3(0, 0, 10), 3, 1 << Ground, _found));
    }

    /// <summary>Changes to a collider that queries must notice at once, even in a pause.</summary>
    public static TheoryData<string, Action<Collider>, bool> Changes => new()
    {
        { "moved away", box => box.Transform.Position += new Vector3(50, 0, 0), false },
        { "moved a little", box => box.Transform.Position += new Vector3(0.4f, 0, 0), true },
        { "parent moved", box => box.Object.Parent!.Transform.Position += new Vector3(0, 50, 0), false },
        { "component off", box => box.IsEnabled = false, false },
        { "object off", box => box.Object.IsActive = false, false },
        { "parent off", box => box.Object.Parent!.IsActive = false, false },
        { "off and on", box => { box.IsEnabled = false; Sees(box); box.IsEnabled = true; }, true },
        { "destroyed", box => box.Object.Destroy(), false },
        { "shrunk", box => box.Transform.LocalScale = new Vector3(0.1f), false },
        { "another layer", box => box.Object.Layer = Ground, false },
        { "trigger", box => box.IsTrigger = true, true },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void A_query_sees_the_present(string change, Action<Collider> apply, bool isSeen)
    {
        // At scale 0 game time stands still, so a query can't rely on a later physics step to
        // bring the change in.
        foreach (float scale in (float[])[1, 0])
        {
            BoxCollider box = Box(default, Vector3.One);
            box.Object.SetParent(new SceneObject("parent"));
            Time.Scale = scale;
            Frames(3);
            Assert.True(Sees(box));
            apply(box);
            // Asked with no frame since the change; the second question, three frames on, shows
            // that the answer lasts.
            Assert.True(isSeen == Sees(box), $"{change} at time scale {scale}");
            Frames(3);
            Assert.True(isSeen == Sees(box), $"{change} at time scale {scale}, later");
            // A box left standing would raise the count in Sees to 2 in the next round. After the
            // change "destroyed" this is a second call to Destroy.
            box.Object.Destroy();
        }
    }

    [Fact]
    public void Capsules_and_boxes_find_what_they_touch()
    {
        Box(new Vector3(0, 0, 10), Vector3.One);
        // The capsule's round end reaches z 9.6, just past the face at 9.5. The second capsule
        // stands upright and stays far away.
        Assert.Equal(1, Physics.OverlapCapsule(default, new Vector3(0, 0, 9), 0.6f, 1, _found));
        Assert.Equal(0, Physics.OverlapCapsule(default, new Vector3(0, 9, 0), 0.6f, 1, _found));
        Assert.Equal(1, Physics.OverlapBox(new Vector3(0, 0, 5), new Vector3(1, 1, 9.2f), Quaternion.Identity, 1, _found));
        // Turned a quarter about the vertical, the long side lies along x and no longer reaches
        // the box.
        Assert.Equal(0, Physics.OverlapBox(new Vector3(0, 0, 5), new Vector3(1, 1, 9.2f), Maths.AngleAxis(90, Maths.Up), 1, _found));
    }

    [Fact]
    public void Queries_allocate_nothing()
    {
        Road(new(0, 0), new(10, 0), new(20, 0));
        BoxCollider box = Box(new Vector3(0, 1, 5), Vector3.One);
        // Run before measuring, so that what is allocated only on first use isn't counted.
        for (int i = 0; i < 2; i++)
            Ask();
        Assert.Equal(0, Allocation.Least(() =>
        {
            for (int i = 0; i < 100; i++)
                Ask();
        }));

        void Ask()
        {
            // Moving the box makes each round of queries take in a change, so the cost of that is
            // measured too.
            box.Transform.Position += new Vector3(0.01f, 0, 0);
            Physics.Raycast(new Vector3(0, 100, 5), Down, 200, Physics.EveryLayer, out _);
            Physics.SphereCast(new Vector3(0, 5, 5), 1, Down, 10, Physics.EveryLayer, _hits);
            Physics.OverlapSphere(new Vector3(0, 0, 5), 2, Physics.EveryLayer, _found);
        }
    }

    /// <summary>
    /// Probes with an overlap and with a cast from above, and asserts that both agree. The probe
    /// covers x from 0.3 to 1.1 and a unit box at the origin reaches 0.5, so it is found; shrunk to
    /// a tenth it reaches 0.05 and is not. A second collider in reach makes the count 2 and the
    /// answer no.
    /// </summary>
    private static bool Sees(Collider box)
    {
        var found = new Collider[8];
        int count = Physics.OverlapSphere(new Vector3(0.7f, 0, 0), 0.4f, 1, found);
        bool isHit = Physics.SphereCast(new Vector3(0.7f, 5, 0), 0.4f, Down, 10, 1, out Hit hit) && hit.Collider == box;
        Assert.Equal(count == 1 && found[0] == box, isHit);
        return isHit;
    }
}
