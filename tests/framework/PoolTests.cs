/*
 * Tests the component pool: growth, reuse, placement before activation, automatic release and the
 * handling of objects it cannot take back. The pools are filled through PooledComponent.Make,
 * which creates an object named "spark" whose component remembers where it stood when it was
 * enabled. Instances go from Create to Release and back, and the tests look at which instance
 * comes out and in what state.
 */
using System.Numerics;
using Core.Util;
using Engine;
using Tests.Engine;

namespace Tests.Framework;

public class PoolTests : EngineTest
{
    [Fact]
    public void A_pool_grows_only_when_all_are_in_use_and_allocates_nothing_otherwise()
    {
        var root = new SceneObject("root");
        var pool = new Pool<PooledComponent>(PooledComponent.Make, 5, root);
        // Five instances are made in advance, so the sixth request makes the pool grow by one,
        // under the same root.
        var used = Enumerable.Range(0, 6).Select(_ => pool.Create(Vector3.One)).ToList();
        Assert.Equal(6, pool.Items.Count);
        Assert.Same(root, used[5].Object.Parent);
        pool.Reset();
        Assert.All(pool.Items, spark => Assert.False(spark.Object.IsActive));

        pool.Release(pool.Create());
        Assert.Equal(0, Allocation.Least(() =>
        {
            for (int i = 0; i < 100; i++)
                pool.Release(pool.Create(Vector3.One));
        }));
        Assert.Equal(6, pool.Items.Count);
    }

    [Fact]
    public void A_used_instance_is_in_its_new_place_when_it_is_switched_on()
    {
        var pool = new Pool<PooledComponent>(PooledComponent.Make, 1);
        // Leaves the free instance at (1, 1, 1). If the pool activated it before moving it,
        // EnabledAt would show that old place instead of (1, 0, 0).
        pool.Release(pool.Create(Vector3.One));
        Assert.Equal(Vector3.UnitX, pool.Create(Vector3.UnitX, Quaternion.Identity, new SceneObject("parent")).EnabledAt);
    }

    [Fact]
    public void A_tween_ends_where_the_pool_takes_over()
    {
        var pool = new Pool<PooledComponent>(PooledComponent.Make, 1);
        PooledComponent spark = pool.Create();
        // Would run for a second, but the instance is released after one frame. The scale must
        // then stay unchanged for ten frames of its next use.
        Tween.To(() => spark.Transform.LocalScale, value => spark.Transform.LocalScale = value, new Vector3(5), 1).Of(spark.Transform);
        Frames();
        pool.Release(spark);
        Vector3 scale = pool.Create().Transform.LocalScale;
        Frames(10);
        Assert.Equal(scale, spark.Transform.LocalScale);
    }

    [Fact]
    public void Nothing_ever_has_two_users()
    {
        var pool = new Pool<PooledComponent>(PooledComponent.Make, 1);
        PooledComponent spark = pool.Create();
        pool.Release(spark);
        // A second release must not list the instance as free twice, or two users would share it.
        pool.Release(spark);
        Assert.NotSame(pool.Create(), pool.Create());

        pool.Release(spark);
        // Destroyed while it lies free, so the pool has to pass over it and hand out one that
        // exists.
        spark.Object.Destroy();
        Assert.True(pool.Create().Exists());

        pool.Release(new SceneObject("stranger"));
        Assert.Equal(["the object was not created through this pool"], Logged);
    }

    [Fact]
    public void A_crowd_is_reported_each_time_it_gathers()
    {
        var pool = new Pool<PooledComponent>(PooledComponent.Make, 0);
        for (int i = 0; i < 129; i++)
            pool.Create();
        Assert.Equal(["pool size exceeded 128 - [spark]"], Logged);
        pool.Release(pool.Items[0]);
        pool.Release(pool.Items[1]);
        // Two releases bring the 129 in use down to 127 and this call makes it 128 again, which is
        // reported anew.
        pool.Create();
        Assert.Equal(2, Logged.Count);
    }

    [Fact]
    public void Some_things_go_back_by_themselves_after_their_time_in_the_game()
    {
        var pool = new Pool<PooledComponent>(parent =>
        {
            PooledComponent spark = PooledComponent.Make(parent);
            spark.Object.Add<PoolAutoRelease>();
            return spark;
        }, 1);
        PooledComponent spark = pool.Create();
        Time.Scale = 0;
        // Paused frames don't count towards the release. Only game time does, and it runs out
        // between the 170th and 185th frame after the pause.
        Frames(300);
        Time.Scale = 1;
        Frames(170);
        Assert.True(spark.Object.IsActive);
        Frames(15);
        Assert.False(spark.Object.IsActive);
        Assert.Same(spark, pool.Create());
    }

    private sealed class PooledComponent : Component
    {
        public Vector3 EnabledAt { get; private set; }

        public static PooledComponent Make(SceneObject? parent) => new SceneObject("spark", parent).Add<PooledComponent>();

        protected internal override void OnEnabled() => EnabledAt = Transform.Position;
    }
}
