using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The loudspeakers. On a computer without any, the game runs normally and silently.</summary>
public static unsafe class AudioDevice
{
    private const int Rate = 44100;

    private static readonly List<StreamVoice> Streams = [];
    private static readonly object Gate = new();
    private static readonly Limiter Limiter = new(Rate);
    private static Thread? _feeder;
    private static int _taken;
    private static float _wakefulness = 1;

    public static bool IsOpen { get; private set; }

    /// <summary>Opens the loudspeakers. It takes a moment, so call it on another thread.</summary>
    public static void Open()
    {
        if (IsOpen)
            return;
        WindowLibrary.Listen();
        if (OperatingSystem.IsLinux())
            HushSearch();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady() || IsPretended())
        {
            Console.Error.WriteLine("There is no sound device; the game goes on in silence.");
            return;
        }
        // Each half of a stream's buffer lasts nearly 0.2 s, because a busy machine may keep the feeder waiting.
        Raylib.SetAudioStreamBufferSizeDefault(8192);
        Raylib.AttachAudioMixedProcessor(&Finish);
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

    /// <summary>
    /// Keeps the system's sound library from writing to the terminal. It would tell in dozens of lines where it has found no device.
    /// </summary>
    private static void HushSearch()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)setHandler)(&Ignore);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }

    /// <summary>
    /// Whether the device only pretends to play sound. Some computers have one that uses up a whole processor core, so it is
    /// closed again.
    /// </summary>
    private static bool IsPretended()
    {
        const int patience = 25; // milliseconds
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

    /// <summary>Processes the finished mix. Called by the library on its own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Finish(void* samples, uint frames)
    {
        var mix = new Span<float>(samples, (int)frames * 2);
        Limiter.Process(mix);
        FadeForSleep(mix);
    }

    /// <summary>Fades all sound out quickly when the program goes to sleep, without a click.</summary>
    private static void FadeForSleep(Span<float> mix)
    {
        const float fadeTime = 0.1f;
        float target = AppEvents.IsAsleep ? 0 : 1;
        if (_wakefulness == target && target == 1)
            return;
        for (int i = 0; i < mix.Length; i++)
        {
            _wakefulness = Maths.MoveTowards(_wakefulness, target, 1 / (2 * Rate * fadeTime));
            mix[i] *= _wakefulness;
        }
    }

    /// <summary>Reads music and other long sounds on a thread of their own, so that they don't stop while a scene is loading.</summary>
    private static void Feed()
    {
        while (IsOpen)
        {
            // Long sounds wait while the program is asleep.
            if (!AppEvents.IsAsleep)
                FeedStreams();
            Thread.Sleep(15);
        }
    }

    private static void FeedStreams()
    {
        lock (Gate)
            Streams.RemoveAll(static voice => !voice.Feed());
    }
}
