/*
 * Plays sounds in the real game and checks them by the audio sources under the player's object.
 * Each test but the first brings the game to the lobby and then launches audio events or calls the
 * audio module. It then looks at the clip, volume and state of the sources, at the listener's
 * pause or at the volumes of the audio groups. Time passes by frames or by the step clock, so
 * cooldowns and fades needn't be waited for.
 */
using Core.Client.Haptic;
using Core.Client.Services;
using Core.Client.UI;
using Desktop.Services;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.UI;

namespace Tests.App;

public class AudioTests : GameTest
{
    private static AudioBehaviour Player => Global<AudioModule>().Audio;

    /// <summary>
    /// Collected anew at each read, because playing a sound can add a source or give an old one
    /// another clip.
    /// </summary>
    private static List<AudioSource> Sources
    {
        get
        {
            var sources = new List<AudioSource>();
            Player.Object.GetInChildren(sources);
            return sources;
        }
    }

    [Fact]
    public void Every_sound_of_the_game_has_a_file()
    {
        var registry = new AudioRegistry();
        registry.Reload();
        foreach (AudioType type in Enum.GetValues<AudioType>().Where(type => type != AudioType.Void))
            Assert.NotNull(registry.Get(type).AudioClip);
        Assert.Empty(Logged);
    }

    [Fact]
    public void Buttons_wheels_and_rides_are_heard_and_felt()
    {
        bool IsHeard(string clip) => Sources.Any(source => source.Clip?.Name == clip && source.Volume > 0);

        StartInLobby();
        Assert.Equal(Game.GlobalContext.GetCommonConfig().Default.AudioVolumeBaseFactor, AudioRegistry.Instance.BaseVolume);
        // Vibrates once before the switch and once after it; the single entry in the recorder
        // shows that the second was held back.
        HapticManager.VibrateStrong();
        Switch("vibration");
        HapticManager.VibrateStrong();
        Assert.Single(((VibrationRecorder)PlatformServices.Vibrator!).Recent);

        new UIAudioEvent(UIAudioType.ButtonPress).Launch();
        new AudioEvent(AudioType.RoundLotteryRun, isLoop: true).Launch();
        // Kept in a variable, so that after the stop the same source is asked, whatever clip it
        // holds by then.
        AudioSource wheel = Sources.Single(source => source.Clip?.Name == "round_lottery_run");
        Assert.True(wheel.IsPlaying && wheel.IsLooping);
        new AudioStopEvent(AudioType.RoundLotteryRun).Launch();
        Assert.False(wheel.IsPlaying);
        Assert.True(IsHeard("ui_common_popup_show") && IsHeard("ui_common_button"));

        Global<RoundSwitchingModule>().LoadRound("level_01", false);
        ReachRound();
        Seconds(1);
        Assert.True(IsHeard("music_round"));
    }

    [Fact]
    public void A_sound_in_its_cooldown_is_dropped()
    {
        StartInLobby();
        // Counts the sources that hold the clip, whether or not they still play.
        int Plays() => Sources.Count(source => source.Clip?.Name == "round_collectables_dynamite");

        new AudioEvent(AudioType.RoundCollectablesDynamite).Launch();
        StepClock.Advance(0.1);
        new AudioEvent(AudioType.RoundCollectablesDynamite).Launch();
        Assert.Equal(1, Plays());
        // Now 0.35 seconds after the first launch. The one at 0.1 was dropped, so the cooldown
        // ends somewhere between the two.
        StepClock.Advance(0.25);
        new AudioEvent(AudioType.RoundCollectablesDynamite).Launch();
        Assert.Equal(2, Plays());
    }

    [Fact]
    public void The_seventeenth_effect_takes_the_source_of_the_first()
    {
        StartInLobby();
        AudioClip first = AudioClip.Load("Sounds/boss_shot"), others = AudioClip.Load("Sounds/boss_shield");
        Player.SimplePlay(first, 1);
        // One and fifteen make sixteen effects, which still leave the first its source. The next
        // one has to take it, and the different clip shows whose it was.
        for (int i = 0; i < 15; i++)
            Player.SimplePlay(others, 1);
        Assert.Contains(Sources, source => source.Clip == first);
        Player.SimplePlay(others, 1);
        Assert.DoesNotContain(Sources, source => source.Clip == first);
    }

    [Fact]
    public void Without_sound_the_music_plays_on()
    {
        StartInLobby();
        Global<AudioModule>().PlayLobbyAmbient();
        new AudioEvent(AudioType.RoundLotteryRun, isLoop: true).Launch();
        Switch("sound");

        Assert.True(AudioListener.IsPaused);
        AudioSource music = Sources.Single(source => source.Clip?.Name == "music_main");
        Assert.True(music.IsPlaying && music.IgnoresListenerPause && !music.IsMuted);

        // Music fades in during a pause too, and stops when the round ends.
        Time.Scale = 0;
        // Seconds counts frames, sixty to a second, so it goes on although the time scale is zero.
        Seconds(1);
        float volume = music.Volume;
        Global<AudioModule>().TurnDownAmbient();
        Seconds(1);
        Assert.Equal(volume * 0.3f, music.Volume, 3);
        Global<AudioModule>().PlayLobbyAmbient();
        Seconds(1);
        Assert.Equal(volume, music.Volume, 3);
    }

    [Fact]
    public void What_is_switched_off_stays_silent_at_the_next_start()
    {
        StartInLobby();
        Switch("sound");
        Switch("music");
        QuitGame();
        // StartInLobby would write the profile anew; StartGame takes what the last game left.
        StartGame();
        ReachLobby();
        Assert.True(AudioListener.IsPaused);
        Assert.True(Sources.Single(source => source.Clip?.Name == "music_main").IsMuted);
    }

    [Fact]
    public void Music_and_guns_give_way_to_the_alarm()
    {
        StartInLobby();
        Seconds(5);
        Global<AudioModule>().SimplePlay(AudioType.RoundIncoming);
        Seconds(0.5f);
        // Half a second into the alarm both groups are lowered but not silent; four seconds later
        // they are back at exactly 1.
        Assert.InRange(AudioGroups.Music.Volume, 0.1f, 0.6f);
        Assert.InRange(AudioGroups.Fight.Volume, 0.1f, 0.6f);
        Seconds(4);
        Assert.Equal(1, AudioGroups.Music.Volume);
        Assert.Equal(1, AudioGroups.Fight.Volume);
    }

    /// <summary>
    /// Clicks the key itself, which turns the setting over: a second call would switch it on again.
    /// </summary>
    private static void Switch(string name) => GlobalUI.Show<SettingsWindow>()!.Object.Find(name)!.Get<Button>()!.Click();
}
