using Raylib_cs;

namespace Engine;

/// <summary>One sounding copy of a clip. When it is no longer needed it waits in its clip's stack for the next use.</summary>
internal abstract class Voice(Stack<Voice> home)
{
    public abstract bool IsPlaying { get; }

    public abstract float Volume { set; }

    public abstract float Pitch { set; }

    public abstract void Play();

    public abstract void Pause();

    public abstract void Resume();

    public void Release()
    {
        Stop();
        home.Push(this);
    }

    protected abstract void Stop();
}

/// <summary>An alias of a loaded sound: it shares the samples and costs next to nothing.</summary>
internal sealed class SoundVoice(Sound sound, Stack<Voice> home) : Voice(home)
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

    protected override void Stop() => Raylib.StopSound(_alias);
}

/// <summary>Reads its file while it plays, and goes from the last sample on to the first.</summary>
internal sealed class StreamVoice : Voice
{
    private readonly Music _music;

    public StreamVoice(string file, Stack<Voice> home) : base(home)
    {
        _music = Raylib.LoadMusicStream(file);
        _music.Looping = true;
    }

    public override bool IsPlaying => Raylib.IsMusicStreamPlaying(_music);

    public override float Volume
    {
        set => Raylib.SetMusicVolume(_music, value);
    }

    public override float Pitch
    {
        set => Raylib.SetMusicPitch(_music, value);
    }

    public override void Play()
    {
        Raylib.PlayMusicStream(_music);
        Feed();
        AudioDevice.Add(this);
    }

    public void Feed() => Raylib.UpdateMusicStream(_music);

    public override void Pause() => Raylib.PauseMusicStream(_music);

    public override void Resume() => Raylib.ResumeMusicStream(_music);

    protected override void Stop()
    {
        AudioDevice.Remove(this);
        Raylib.StopMusicStream(_music);
    }
}
