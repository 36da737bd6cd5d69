/*
 * Checks how bodies fall, rest, take forces, push, hang on joints and survive being switched off
 * or given bad values. Crate builds a cube with a body, and Frames lets time pass, sixty frames to
 * the second. Positions are read from the transform, which is drawn between two physics steps, so
 * asserts on moving bodies leave some room, while bodies that must not be touched are compared
 * exactly. Tests of forces and pushes turn gravity off so that nothing else moves the crates.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

public class RigidBodyTests : PhysicsTest
{
    [Fact]
    public void It_falls_evenly_and_comes_to_rest_on_the_road()
    {
        Road(new(-50, 0), new(50, 0));
        RigidBody body = Crate(new Vector3(0, 5, 0));
        float last = 5, lastStep = 0;
        // Fifty frames of free fall at 9.81 m/s² cover about 3.4 m, less than the 4.5 m down to
        // the road, so each step must be at least as long as the last.
        for (int frame = 0; frame < 50; frame++)
        {
            Frames();
            float y = body.Transform.Position.Y, step = last - y;
            // The drawn position lies between two physics steps, so it moves in each frame, evenly.
            Assert.True(step >= lastStep - 0.01f, $"frame {frame}: {step} after {lastStep}");
            (last, lastStep) = (y, step);
        }
        Frames(120);
        Assert.Equal(0.5f, body.Transform.Position.Y, 0.02f);
        Assert.True(body.Velocity.Length() < 0.05f);
        // Mask 1 leaves out the road, which lies on Ground, so the hit can only be the crate.
        Assert.True(Physics.SphereCast(new Vector3(0, 5, 0), 0.1f, -Vector3.UnitY, 10, 1, out Hit hit));
        Assert.Equal(body.Object, hit.Body);
    }

    [Fact]
    public void Writing_its_transform_moves_it_and_pauses_hold_it()
    {
        RigidBody body = Crate(new Vector3(0, 50, 0));
        Frames(10);
        body.Transform.Position = new Vector3(100, 20, 0);
        Frames(2);
        // It has moved to 20 and gone on falling from there, but by less than a metre in two
        // frames.
        Assert.InRange(body.Transform.Position.Y, 19, 20);
        Assert.Equal(100, body.Transform.Position.X, 0.01f);
        Time.Scale = 0;
        // One frame passes before the position is noted, so that the comparison starts inside the
        // pause.
        Frames();
        Vector3 held = body.Transform.Position;
        Frames(30);
        Assert.Equal(held, body.Transform.Position);
    }

    [Fact]
    public void Forces_do_what_they_should()
    {
        RigidBody body = Crate(default);
        body.HasGravity = false;
        body.AngularDrag = 0;
        body.Mass = 4;
        body.AddImpulse(new Vector3(8, 0, 0));
        // An impulse is divided by the mass: 8 / 4 = 2. It shows at once, without a frame.
        Assert.Equal(2, body.Velocity.X, 0.001f);
        body.AddAcceleration(new Vector3(0, 0, 100));
        // An acceleration ignores the mass and acts for one physics step: 100 × 0.02 s = 2. The
        // force below gives the same, as 400 / 4 is 100.
        Assert.Equal(2, body.Velocity.Z, 0.001f);
        body.AddForce(new Vector3(0, 400, 0));
        Assert.Equal(2, body.Velocity.Y, 0.001f);
        Frames(61);
        Assert.Equal(2, body.Transform.Position.X, 0.1f);
        body.AddImpulseAt(new Vector3(0, 0, 1), body.Transform.Position + Vector3.UnitX);
        // Pushing along z at 1 m towards +x turns it the negative way about Y. A unit cube of 4 kg
        // has an inertia of 4 / 6, so the impulse of 1 gives about -1.5 rad/s.
        Assert.True(body.AngularVelocity.Y < -1);
        body.IsKinematic = true;
        Assert.Equal(Vector3.Zero, body.Velocity);
    }

    [Fact]
    public void A_kinematic_body_pushes_what_is_solid_to_it_and_passes_the_rest()
    {
        int push = Physics.Layer("TestPush");
        Physics.SetSolid(push, Driver);
        // The three start in one place. Only the layer of the first and the last is declared solid
        // to the pusher; "TestAir" is not.
        RigidBody pushed = Crate(new Vector3(0, 0, 3), Driver), passed = Crate(new Vector3(0, 0, 3), Physics.Layer("TestAir"));
        RigidBody ignored = Crate(new Vector3(0, 0, 3), Driver);
        foreach (RigidBody body in (RigidBody[])[pushed, passed, ignored])
            body.HasGravity = false;
        // These two share a layer and a place, so without this they might drive each other apart
        // and spoil the exact comparison below.
        Physics.Ignore(pushed.Get<Collider>()!, ignored.Get<Collider>()!);
        SceneObject aura = New("aura", push, default);
        SphereCollider ball = aura.Add<SphereCollider>(ball => ball.Radius = 1);
        aura.Add<RigidBody>(body => body.IsKinematic = true);
        Physics.Ignore(ball, ignored.Get<Collider>()!);
        // Sixty steps of 0.1 bring the ball's centre to z 6 and its front to 7, so a crate that
        // was pushed must lie beyond 6.
        for (int i = 0; i < 60; i++)
        {
            aura.Transform.Position += new Vector3(0, 0, 0.1f);
            Frames();
        }
        Assert.True(pushed.Transform.Position.Z > 6, pushed.Transform.Position.ToString());
        Assert.Equal(new Vector3(0, 0, 3), passed.Transform.Position);
        Assert.Equal(new Vector3(0, 0, 3), ignored.Transform.Position);
    }

    /// <summary>An explosion from a pool is switched on at its old place and then moved: it must not push anything in between.</summary>
    [Fact]
    public void What_is_put_elsewhere_after_being_switched_on_pushes_nothing_on_its_way()
    {
        RigidBody crate = Crate(new Vector3(0, 0, 2), Driver);
        crate.HasGravity = false;
        int push = Physics.Layer("TestPush");
        Physics.SetSolid(push, Driver);
        SceneObject blast = New("blast", push, default);
        blast.Add<SphereCollider>();
        blast.Add<RigidBody>(body => body.IsKinematic = true);
        Frames(3);
        blast.IsActive = false;
        Frames(3);
        // Switched on at z 0 and moved to 4 before a frame runs. Taken as a movement, this would
        // sweep through the crate at z 2.
        blast.IsActive = true;
        blast.Transform.Position = new Vector3(0, 0, 4);
        Frames(3);
        Assert.Equal(new Vector3(0, 0, 2), crate.Transform.Position);
    }

    [Fact]
    public void A_collider_moves_and_grows_within_its_body()
    {
        var found = new Collider[2];
        SceneObject aura = New("aura", 0, new Vector3(100, 0, 0));
        aura.Add<RigidBody>(body => body.IsKinematic = true);
        var ring = new SceneObject("ring", aura);
        ring.Add<SphereCollider>();
        Frames(2);
        ring.Transform.LocalPosition = new Vector3(0, 0, 5);
        // No frame has run since the ring moved, yet it must be found at the new place and no
        // longer at the old one.
        Assert.Equal(1, Physics.OverlapSphere(new Vector3(100, 0, 5), 0.1f, 1, found));
        Assert.Equal(0, Physics.OverlapSphere(new Vector3(100, 0, 0), 0.1f, 1, found));
        aura.Transform.LocalScale = new Vector3(4);
        Frames(2);
        // Scaling the body by 4 takes the ring's centre from z 5 to 20. A ball of radius 0.5 then
        // reaches 22, but only 20.5 if its size were left alone.
        Assert.Equal(1, Physics.OverlapSphere(new Vector3(100, 0, 21.5f), 0.1f, 1, found));
    }

    [Theory]
    [InlineData(1000, false)]
    [InlineData(20, true)]
    public void A_joint_holds_until_the_pull_is_too_strong(float breakForce, bool breaks)
    {
        int broken = 0;
        // With 5 kg it pulls with about 49 N, which lies between the two limits given: 1000 holds
        // and 20 breaks.
        RigidBody body = Crate(new Vector3(0, 5, 0));
        body.Mass = 5;
        body.Object.Add<BreakableJoint>(joint =>
        {
            joint.BreakForce = breakForce;
            joint.Broken = () => broken++;
        });
        Frames(60);
        // Counted rather than flagged, so that a second call of Broken would show.
        Assert.Equal(breaks ? 1 : 0, broken);
        Assert.Equal(breaks, body.Transform.Position.Y < 4.5f);
    }

    [Fact]
    public void Switched_off_it_is_gone_and_comes_back_where_it_was_put()
    {
        Road(new(-50, 0), new(50, 0));
        RigidBody body = Crate(new Vector3(0, 0.5f, 0));
        Frames(5);
        body.Object.IsActive = false;
        Frames(5);
        Assert.Equal(0, Physics.OverlapSphere(default, 3, 1, new Collider[2]));
        // Written while the object is off. On its return the body must take this place, and
        // queries must find it there before a frame has run.
        body.Transform.Position = new Vector3(10, 0.5f, 0);
        body.Object.IsActive = true;
        Assert.Equal(1, Physics.OverlapSphere(new Vector3(10, 0, 0), 1, 1, new Collider[2]));
        Frames(20);
        Assert.Equal(0.5f, body.Transform.Position.Y, 0.02f);
        body.Object.Destroy();
        Frames(2);
        Assert.Empty(Exceptions);
    }

    /// <summary>A position that isn't a number would spread from body to body and break all queries.</summary>
    [Fact]
    public void What_is_no_number_harms_nobody_else()
    {
        Road(new(-50, 0), new(50, 0));
        // The cubes are 0.9 apart and 1 wide, so they touch, and a bad value could pass through
        // the contact.
        RigidBody body = Crate(new Vector3(0, 0.5f, 0)), neighbour = Crate(new Vector3(0.9f, 0.5f, 0));
        Assert.Throws<ArgumentException>(() => body.Velocity = new Vector3(float.NaN, 0, 0));
        Assert.Throws<ArgumentException>(() => body.AddImpulse(new Vector3(float.PositiveInfinity, 0, 0)));
        // Unlike the two calls above, a write to the transform doesn't throw. It is logged, and
        // the same goes for the rotation below, whose four zeros are no rotation.
        body.Transform.Position = new Vector3(float.NaN, 0, 0);
        Frames(2);
        neighbour.Transform.Rotation = default;
        Frames(20);
        Assert.True(Physics.Raycast(new Vector3(0, 5, 20), -Vector3.UnitY, 10, 1 << Ground, out _));
        // Two bad writes, two entries, however many frames have passed since.
        Assert.Equal(2, Logged.Count);
    }

    /// <summary>
    /// Within Make the collider and the body stand together before either is told that it was
    /// created.
    /// </summary>
    private static RigidBody Crate(Vector3 position, int layer = 0) => Template.Make(() =>
    {
        SceneObject crate = New("crate", layer, position);
        crate.Add<BoxCollider>();
        return crate.Add<RigidBody>();
    });
}
