using Engine;

namespace Tests.Engine;

/// <summary>The tests have no sound device, like many a machine that builds and plays the game.</summary>
public class SoundTests : EngineTest
{
    [Fact]
    public void WithoutADeviceEverythingIsAccepted()
    {
        var source = new SceneObject("horn").Add<AudioSource>();
        source.Clip = AudioClip.Load("Sounds/ui_common_button");
        source.Volume = 3;
        source.Play();
        source.Pitch = 2;
        Frames();
        Assert.False(source.IsPlaying);

        source.IsLooping = true;
        source.Play();
        AudioListener.IsPaused = true;
        AudioListener.IsPaused = false;
        Assert.True(source.IsPlaying);

        source.Object.IsActive = false;
        Assert.False(source.IsPlaying);
        Assert.Empty(Logged);
    }

    [Fact]
    public void AMissingSoundIsToldOnceAndStaysSilent()
    {
        var source = new SceneObject("horn").Add<AudioSource>();
        source.Clip = AudioClip.Load("Sounds/no_such_sound");
        source.Play();
        source.Play();
        Assert.Single(Logged);
    }
}
