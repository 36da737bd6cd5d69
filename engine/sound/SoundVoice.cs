using Raylib_cs;

namespace Engine;

/// <summary>An alias of a loaded sound: it shares the samples and costs next to nothing.</summary>
internal sealed class SoundVoice(Sound sound, Queue<SoundVoice> home) : Voice
{
    private readonly Sound _alias = Raylib.LoadSoundAlias(sound);

    public override bool IsPlaying => Raylib.IsSoundPlaying(_alias);

    public override float Volume
    {
        set => Raylib.SetSoundVolume(_alias, value);
    }

    public override float Pitch
    {
        set => Raylib.SetSoundPitch(_alias, value);
    }

    public override void Play() => Raylib.PlaySound(_alias);

    public override void Pause() => Raylib.PauseSound(_alias);

    public override void Resume() => Raylib.ResumeSound(_alias);

    /// <summary>Effects are short: it rings out by itself.</summary>
    public override void Release() => home.Enqueue(this);

    /// <summary>Silent at once, also when it is ringing out.</summary>
    public void Cut() => Raylib.StopSound(_alias);
}
