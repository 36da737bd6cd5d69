using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The way to the loudspeakers. A machine without one plays the same game: everything is accepted and nothing reaches
/// the library, which would end the process.
/// </summary>
public static unsafe class AudioDevice
{
    private const int Rate = 44100;

    private static readonly List<StreamVoice> Streams = [];
    private static readonly object Gate = new();
    private static readonly Limiter Limiter = new(Rate);
    private static Thread? _feeder;
    private static int _taken;

    public static bool IsOpen { get; private set; }

    /// <summary>Takes a moment; on any thread.</summary>
    public static void Open()
    {
        if (IsOpen)
            return;
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady() || IsPretended())
        {
            Log.Info("there is no sound device; the game goes on in silence");
            return;
        }
        // Nearly 0.2 s a half: a busy machine may keep the feeder waiting.
        Raylib.SetAudioStreamBufferSizeDefault(8192);
        Raylib.AttachAudioMixedProcessor(&Limit);
        IsOpen = true;
        _feeder = new Thread(Feed) { IsBackground = true, Name = "sound feeder" };
        _feeder.Start();
    }

    public static void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        _feeder?.Join();
        Raylib.CloseAudioDevice();
    }

    internal static void Add(StreamVoice voice)
    {
        lock (Gate)
            Streams.Add(voice);
    }

    internal static void Remove(StreamVoice voice)
    {
        lock (Gate)
            Streams.Remove(voice);
    }

    /// <summary>
    /// A machine without loudspeakers may have a device that swallows sound as fast as it can be mixed, and keeps a whole core
    /// busy with it. That one is closed again.
    /// </summary>
    private static bool IsPretended()
    {
        const int patience = 25; // ms
        _taken = 0;
        Raylib.AttachAudioMixedProcessor(&Count);
        Thread.Sleep(patience);
        Raylib.DetachAudioMixedProcessor(&Count);
        if (_taken < Rate / 2)
            return false;
        Raylib.CloseAudioDevice();
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Count(void* samples, uint frames) => Interlocked.Add(ref _taken, (int)frames);

    /// <summary>Called by the library's own thread with the whole mix.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Limit(void* samples, uint frames) => Limiter.Process(new Span<float>(samples, (int)frames * 2));

    /// <summary>Streams are read on a thread of their own, so that music plays on while a scene loads.</summary>
    private static void Feed()
    {
        while (IsOpen)
        {
            lock (Gate)
            {
                foreach (StreamVoice voice in Streams)
                    voice.Feed();
            }
            Thread.Sleep(15);
        }
    }
}
