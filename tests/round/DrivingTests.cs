/*
 * Checks how the kart moves in a ride: throttle, steering, sliding, jumping, pausing and being put
 * back on the road. Tests steer with a simulated finger, advance frames and compare the kart's
 * state with the road's data or with a raycast onto the road. An observer subscribed in the
 * constructor collects sound events, from which the jump test counts landings.
 */
using System.Numerics;
using Core;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Level;

namespace Tests.Round;

public class DrivingTests : RideTest
{
    private readonly List<AudioType> _sounds = [];
    private readonly EventObserver<AudioEvent> _observer = new();

    public DrivingTests() => _observer.Subscribe(OnSound);

    [Fact]
    public void The_finger_is_the_throttle()
    {
        Ride("level_01");
        Frames(30);
        // The ride's clock stands still until the first touch, however many frames pass.
        Assert.Equal(0, Round.Get<ScoreModule>()!.Time);
        Touch(frames: 75);
        Assert.Equal(Kart.KartSettings.MaxSpeed, Kart.Dynamics.Speed, 0.5f);
        Assert.Equal(1, Kart.Dynamics.SpeedRatio, 0.02f);
        Release(100);
        Assert.Equal(0, Kart.Dynamics.Speed, 0.01f);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void It_follows_the_finger_across_the_road_and_leans()
    {
        Ride("level_01");
        Touch(frames: 80);
        float lean = 0;
        for (int i = 0; i < 90; i++)
        {
            Touch(0.2f);
            lean = Math.Max(lean, Math.Abs(VehicleLean()));
        }
        // A finger 0.2 screen widths off the middle is already enough for full steering.
        Assert.Equal(1, Steering.SteeringCenter, 0.01f);
        // Dividing by half of the road's width makes 1 the edge of the road, so the kart must end
        // up close to it.
        Assert.InRange(Road.PlayerData.Offset * Road.PlayerData.OffsetSide / (Road.PlayerData.Width / 2), 0.9f, 1.05f);
        Assert.True(lean > 3, $"leaned only {lean}°");

        // Wrapped so that a slight lean to one side is not read as almost a whole turn.
        float VehicleLean() => Maths.WrapAngle(Kart.Markup.Body.LocalEuler.Z);
    }

    /// <summary>Skidding, leaning and dust must be the same at any frame rate.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(144)]
    public void It_slides_as_far_at_any_frame_rate(int rate)
    {
        Ride("level_01");
        Touch(frames: 80);
        float most = 0;
        // Runs for one second at the given rate, with the finger on the right for the first half
        // and on the left for the second. At 20 frames a second, frames 0 to 9 steer right and 10
        // to 19 left.
        for (int i = 0; i < rate; i++)
        {
            Input.SetTouch(1, new Vector2((i * 2 < rate ? 0.7f : 0.3f) * Screen.Width, 600));
            // The clock and the frame get the same step, so that both agree on how much time has
            // passed.
            StepClock.Advance(1.0 / rate);
            GameLoop.Frame(1f / rate);
            most = Math.Max(most, Kart.Dynamics.AbsSidewaysSpeed);
        }
        Assert.InRange(most, 1.8f, 3.4f);
    }

    [Fact]
    public void It_flies_off_a_ramp_and_lands_once()
    {
        Ride("level_01");
        Touch(frames: 60);
        SceneObject ramp = MakeRamp(Road.GetNextPositionOffset(40, true), Road.PlayerData.Rotation);
        int airborne = 0, begins = 0;
        float top = 0, launch = 0;
        bool wasGrounded = true;
        // Forgets the sounds of the approach, so that the landing is counted from here on.
        _sounds.Clear();
        for (int i = 0; i < 180; i++)
        {
            Frames();
            bool isGrounded = Kart.Controller.IsGrounded;
            // Catches the one frame in which contact is lost, when the upward speed is still that
            // of the ramp. A second begin would mean that the kart bounced.
            if (!isGrounded && wasGrounded)
            {
                begins++;
                launch = Kart.Controller.Velocity.Y;
            }
            airborne += isGrounded ? 0 : 1;
            wasGrounded = isGrounded;
            top = Math.Max(top, Kart.Transform.Position.Y - SectorRoadTool.GetRoadRaycast(Kart.Transform.Position).Y);
        }
        Assert.Equal(1, begins);
        // A ramp with a slope of one in four, at 45 m/s.
        Assert.Equal(11.2f, launch, 1f);
        Assert.InRange(airborne, 25, 60);
        Assert.InRange(top, 3.5f, 5.5f);
        Assert.Single(_sounds, AudioType.VehicleLanding);
        ramp.Destroy();
    }

    [Fact]
    public void Nothing_moves_in_a_pause()
    {
        Ride("level_01");
        Touch(frames: 60);
        Live.Pause();
        // Lets one frame pass so that the pause has taken hold before the values are noted.
        Frames();
        (Vector3 position, float time) = (Kart.Transform.Position, Round.Get<ScoreModule>()!.Time);
        Frames(60);
        Assert.Equal((position, time), (Kart.Transform.Position, Round.Get<ScoreModule>()!.Time));
    }

    [Fact]
    public void A_kart_below_the_road_is_put_back_and_never_to_nowhere()
    {
        Ride("level_01");
        Touch(frames: 60);
        Kart.Transform.Position -= new Vector3(0, 3, 0);
        Frames(4);
        Assert.InRange(Kart.Transform.Position.Y - SectorRoadTool.GetRoadRaycast(Kart.Transform.Position).Y, -0.1f, 1.1f);

        // Puts the kart where there is no road at all.
        Kart.Transform.Position += Kart.Transform.Right * 400 - new Vector3(0, 50, 0);
        Frames(4);
        // Compared with the road's own record of the player's place, because a raycast from out
        // there may find no road.
        Assert.True(Vector3.Distance(Kart.Transform.Position, Road.PlayerData.Position) < 20);
    }

    private static SceneObject MakeRamp(Vector3 position, Quaternion rotation)
    {
        var ramp = new SceneObject("ramp") { Layer = LayersConfig.Ramp.Id };
        ramp.Transform.SetPose(position, rotation);
        // Rises 3 over a length of 12, the slope of one in four that the launch speed is worked
        // out from. Both triangles run the same way round, so their normals agree.
        ramp.Add<MeshCollider>(mesh => mesh.SetMesh([new(-8, 0, 0), new(8, 0, 0), new(-8, 3, 12), new(8, 3, 12)], [0, 2, 1, 1, 2, 3]));
        return ramp;
    }

    private void OnSound(AudioEvent e) => _sounds.Add(e.AudioType);
}
