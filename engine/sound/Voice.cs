using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>One playing instance of a sound. Its volume changes gradually, because sudden changes make a click.</summary>
internal abstract unsafe class Voice
{
    /// <summary>The part of a volume change that each sample makes.</summary>
    private const float Glide = 1 / 400f;

    // Kept here so that the garbage collector doesn't remove it while the library uses it.
    private readonly SampleProcessor _processor;
    private volatile float _heardVolume;

    protected Voice(AudioStream stream)
    {
        _processor = ApplyVolume;
        nint processor = Marshal.GetFunctionPointerForDelegate(_processor);
        Raylib.AttachAudioStreamProcessor(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)processor);
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void SampleProcessor(void* samples, uint frames);

    /// <summary>Whether it can still be heard, even if its source no longer needs it.</summary>
    public abstract bool IsPlaying { get; }

    public float Volume { get; set; }

    public abstract float Pitch { set; }

    /// <summary>The volume reached so far.</summary>
    protected float HeardVolume
    {
        get => _heardVolume;
        set => _heardVolume = value;
    }

    public abstract void Play();

    public abstract void Pause();

    public abstract void Resume();

    /// <summary>Called when its source no longer needs it. It ends softly and can then be reused.</summary>
    public abstract void Release();

    /// <summary>Applies the volume. Called by the library on its own thread.</summary>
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
