using Raylib_cs;

namespace Engine;

/// <summary>Plays a long sound while reading its file, and repeats it without a gap.</summary>
internal sealed class StreamVoice : Voice
{
    private const float Silence = 0.001f;

    private readonly Queue<StreamVoice> _home;
    private readonly Music _music;
    private volatile bool _isPlaying;
    private volatile bool _isEnding;

    public StreamVoice(string file, Queue<StreamVoice> home) : this(home, Raylib.LoadMusicStream(file))
    {
    }

    private StreamVoice(Queue<StreamVoice> home, Music music) : base(music.Stream)
    {
        (_home, _music) = (home, music);
        _music.Looping = true;
    }

    public override bool IsPlaying => _isPlaying;

    /// <summary>The second of the file at which it begins.</summary>
    public float Opening { get; set; }

    public override float Pitch
    {
        set => Raylib.SetMusicPitch(_music, value);
    }

    public override void Play()
    {
        (_isPlaying, _isEnding, HeardVolume) = (true, false, 0);
        Raylib.PlayMusicStream(_music);
        if (Opening > 0)
            Raylib.SeekMusicStream(_music, Opening);
        Raylib.UpdateMusicStream(_music);
        AudioDevice.Add(this);
    }

    /// <summary>Reads the next part of the file. False when the sound has faded out and isn't needed any more.</summary>
    public bool Feed()
    {
        if (!_isEnding || HeardVolume > Silence)
        {
            Raylib.UpdateMusicStream(_music);
            return true;
        }
        Raylib.StopMusicStream(_music);
        _isPlaying = false;
        return false;
    }

    public override void Pause()
    {
        Raylib.PauseMusicStream(_music);
        HeardVolume = 0;
    }

    public override void Resume() => Raylib.ResumeMusicStream(_music);

    public override void Release()
    {
        (Volume, _isEnding) = (0, true);
        _home.Enqueue(this);
    }
}
