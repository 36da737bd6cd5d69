/*
 * Checks a car on four wheel colliders: rest, drive and steering. Place must run once in each
 * test, after the road and before the first frame; it sets _car and fills _wheels with the front
 * pair first. The tests count on that order when they steer the first two wheels and drive the
 * others.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

public class WheelTests : PhysicsTest
{
    private readonly List<WheelCollider> _wheels = [];
    private RigidBody _car = null!;

    [Fact]
    public void A_car_rests_on_its_springs_and_hangs_its_wheels_in_the_air()
    {
        Road(new(-200, 0), new(200, 0));
        Place(3);
        // Ten frames of falling cover less than 0.2 m, so from a height of 3 m the wheels are
        // still in the air.
        Frames(10);
        Assert.DoesNotContain(_wheels, wheel => wheel.IsGrounded);
        Frames(180);
        Assert.All(_wheels, wheel => Assert.True(wheel.IsGrounded));
        // The four springs carry 1200 kg, which presses each of them by 84 mm.
        Assert.Equal(0.5f + 0.3f - 0.084f, _car.Transform.Position.Y, 0.01f);
        Assert.True(_car.Velocity.Length() < 0.06f, $"{_car.Velocity}");
        _wheels[0].GetPose(out Vector3 place, out _);
        Assert.Equal(0.5f, place.Y, 0.01f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(10, 1)]
    [InlineData(-10, -1)]
    public void Torque_drives_it_and_the_front_wheels_steer_it(float steer, int side)
    {
        Road(new(-200, 0), new(400, 0));
        Place(0.75f);
        Frames(30);
        foreach (WheelCollider wheel in _wheels.Skip(2))
            wheel.MotorTorque = 700;
        Frames(180);
        float speed = _car.Velocity.Z;
        // Two wheels of 0.5 m with 700 Nm each accelerate 1200 kg by 2.3 m/s².
        Assert.InRange(speed, 6, 7.2f);
        // A wheel that rolls without slipping turns at speed / radius. This one isn't driven, so
        // its rate follows the road.
        Assert.Equal(speed / 0.5f * 60 / MathF.Tau, _wheels[0].Rpm, 5f);
        foreach (WheelCollider wheel in _wheels.Take(2))
            wheel.SteerAngle = steer;
        Frames(60);
        // Wrapped so that a left turn comes out negative, and the product with side is positive
        // for either direction.
        float turned = Maths.WrapAngle(_car.Transform.Euler.Y);
        Assert.True(side == 0 ? Math.Abs(turned) < 0.5f : turned * side > 15, $"{turned}°");
        Assert.True(_car.Transform.Up.Y > 0.98f);
    }

    private void Place(float height)
    {
        SceneObject car = New("car", Driver, new Vector3(0, height, 0));
        // Inside Make, the body has its mass and all its wheels before any of these parts is told
        // that it was created.
        Template.Make(() =>
        {
            car.Add<BoxCollider>(box => (box.Size, box.Center) = (new Vector3(1.8f, 0.6f, 4), new Vector3(0, 0.4f, 0)));
            _car = car.Add<RigidBody>(body => (body.Mass, body.CenterOfMass) = (1200, Vector3.Zero));
            // Front left, front right, rear left, rear right: positive z is ahead.
            foreach (Vector3 place in (Vector3[])[new(-0.8f, 0, 1.4f), new(0.8f, 0, 1.4f), new(-0.8f, 0, -1.4f), new(0.8f, 0, -1.4f)])
            {
                var mount = new SceneObject("wheel", car) { Transform = { LocalPosition = place } };
                _wheels.Add(mount.Add<WheelCollider>(wheel => wheel.SetSubsteps(5, 12, 15)));
            }
        });
    }
}
