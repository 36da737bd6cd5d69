using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>One sounding copy of a clip. Its volume glides from sample to sample, since a volume that jumps clicks.</summary>
internal abstract unsafe class Voice
{
    /// <summary>How much of the way to its wanted volume a sample goes.</summary>
    private const float Glide = 1 / 400f;

    // Held here, or the garbage collector would take it from the library.
    private readonly SampleProcessor _processor;
    private volatile float _heardVolume;

    protected Voice(AudioStream stream)
    {
        _processor = ApplyVolume;
        Raylib.AttachAudioStreamProcessor(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_processor));
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void SampleProcessor(void* samples, uint frames);

    /// <summary>Also true while it rings out or fades, when its source has done with it.</summary>
    public abstract bool IsPlaying { get; }

    public float Volume { get; set; }

    public abstract float Pitch { set; }

    /// <summary>The volume that has been reached.</summary>
    protected float HeardVolume
    {
        get => _heardVolume;
        set => _heardVolume = value;
    }

    public abstract void Play();

    public abstract void Pause();

    public abstract void Resume();

    /// <summary>Its source needs it no longer. It ends softly and waits for its next use.</summary>
    public abstract void Release();

    /// <summary>Called by the library's own thread.</summary>
    private void ApplyVolume(void* samples, uint frames)
    {
        float heard = _heardVolume, wanted = Volume;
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
