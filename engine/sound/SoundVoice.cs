using Raylib_cs;

namespace Engine;

/// <summary>Plays a short sound that is completely in memory.</summary>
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

    /// <summary>Starts at full volume at once, because a fade would weaken its beginning.</summary>
    public override void Play()
    {
        HeardVolume = Volume;
        Raylib.PlaySound(_alias);
    }

    public override void Pause() => Raylib.PauseSound(_alias);

    public override void Resume() => Raylib.ResumeSound(_alias);

    /// <summary>Lets the sound play to its end, because effects are short.</summary>
    public override void Release() => _home.Enqueue(this);

    /// <summary>Stops the sound at once.</summary>
    public void Cut() => Raylib.StopSound(_alias);
}
