/*
 * Checks the driving of a vehicle in a scene made for trying it out, without a round. The
 * constructor loads that scene anew for each test, since xUnit creates an instance per test. Tests
 * act on the vehicle by setting its body's speed and place, by holding keys or by touching the
 * sliders of the panel, then let frames pass and read its dynamics. Sixty frames make a second.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.Round;
using Game.Client.Vehicle;
using Game.Client.Vehicle.Development;
using Tests.Engine;

namespace Tests.Round.Vehicle;

public class VehicleTests : EngineTest
{
    private const int Finger = 1;

    private readonly VehicleBehaviour _vehicle;

    public VehicleTests()
    {
        LayersConfig.Provide();
        VehicleShow.Register();
        Until(Scenes.Load("show_vehicle"));
        _vehicle = Scenes.Find<VehicleBehaviour>()!;
        // Lets the vehicle settle on its wheels, so that tests start from rest.
        Frames(120);
    }

    /// <summary>
    /// The angle in degrees between the vehicle's up and the world's: 0 when upright, 180 on its
    /// roof.
    /// </summary>
    private float Lean => Maths.Angle(_vehicle.Transform.Up, Maths.Up);

    [Theory]
    [InlineData(0.5f, 0.9375f, 0.2f)]
    [InlineData(1.02f, 0, 0.2f)]
    [InlineData(1.06f, 0, 1)]
    public void Above_its_highest_speed_the_motor_stops_and_then_the_brakes_help(float ratio, float acceleration, float braking)
    {
        for (int i = 0; i < 100; i++)
        {
            // The speed is forced anew before each step, so nothing can slow the body while the
            // measured speed catches up with it.
            _vehicle.Rigidbody.Velocity = new Vector3(0, 0, _vehicle.Configuration.MovementConfig.MaxSpeedForward * ratio);
            _vehicle.Dynamics.Simulate(Time.FixedDelta);
        }
        // Full gas and a light brake of 0.2 go in. At half of the top speed 0.9375 of the gas is
        // left, at 1.02 none, and at 1.06 the brake rises to 1 by itself.
        _vehicle.Movement.SetInput(new VehicleMovementInput { Acceleration = 1, Braking = 0.2f, IsForwardMoving = true });
        Assert.Equal(ratio, _vehicle.Movement.SpeedRatio, 0.001f);
        Assert.Equal(acceleration, _vehicle.Movement.Acceleration, 0.01f);
        Assert.Equal(braking, _vehicle.Movement.Braking);

        _vehicle.Movement.Simulate(Time.FixedDelta);
        float torque = _vehicle.Configuration.RearWheelColliders[0].MotorTorque;
        Assert.Equal(acceleration > 0, torque > 0);
    }

    [Fact]
    public void In_the_air_it_turns_heavily_and_is_pulled_down()
    {
        float drag = _vehicle.Rigidbody.AngularDrag;
        _vehicle.Place(new Vector3(0, 20, 0), Quaternion.Identity);
        // Half a second of falling gives 0.5 * (9.81 + 12.5), about 11.2 m/s downwards.
        Frames(30);
        Assert.Equal(8, _vehicle.Rigidbody.AngularDrag);
        // The stabilizer's 15000 N and the weight, acting on 1200 kg for half a second.
        Assert.Equal(-0.5f * (9.81f + 15000 / 1200f), _vehicle.Rigidbody.Velocity.Y, 0.8f);
        // Three more seconds bring it back to the ground, where the drag has to be the same as
        // before.
        Frames(180);
        Assert.Equal(drag, _vehicle.Rigidbody.AngularDrag);
    }

    [Fact]
    public void It_drives_brakes_and_reverses_by_the_arrow_keys()
    {
        Hold(Key.Up, 90);
        float speed = _vehicle.Dynamics.ForwardSpeed;
        Assert.InRange(speed, 5, 30);
        Assert.InRange(_vehicle.Transform.Position.X, -0.5f, 0.5f);
        // Hold leaves its key pressed, so Up has to be let go before Down can brake alone.
        Input.Hold(Key.Up, false);
        Hold(Key.Down, 30);
        Assert.InRange(_vehicle.Dynamics.ForwardSpeed, 0, speed - 2);
        // Down is still held: once the vehicle has stopped, the same key drives it backwards.
        Frames(180);
        Assert.InRange(_vehicle.Dynamics.ForwardSpeed, -11, -2);
    }

    [Fact]
    public void The_handbrake_lets_its_tail_slide()
    {
        float Slide(bool isHandBraked)
        {
            // Both runs start from the same place with the same speed, so only the handbrake can
            // make the difference.
            _vehicle.Place(new Vector3(0, 0.1f, -100), Quaternion.Identity);
            _vehicle.Rigidbody.Velocity = new Vector3(0, 0, 18);
            Input.Hold(Key.Space, isHandBraked);
            Hold(Key.Right, 45);
            Input.Hold(Key.Right, false);
            Assert.InRange(Lean, 0, 15);
            return _vehicle.Dynamics.AbsSidewaysSpeed;
        }

        float gripping = Slide(false), sliding = Slide(true);
        // Asks for a clear gap: with 2 m/s of sideways speed without the handbrake, more than 4
        // m/s are needed with it.
        Assert.True(sliding > gripping * 1.5f + 1, $"{gripping} m/s without, {sliding} m/s with the handbrake");
    }

    [Theory]
    [InlineData(0, 90)]
    [InlineData(0, 175)]
    [InlineData(160, 20)]
    public void It_comes_back_to_its_wheels(float pitch, float roll)
    {
        // Dropped from a height while tilted or upside down, it has eight seconds to stand on all
        // its wheels.
        _vehicle.Place(new Vector3(0, 5, 0), Maths.Euler(pitch, 0, roll));
        Frames(480);
        Assert.InRange(Lean, 0, 5);
        Assert.All(_vehicle.Configuration.Wheels, wheel => Assert.True(wheel.WheelCollider.IsGrounded));
    }

    [Fact]
    public void The_panel_changes_vehicle_and_camera()
    {
        WorldCamera camera = Scenes.Find<WorldCamera>()!;
        // Three different angles, so the checks below can tell that the slider changes the tilt
        // alone and keeps the other two.
        camera.Transform.LocalEuler = new Vector3(20, 30, 10);
        float speed = _vehicle.Configuration.MovementConfig.MaxSpeedForward;
        // Opening the panel must not write a slider's value into the vehicle.
        Touch("settings", 0.5f);
        Assert.Equal(speed, _vehicle.Configuration.MovementConfig.MaxSpeedForward);

        Touch("Top speed", 1);
        Touch("Camera tilt", 0.5f);
        Assert.Equal(80, _vehicle.Configuration.MovementConfig.MaxSpeedForward, 1f);
        Vector3 angles = camera.Transform.LocalEuler;
        Assert.Equal(45, angles.X, 1f);
        Assert.Equal(30, angles.Y, 0.1f);
        Assert.Equal(10, angles.Z, 0.1f);
    }

    /// <summary>
    /// Returns with the key still pressed; the caller has to release it or let it work on.
    /// </summary>
    private void Hold(Key key, int frames)
    {
        Input.Hold(key, true);
        Frames(frames);
    }

    /// <param name="across">From 0 at its left end to 1 at its right end.</param>
    private void Touch(string name, float across)
    {
        RectTransform rect = ((UIObject)Scenes.Find<CustomizeWidget>()!.Object.Find(name)!).Rect;
        Vector2 half = new(rect.Width * Scenes.Find<Canvas>()!.ScaleFactor / 2, 0);
        // Maps 0..1 to -1..1 around the centre: 0.5 touches the middle, 1 the right end. The
        // factor 0.999 keeps the finger just inside the edge.
        Input.SetTouch(Finger, rect.ScreenCenter + half * (across * 2 - 1) * 0.999f);
        Frames(3);
        Input.EndTouch(Finger);
        Frames(3);
    }
}
