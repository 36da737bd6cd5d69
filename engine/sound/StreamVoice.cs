using Raylib_cs;

namespace Engine;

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
