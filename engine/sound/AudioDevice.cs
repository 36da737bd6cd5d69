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
    private static readonly List<StreamVoice> Streams = [];
    private static readonly object Gate = new();
    private static readonly Limiter Limiter = new(44100);
    private static Thread? _feeder;

    public static bool IsOpen { get; private set; }

    public static void Open()
    {
        if (IsOpen)
            return;
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        IsOpen = Raylib.IsAudioDeviceReady();
        if (!IsOpen)
        {
            Log.Info("there is no sound device; the game goes on in silence");
            return;
        }
        // Nearly 0.2 s a half: a busy machine may keep the feeder waiting.
        Raylib.SetAudioStreamBufferSizeDefault(8192);
        Raylib.AttachAudioMixedProcessor(&Limit);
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
