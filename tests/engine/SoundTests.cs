/*
 * Checks that sources keep a sensible playing state with no device, and that loudness stays within
 * bounds. Limiter works on the samples of a mix, while AudioGroup and RepeatLimiter hand each new
 * sound a factor that depends on how many began lately. For those two the tests move StepClock by
 * hand, which plays a rate of starts per second without waiting.
 */
using Engine;

namespace Tests.Engine;

/// <summary>Tests run without a sound device, like many computers that build the game.</summary>
public class SoundTests : EngineTest
{
    [Fact]
    public void Without_a_device_everything_is_accepted()
    {
        var source = new SceneObject("horn").Add<AudioSource>();
        source.Clip = AudioClip.Load("Sounds/ui_common_button");
        source.Volume = 3;
        source.Play();
        source.Pitch = 2;
        Frames();
        // With no device a single sound is over after a frame, while a looping one plays on until
        // its object is switched off.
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
    public void A_missing_sound_is_told_once_and_stays_silent()
    {
        var source = new SceneObject("horn").Add<AudioSource>();
        source.Clip = AudioClip.Load("Sounds/no_such_sound");
        source.Play();
        source.Play();
        Assert.Single(Logged);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(3f)]
    [InlineData(20f)]
    public void A_loud_mix_is_turned_down_and_a_quiet_one_left_alone(float loudness)
    {
        const int rate = 44100;
        var limiter = new Limiter(rate);
        float[] mix = new float[2 * rate];
        // i / 2 is a whole division, so both channels of a pair get the same sample.
        for (int i = 0; i < mix.Length; i++)
            mix[i] = loudness * MathF.Sin(i / 2 * 0.03f);
        // 882 values are 441 pairs, 10 ms of sound at this rate, and they divide the mix without a
        // rest.
        for (int start = 0; start < mix.Length; start += 882)
            limiter.Process(mix.AsSpan(start, 882));

        float expected = Math.Min(loudness, Limiter.Ceiling);
        // The maximum covers the very first block too, so a loud start may not overshoot by more
        // than 5 %. The last block must still be near full level.
        Assert.InRange(mix.Max(), expected * 0.95f, expected * 1.05f);
        Assert.True(mix[^882..].Max() > expected * 0.95f, "it does not recover");
    }

    [Theory]
    [InlineData(8, 1)]
    [InlineData(40, 0.5f)]
    public void A_crowd_of_different_sounds_is_as_loud_as_a_lively_fight(int perSecond, float expected)
    {
        var fight = new AudioGroup { FullVolumeStarts = 10 };
        float share = 0;
        for (int i = 0; i < 5 * perSecond; i++)
        {
            // Only the last share is kept, after five seconds at a steady rate. 40 starts where 10
            // are allowed at full volume give √(10 / 40) = 0.5.
            share = fight.Enter();
            StepClock.Advance(1.0 / perSecond);
        }
        Assert.Equal(expected, share, 0.02f);
    }

    [Fact]
    public void Many_hits_are_not_much_louder_than_a_few()
    {
        float few = Power(8), many = Power(32);
        // Four times as many hits would bring four times the power if each kept its full volume.
        // Power sums the squares of the factors.
        Assert.InRange(many / few, 1, 2);

        float Power(int perSecond)
        {
            var repeats = new RepeatLimiter();
            float power = 0;
            for (int i = 0; i < 2 * perSecond; i++)
            {
                power += MathF.Pow(repeats.Enter(), 2);
                StepClock.Advance(1.0 / perSecond);
            }
            return power;
        }
    }
}
