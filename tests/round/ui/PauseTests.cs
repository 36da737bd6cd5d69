/*
 * Checks how a ride stops and goes on: time stands at 0 until the screen is touched, and the pause
 * window stops it again. The tests open that window with the button of the ride or directly
 * through the UI, then read its texts and press its buttons with the helpers of the base class.
 * Most steps wait a moment after a press, because windows need time to open and close before they
 * can be read.
 */
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Round;

namespace Tests.Round.UI;

public class PauseTests : ScreenTest
{
    [Fact]
    public void The_ride_goes_on_only_under_the_players_finger()
    {
        Ride("level_01");
        Assert.Equal(0, Time.Scale);
        Assert.Contains("Hold to drive", Read<RoundInterfaceWidget>());

        // The press that starts the ride also steers, beside the picture too.
        Touch(-0.8f, frames: 60);
        Assert.Equal(1, Time.Scale);
        Assert.True(Kart.Dynamics.Speed > 5);
        Assert.False(Window<RoundInterfaceWidget>().Object.Find("waiting")!.IsActive, "the ride stays dark");
        Assert.DoesNotContain("Hold to drive", Read<RoundInterfaceWidget>());
        Release();

        // Remembered before the pause, so that the last check can show that continuing keeps the
        // distance already ridden.
        float path = Round.Get<ScoreModule>()!.Path;
        Press<RoundInterfaceWidget>("pause");
        Seconds(0.5f);
        Assert.True(UI.IsWindowOpened<RoundPauseWindow>());
        Assert.DoesNotContain("Hold to drive", Read<RoundInterfaceWidget>());
        // A tap beside the buttons of an open pause window must not set the ride in motion.
        Tap();
        Assert.Equal(0, Time.Scale);

        Press<RoundPauseWindow>("continue");
        Seconds(0.5f);
        Assert.False(UI.IsWindowOpened<RoundPauseWindow>());
        // Closing the window isn't enough: time stays at 0 and the hint is back until the next
        // tap.
        Assert.Equal(0, Time.Scale);
        Assert.Contains("Hold to drive", Read<RoundInterfaceWidget>());
        Tap();
        Assert.Equal(1, Time.Scale);
        Assert.True(Round.Get<ScoreModule>()!.Path >= path, "the way before the pause no longer counts");
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Whoever_only_taps_is_told_again_to_hold()
    {
        Ride("level_01");
        Tap();
        // One tap starts time, which runs on without a finger; within four seconds the hint comes
        // back although nothing is paused.
        Seconds(4);
        Assert.Equal(1, Time.Scale);
        Assert.Contains("Hold to drive", Read<RoundInterfaceWidget>());
        Touch(frames: 2);
        Assert.DoesNotContain("Hold to drive", Read<RoundInterfaceWidget>());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Leaving_is_asked_about_and_pays_nothing()
    {
        Ride("level_01");
        Touch(frames: 60);
        Release();
        var score = Round.Get<ScoreModule>()!;
        score.AddCoins(50);
        // Counted after the ride earned its 50 coins, so a payout on leaving would make the last
        // comparison fail.
        int coins = Global<InventoryModule>().GetItem(InventoryItemId.CurrencyCoins);
        Press<RoundInterfaceWidget>("pause");
        Seconds(0.5f);
        // Only kills and coins consist of digits alone, in this order. All is true for an empty
        // string, but Read has dropped empty texts already.
        Assert.Equal([$"{score.Kills}", "50"], Read<RoundPauseWindow>().Where(text => text.All(char.IsAsciiDigit)));
        Press<RoundPauseWindow>("exit");
        Seconds(0.5f);
        // Staying leads back to the pause window, from which the exit has to be chosen again.
        Press<RoundExitWindow>("stay");
        Seconds(0.5f);
        Assert.True(UI.IsWindowOpened<RoundPauseWindow>());
        Press<RoundPauseWindow>("exit");
        Seconds(0.5f);
        Press<RoundExitWindow>("exit");
        Until(Wait.Until(() => Application.Instance!.LocalContext is not RoundContext));
        Seconds(3);
        Assert.Equal(coins, Global<InventoryModule>().GetItem(InventoryItemId.CurrencyCoins));
        Assert.Equal(1, Time.Scale);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Its_switches_are_the_players_settings()
    {
        Ride("level_01");
        SettingsData settings = Global<ProfileModule>().Settings;
        Assert.True(settings.MusicEnabled);
        // Music goes off before the window opens, so "OFF", "ON" shows both that the window reads
        // the settings and that music comes before sound. Pressing each switch once then turns the
        // pair round.
        settings.ToggleMusic();
        UI.Show<RoundPauseWindow>();
        Seconds(0.7f);
        Assert.Equal(["OFF", "ON"], Shown());
        Press<RoundPauseWindow>("music");
        Assert.Equal((true, true), (settings.MusicEnabled, settings.SoundEnabled));
        Press<RoundPauseWindow>("sound");
        Assert.Equal(["ON", "OFF"], Shown());
        Assert.True(AudioListener.IsPaused, "it is heard until the next switch");

        static IEnumerable<string> Shown() => Read<RoundPauseWindow>().Where(text => text is "ON" or "OFF");
    }

    [Fact]
    public void It_shows_all_abilities_and_as_many_stars_as_they_have_levels()
    {
        Ride("level_01");
        var abilities = Round.Get<AbilityModule>()!;
        // Two calls bring the magnet to level 2, while the machine gun is there from the start
        // with level 1; hence the stars 1 and 2.
        for (int i = 0; i < 2; i++)
            abilities.AppendAbility(AbilityId.AbilityPassiveMagnet);
        UI.Show<RoundPauseWindow>();
        List<PauseAbilityWidget> shown = [];
        Window<RoundPauseWindow>().Object.GetInChildren(shown);
        Assert.Equal([AbilityId.AbilityMachineGun, AbilityId.AbilityPassiveMagnet], shown.Select(card => card.AbilityId));
        Assert.Equal([1, 2], shown.Select(Stars));

        static int Stars(PauseAbilityWidget card)
        {
            List<Image> pictures = [];
            card.Object.GetInChildren(pictures);
            return pictures.Count(picture => picture.Name == "star-on");
        }
    }
}
