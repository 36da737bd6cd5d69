/*
 * Checks how finger movement becomes Steering.SteeringCenter and what takes the steering away from
 * the finger. A test starts a ride, puts a finger down, lets frames pass, then moves or lifts it,
 * calls Strafe or presses a button.
 */
using Engine;
using Game.Client.Round;

namespace Tests.Round;

public class SteeringTests : RideTest
{
    [Fact]
    public void A_fifth_of_the_screen_steers_fully_and_turning_back_counts_at_once()
    {
        Ride("level_01");
        Touch(frames: 2);
        // A tenth of the screen is worth 0.5, and travel beyond the limit is forgotten: 0.4 still
        // gives 1, so going back to 0.3 gives 0.5 at once.
        foreach ((float x, float steering) in ((float, float)[])[(0.1f, 0.5f), (0.2f, 1), (0.4f, 1), (0.3f, 0.5f), (-0.1f, -1), (0, -0.5f)])
        {
            Touch(x);
            Assert.Equal(steering, Steering.SteeringCenter, 0.01f);
        }
    }

    [Fact]
    public void Released_the_goal_comes_close_to_the_kart()
    {
        Ride("level_01");
        Touch(frames: 40);
        Touch(0.2f);
        Release(1);
        Assert.Equal(0.2f, Steering.SteeringCenter, 0.05f);
        Assert.False(Steering.IsPressed);
    }

    [Fact]
    public void A_push_leads_to_the_middle_and_a_second_one_waits()
    {
        Ride("level_01");
        Touch(frames: 60);
        Touch(0.2f, 90);
        Steering.Strafe(3);
        float pushed = Steering.SteeringCenter;
        Assert.InRange(pushed, 0.4f, 0.7f);
        // This push arrives while the first still runs, so the centre must stay where it was.
        Steering.Strafe(3);
        Frames(5);
        Assert.True(Steering.IsStrafing);
        Assert.Equal(pushed, Steering.SteeringCenter, 0.001f);
        Frames(60);
        Assert.False(Steering.IsStrafing);
    }

    [Fact]
    public void Who_presses_a_button_does_not_steer()
    {
        Ride("level_01");
        Touch(frames: 30);
        var button = new SceneObject("button").Add<InputIgnoreUIComponent>();
        button.OnPointerDown(null!);
        Frames();
        Assert.False(Steering.IsPressed);
        button.Object.IsActive = false;
        Assert.False(InputIgnoreUIComponent.IsTouched());
    }
}
