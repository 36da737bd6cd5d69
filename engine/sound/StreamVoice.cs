using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Reads its file while it plays, and goes from the last sample on to the first.</summary>
internal sealed unsafe class StreamVoice : Voice
{
    /// <summary>How much of the way to its wanted volume a sample goes. A volume that jumps clicks.</summary>
    private const float Glide = 1 / 400f;

    private const float Silence = 0.001f;

    private readonly Queue<StreamVoice> _home;
    private readonly Music _music;

    // Held here, or the garbage collector would take it from the library.
    private readonly SampleProcessor _processor;
    private float _volume;
    private volatile float _heardVolume;
    private volatile bool _isPlaying;
    private volatile bool _isEnding;

    public StreamVoice(string file, Queue<StreamVoice> home)
    {
        _home = home;
        _music = Raylib.LoadMusicStream(file);
        _music.Looping = true;
        _processor = ApplyVolume;
        Raylib.AttachAudioStreamProcessor(_music.Stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_processor));
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void SampleProcessor(void* samples, uint frames);

    public override bool IsPlaying => _isPlaying;

    /// <summary>The second of the file to begin with.</summary>
    public float Opening { get; set; }

    public override float Volume
    {
        set => _volume = value;
    }

    public override float Pitch
    {
        set => Raylib.SetMusicPitch(_music, value);
    }

    public override void Play()
    {
        (_isPlaying, _isEnding, _heardVolume) = (true, false, 0);
        Raylib.PlayMusicStream(_music);
        if (Opening > 0)
            Raylib.SeekMusicStream(_music, Opening);
        Raylib.UpdateMusicStream(_music);
        AudioDevice.Add(this);
    }

    /// <summary>Reads on. False when it has ended.</summary>
    public bool Feed()
    {
        if (!_isEnding || _heardVolume > Silence)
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
        _heardVolume = 0;
    }

    public override void Resume() => Raylib.ResumeMusicStream(_music);

    public override void Release()
    {
        (_volume, _isEnding) = (0, true);
        _home.Enqueue(this);
    }

    /// <summary>Called by the library's own thread.</summary>
    private void ApplyVolume(void* samples, uint frames)
    {
        float heard = _heardVolume, wanted = _volume;
        float* sample = (float*)samples;
        for (uint i = 0; i < frames; i++, sample += 2)
        {
            heard += (wanted - heard) * Glide;
            sample[0] *= heard;
            sample[1] *= heard;
        }
        _heardVolume = heard;
    }
}
