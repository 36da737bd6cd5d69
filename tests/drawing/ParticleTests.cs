/*
 * Steps particle effects by hand, sixty steps to the second, and checks their counts, directions
 * and memory use. An effect is started with Play, moved on with Step and handed to a World3D with
 * Submit, after the world's Begin has set the camera for that picture.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round;
using Tests.Engine;

namespace Tests.Drawing;

public class ParticleTests
{
    /// <summary>
    /// xUnit makes a new object for each test, so each one starts from the same seed.
    /// </summary>
    public ParticleTests() => Chance.Seed(4);

    [Fact]
    public void A_burst_comes_at_once_each_time_and_is_over_by_itself()
    {
        var blast = new Particles(Explosions.Kart);
        // The second pass shows that a finished effect can be played again without being rebuilt.
        for (int time = 0; time < 2; time++)
        {
            blast.Play();
            blast.Step(1 / 60f);
            Assert.True(blast.Count > 30, $"{blast.Count}");
            for (int i = 0; i < 180; i++)
                blast.Step(1 / 60f);
            Assert.False(blast.IsPlaying);
        }
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void A_plume_keeps_its_length_at_any_speed(float speed)
    {
        var dust = new Particles(RoadEffects.Dust(Color.White));
        dust.Play();
        for (int i = 0; i < 240; i++)
        {
            // The source moves by 1/6 per step at speed 10 and by 1 at speed 60, yet the same
            // range of counts must hold for both.
            dust.Position += Vector3.UnitZ * (speed / 60);
            dust.Step(1 / 60f);
        }
        Assert.InRange(dust.Count, 25, 50);
        dust.Stop();
        for (int i = 0; i < 120; i++)
            dust.Step(1 / 60f);
        Assert.False(dust.IsPlaying);
    }

    [Fact]
    public void It_restarts_where_it_is_now()
    {
        var dust = new Particles(RoadEffects.Dust(Color.White));
        dust.Play();
        dust.Step(1 / 60f);
        dust.Clear();
        dust.Position = new Vector3(0, 0, 500);
        // If the old position were kept, the jump of 500 would count as a way travelled and leave
        // particles along it.
        dust.Play();
        dust.Step(1 / 60f);
        Assert.Equal(0, dust.Count);
    }

    [Theory]
    [InlineData(false, 0, 0, 1)]
    [InlineData(true, 0, 1, 0)]
    public void Particles_fly_ahead_unless_they_rise(bool rises, float x, float y, float z)
    {
        using var world = new World3D();
        var sparks = new Emitter { Kind = ParticleKind.Streak, Burst = 20, Speed = 10, Spread = 30, Stretch = 0.05f };
        var fountain = new Particles(new ParticleEffect(false, sparks) { Rises = rises }) { Rotation = Maths.Euler(0, 90, 0) };
        fountain.Play();
        for (int i = 0; i < 30; i++)
            fountain.Step(1 / 60f);
        world.Begin(new ViewCamera(new Vector3(0, 0, -20), Quaternion.Identity));
        fountain.Submit(world);
        // The turn about the upright axis swings ahead (0, 0, 1) to the side but leaves up (0, 1,
        // 0) as it is, so the expected way is turned along with the fountain.
        Vector3 way = fountain.Rotation.Rotate(new Vector3(x, y, z));
        Assert.Equal(20, world.Soft.Count);
        Assert.All(world.Soft.Vertices.ToArray(), corner => Assert.True(Vector3.Dot(corner.Place, way) > 2, $"{corner.Place}"));
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var world = new World3D();
        Model walker = ModelLibrary.Load("enemies/walker_1");
        var pose = new Pose(walker);
        var parts = new Matrix4x4[walker.PartCount];
        var fire = new Particles(KartEffects.Burning);
        var trail = new Trail();
        fire.Play();
        // Lets buffers grow to the size they need before allocations are measured.
        for (int i = 0; i < 200; i++)
            Frame(i);
        // Kept outside the measured action, so that a further run goes on with the clip and the
        // trail instead of jumping back.
        int next = 200;
        Assert.Equal(0, Allocation.Least(() =>
        {
            for (int end = next + 30; next < end; next++)
                Frame(next);
        }));

        void Frame(int i)
        {
            world.Begin(new ViewCamera(new Vector3(0, 14, -22), Maths.Euler(17, 0, 0)));
            walker.Clips[0].Apply(pose, i / 60f % walker.Clips[0].Length);
            pose.Place(Matrix4x4.CreateTranslation(0, 0, 20), parts);
            for (int n = 0; n < 50; n++)
                world.Submit(walker, parts, Look.Plain);
            fire.Step(1 / 60f);
            fire.Submit(world);
            trail.Move(new Vector3(i * 0.3f, 1, 10), 1 / 60f);
            trail.Submit(world);
        }
    }
}
