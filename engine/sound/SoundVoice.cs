using Raylib_cs;

namespace Engine;

/// <summary>An alias of a loaded sound: it shares the samples and costs next to nothing.</summary>
internal sealed class SoundVoice : Voice
{
    private readonly Queue<SoundVoice> _home;
    private readonly Sound _alias;

    public SoundVoice(Sound sound, Queue<SoundVoice> home) : this(home, Raylib.LoadSoundAlias(sound))
    {
    }

    private SoundVoice(Queue<SoundVoice> home, Sound alias) : base(alias.Stream) => (_home, _alias) = (home, alias);

    public override bool IsPlaying => Raylib.IsSoundPlaying(_alias);

    public override float Pitch
    {
        set => Raylib.SetSoundPitch(_alias, value);
    }

    /// <summary>At its full volume at once, or the blow would be missing.</summary>
    public override void Play()
    {
        HeardVolume = Volume;
        Raylib.PlaySound(_alias);
    }

    public override void Pause() => Raylib.PauseSound(_alias);

    public override void Resume() => Raylib.ResumeSound(_alias);

    /// <summary>Effects are short: it rings out by itself.</summary>
    public override void Release() => _home.Enqueue(this);

    /// <summary>Silent at once, also when it is ringing out.</summary>
    public void Cut() => Raylib.StopSound(_alias);
}
