/*
 * Drives a character controller over roads, ramps, walls and loose things, and checks its place,
 * speed and hold on the ground. A test builds its road, then calls Place, which makes a new kart
 * and resets the falling speed, and then Drive or Move, which run one engine frame before each
 * step of the kart. Both share the kart and its falling speed as fields, so Place must come before
 * them.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

public class CharacterControllerTests : PhysicsTest
{
    private CharacterController _kart = null!;
    private float _fall;

    /// <summary>Each road's profile as pairs of z and y, and the part of the full horizontal speed that must be left at 60 m/s.</summary>
    public static TheoryData<string, float[]> Roads => new()
    {
        { "level", [0, 0, 500, 0] },
        { "10° up", [0, 0, 10, 0, 500, 86.4f] },
        { "10° down", [0, 0, 10, 0, 500, -86.4f] },
        { "hills", [0, 0, 40, 5, 80, 0, 120, -5, 160, 0, 200, 5, 240, 5, 300, -10, 500, 0] },
        { "steps", [0, 0, 50, 0, 50.01f, 0.2f, 100, 0.2f, 100.01f, 0, 150, 0, 150.01f, 0.25f, 500, 0.25f] },
    };

    [Theory]
    [MemberData(nameof(Roads))]
    public void Walkable_ground_costs_no_speed(string road, float[] profile)
    {
        // Pairs up the numbers: [0, 0, 10, 0, 500, 86.4] becomes the points (0, 0), (10, 0) and
        // (500, 86.4), a climb of 86.4 m over 490 m, which is the tangent of 10°.
        Road([.. profile.Chunk(2).Select(pair => new Vector2(pair[0], pair[1]))]);
        foreach (float x in (float[])[0, 3.7f])
        {
            Place(new Vector3(x, 0.5f, 2));
            // Gives it a second to drop the half metre and settle; the 360 frames after that cover
            // 360 m of the 500 m road.
            Drive(0, 60);
            for (int frame = 0; frame < 360; frame++)
            {
                Drive(60);
                float speed = new Vector2(_kart.Velocity.X, _kart.Velocity.Z).Length();
                Assert.True(Math.Abs(speed - 60) < 0.6f, $"{road}: {speed} m/s at {_kart.Transform.Position}");
                Assert.True(_kart.IsGrounded, $"{road}: in the air at {_kart.Transform.Position}");
                Assert.Equal(0, Gap(), 0.02f);
            }
            _kart.Object.Destroy();
        }
    }

    [Fact]
    public void It_drives_over_the_seam_between_two_pieces_of_road()
    {
        Road(new(0, 0), new(50, 0));
        // Leaves a crack from 50 to 50.1. The third piece overlaps this one by 0.1 m and lies 0.05
        // m lower, hence the limit of -0.06 below.
        Road(new(0, 0), new(50, 0)).Transform.Position = new Vector3(0, 0, 50.1f);
        Road(new(0, 0), new(50, 0)).Transform.Position = new Vector3(0, -0.05f, 100);
        Place(new Vector3(0, 0, 1));
        // So slow that it stops right above the crack.
        for (int frame = 0; frame < 2000; frame++)
        {
            Drive(frame is > 200 and < 600 ? 2 : 10);
            Assert.True(_kart.Transform.Position.Y > -0.06f, $"fell at {_kart.Transform.Position}");
            if (_kart.Transform.Position.Z > 140)
                return;
        }
        Assert.Fail("never got there");
    }

    [Fact]
    public void It_climbs_a_ramp_and_takes_off()
    {
        Road(new(0, 0), new(300, 0));
        MeshCollider ramp = Road(new(0, 0), new(20, 5));
        ramp.Transform.Position = new Vector3(0, 0, 30);
        Place(new Vector3(0, 0, 1));
        Drive(40, 30);
        float climb = 0;
        while (_kart.Transform.Position.Z < 48)
        {
            // On a ramp the kart isn't pulled down and climbs by its speed alone.
            _fall = 0;
            Drive(40, gravity: 0);
            climb = _kart.Velocity.Y;
            Assert.True(_kart.IsGrounded);
        }
        // The ramp rises 5 m over 20 m, so 40 m/s forwards must give 40 / 4 = 10 m/s upwards.
        Assert.Equal(10, climb, 0.2f);
        // Carries the climb into the flight: 10 m/s against a gravity of 49 adds about 10² / 98 =
        // 1 m to the height at take-off.
        _fall = climb;
        float top = 0;
        int frames = 0;
        // The kart is still grounded from the climb, so one frame must pass before a landing can
        // be looked for.
        for (; frames == 0 || !_kart.IsGrounded; frames++)
        {
            Drive(40);
            top = Math.Max(top, _kart.Transform.Position.Y);
        }
        Assert.InRange(top, 5.2f, 6.2f);
        Assert.InRange(frames, 35, 50);
        Assert.Equal(0, _kart.Transform.Position.Y, 0.01f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.2f, 60)]
    [InlineData(30, 0)]
    public void A_wall_stops_it_and_a_low_edge_does_not(float height, float speedAfter)
    {
        Road(new(0, 0), new(300, 0));
        // Height 0 stands for a box whose top is at 0.45 m: that must stop the kart too, while it
        // drives over an edge of 0.2 m at full speed.
        bool isWall = speedAfter == 0;
        if (height > 0)
            Box(new Vector3(0, height / 2, 40), new Vector3(20, height, 10), Ground);
        else
            Box(new Vector3(0, 0, 40), new Vector3(20, 0.9f, 10), Ground);
        Place(new Vector3(0, 0, 1));
        for (int frame = 0; frame < 60; frame++)
            Drive(60);
        Assert.Equal(speedAfter, _kart.Velocity.Length(), 0.6f);
        // The wall's front is at 40 - 5 = 35, and the kart's centre stays its radius of 1 m before
        // it.
        if (isWall)
            Assert.Equal(34, _kart.Transform.Position.Z, 0.1f);
    }

    [Fact]
    public void It_slides_along_a_wall_that_it_grazes()
    {
        Road(new(0, 0), new(300, 0));
        Box(new Vector3(6, 0, 150), new Vector3(2, 6, 300), Ground);
        Place(new Vector3(0, 0, 1));
        for (int frame = 0; frame < 120; frame++)
            Move(new Vector3(10, 0, 40));
        // The wall's near side is at x = 5, less the radius of 1; unhindered, the kart would be at
        // 20.
        Assert.Equal(4, _kart.Transform.Position.X, 0.1f);
        Assert.Equal(40, _kart.Velocity.Z, 0.5f);
    }

    [Theory]
    [InlineData(30, 0)]
    [InlineData(30, 60)]
    [InlineData(400, 60)]
    public void However_fast_it_falls_it_lands_on_the_road(float height, float speed)
    {
        // From 30 m it lands at about 54 m/s. From 400 m it reaches the limit in Drive and covers
        // about 1.7 m per frame, so a landing must also be found between two frames' places.
        Road(new(0, 0), new(2000, 0));
        Place(new Vector3(0, height, 1));
        int frames = 0;
        for (; !_kart.IsGrounded && frames < 1000; frames++)
            Drive(speed);
        Assert.Equal(0, _kart.Transform.Position.Y, 0.001f);
        Drive(speed, 30);
        Assert.Equal(0, _kart.Transform.Position.Y, 0.001f);
        Assert.Equal(speed, _kart.Velocity.Length(), 0.1f);
    }

    [Fact]
    public void It_pushes_loose_things_and_goes_on()
    {
        Road(new(0, 0), new(300, 0));
        BoxCollider crate = Box(new Vector3(0.2f, 0.5f, 30), Vector3.One);
        crate.Object.Add<RigidBody>(body => body.Mass = 20);
        Place(new Vector3(0, 0, 1));
        Drive(30, 75);
        Assert.Equal(30, _kart.Velocity.Z, 0.3f);
        Assert.True(crate.Transform.Position.Z > 34 || Math.Abs(crate.Transform.Position.X) > 1.2f, crate.Transform.Position.ToString());
        Assert.True(crate.Transform.Position.Y > 0, crate.Transform.Position.ToString());
    }

    [Fact]
    public void Others_are_told_of_its_touch_once_and_of_its_leaving()
    {
        Road(new(0, 0), new(300, 0));
        BoxCollider gate = Box(new Vector3(0, 1, 50), new Vector3(10, 2, 0.1f));
        gate.IsTrigger = true;
        ContactRecorder listener = gate.Object.Add<ContactRecorder>();
        Place(new Vector3(0, 0, 1));
        Drive(80, 100);
        Assert.Equal(["began", "ended"], listener.Told);
        // By then Drive asks for a fall of about 29 m/s as well, which would make 85 in all; the
        // contact must report the real movement along the road.
        Assert.Equal(80, listener.Speed, 1f);
    }

    [Fact]
    public void It_falls_through_a_road_that_it_ignores()
    {
        MeshCollider road = Road(new(0, 0), new(300, 0));
        Place(new Vector3(0, 0, 10));
        Drive(0, 10);
        Physics.Ignore(_kart, road);
        Drive(0, 10);
        Assert.True(_kart.Transform.Position.Y < -1);
        Physics.Ignore(road, _kart, false);
        _kart.IsEnabled = false;
        _kart.Transform.Position = new Vector3(0, 1, 10);
        _kart.IsEnabled = true;
        Assert.Equal(Vector3.Zero, _kart.Velocity);
        // The falling speed is still about 16 m/s from before, so 1 m takes four frames; from
        // rest, ten frames would cover only 0.75 m.
        Drive(0, 10);
        Assert.Equal(0, _kart.Transform.Position.Y, 0.001f);
    }

    private void Place(Vector3 position)
    {
        _kart = New("kart", Driver, position).Add<CharacterController>(kart =>
        {
            kart.Radius = 1;
            // Lifts the shape by its radius, so that the kart's own position is at its foot and y
            // = 0 means standing on a road at height 0.
            kart.Center = Vector3.UnitY;
        });
        _fall = 0;
    }

    /// <summary>Moves like the kart: its falling speed keeps growing, even on the ground.</summary>
    private void Drive(float speed, int frames = 1, float gravity = 49)
    {
        for (int i = 0; i < frames; i++)
        {
            // Limits the old speed before gravity is added, so the fastest fall is about -100.8
            // m/s.
            _fall = Math.Max(-100, _fall) - gravity / 60;
            Move(new Vector3(0, _fall, speed));
        }
    }

    private void Move(Vector3 velocity)
    {
        Frames();
        _kart.Move(velocity * Time.Delta);
    }

    private float Gap()
    {
        Vector3 at = _kart.Transform.Position;
        // Looks only for the ground's layer, so the ray from above can't hit the kart. A positive
        // gap means floating, a negative one sinking in.
        Assert.True(Physics.Raycast(at with { Y = 1000 }, -Vector3.UnitY, 2000, 1 << Ground, out Hit hit));
        return at.Y - hit.Point.Y;
    }

    private sealed class ContactRecorder : Component, IContactListener
    {
        public List<string> Told { get; } = [];

        public float Speed { get; private set; }

        public void OnContactBegan(in Contact contact)
        {
            Told.Add("began");
            Speed = contact.Velocity.Length();
        }

        public void OnContactEnded(in Contact contact) => Told.Add("ended");
    }
}
