/*
 * Exercises the cheat panel and its key and finger short cuts during a ride. Strike presses a key
 * and gives the game two frames to react, and Choose opens the panel with C and picks an entry by
 * its text. A used short cut blocks the next for a second, so the waits between steps are part of
 * what is tested.
 */
using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Round;

namespace Tests.Round.UI;

public class CheatTests : ScreenTest
{
    private static bool IsOpen => UI.IsWindowOpened<RoundCheatWindow>();

    [Fact]
    public void Players_have_no_short_cuts()
    {
        StartInLobby(BuildEnvironment.Production);
        Ride("level_01");
        Touch(frames: 90);
        Release();
        foreach (Key key in (Key[])[Key.C, Key.K, Key.M, Key.B])
            Input.Press(key);
        Input.Hold(Key.Space, true);
        PutFingersDown(4);
        Seconds(1.5f);
        Assert.False(UI.IsWindowSpawned<RoundCheatWindow>());
        Assert.True(Live.IsAlive);
        Assert.False(Steering.IsStrafing);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_short_cut_locks_the_others_for_a_second()
    {
        Ride("level_01");
        Touch(frames: 90);
        Release();
        Strike(Key.C);
        Assert.True(IsOpen);
        Assert.Equal(0, Time.Scale);
        // Only 0.7 of the locked second has passed when the panel closes, so the C and K that
        // follow do nothing; after one more second K kills the hero.
        Seconds(0.7f);
        Press<RoundCheatWindow>("close");
        Assert.False(IsOpen);
        Strike(Key.C);
        Strike(Key.K);
        Assert.False(IsOpen);
        Assert.True(Live.IsAlive);
        Seconds(1);
        Strike(Key.K);
        Assert.False(Live.IsAlive);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Four_fingers_open_the_panel(int fingers, bool opens)
    {
        Ride("level_01");
        Seconds(1.1f);
        PutFingersDown(fingers);
        Frames(2);
        Assert.Equal(opens, IsOpen);
    }

    [Fact]
    public void A_faster_kart_becomes_normal_again_whatever_made_it_faster()
    {
        Ride("level_01");
        (float speed, float acceleration) = (Kart.KartSettings.MaxSpeed, Kart.KartSettings.Acceleration);
        Choose("toggle speed mode x2");
        Assert.Equal((speed * 2, acceleration * 2), (Kart.KartSettings.MaxSpeed, Kart.KartSettings.Acceleration));
        // Any speed entry switches off a mode that is on: x2 gives double values, x5 then returns
        // to the normal ones, and only the next x5 multiplies by five.
        Choose("toggle speed mode x5");
        Assert.Equal((speed, acceleration), (Kart.KartSettings.MaxSpeed, Kart.KartSettings.Acceleration));
        Choose("toggle speed mode x5");
        Assert.Equal((speed * 5, acceleration * 5), (Kart.KartSettings.MaxSpeed, Kart.KartSettings.Acceleration));
    }

    private void Choose(string cheat)
    {
        // Lets the lock left by an earlier short cut run out, so that Choose can be called several
        // times in a row.
        Seconds(1.1f);
        Strike(Key.C);
        Seconds(0.7f);
        Press<RoundCheatWindow>(cheat);
        Assert.False(IsOpen);
    }

    private void Strike(Key key)
    {
        Input.Press(key);
        Frames(2);
    }

    private static void PutFingersDown(int count)
    {
        // Each finger needs its own id, or a later touch would move an earlier one; four fingers
        // get ids 10 to 13 at x 200, 400, 600 and 800.
        for (int i = 0; i < count; i++)
            Input.SetTouch(10 + i, new Vector2(200 + i * 200, 1200));
    }
}
