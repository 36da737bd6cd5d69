using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using Core.Client;
using Core.Client.Storage;
using Desktop.Services;
using Engine;
using Engine.Drawing;
using Game.Client;
using Microsoft.Win32;

namespace Desktop;

/// <summary>The running program: opens the window, runs the frame loop, and ends only when everything has been saved.</summary>
public sealed class GameProgram(GameOptions options)
{
    /// <summary>Seconds that the game may take for unloading and saving when it is closed.</summary>
    private const double QuitLimit = 5;

    private const float FrameTime = 1 / 60f;

    /// <summary>A fast run draws only one of this many frames.</summary>
    private const int ShownOfFast = 10;

    /// <summary>Seconds between two frames of a loading screen. Drawing fewer of them leaves more time for loading.</summary>
    private const double LoadingFrameTime = 1 / 30.0;

    /// <summary>Held until the process ends: Windows lets no listener go while it is being called.</summary>
    private static PosixSignalRegistration[] _signals = [];

    /// <summary>Set when everything has been saved and Windows may end the process.</summary>
    private static readonly ManualResetEventSlim Closed = new();

    /// <summary>Real time, also when the game runs on a clock of its own.</summary>
    private readonly SystemClock _realTime = new();
    private readonly SteppedClock _steppedClock = new(Clock.Source.UtcNow);
    private IDisposable? _folder;
    private int _frames;
    private double _lastFrame;
    private double _nextFrame;
    private double _lastPicture;
    private (double Real, double Game)? _quitTime;

    public void Start()
    {
        if (options.ReadsSheets)
            DesignSheets.Require();
        MainThread.Install();
        if (options.DataFolder != null)
            DataFolder.Path = options.DataFolder;
        // A closing game gives the first lock back at once, but the second only when everything is saved, which is worth waiting for.
        IDisposable? open = DataFolder.Hold("open");
        if (open == null || !SpinWait.SpinUntil(() => (_folder = DataFolder.Hold("running")) != null, TimeSpan.FromSeconds(QuitLimit)))
        {
            open?.Dispose();
            throw new InvalidOperationException($"{Device.Title} is running already. Look for its other window.");
        }
        AppEvents.QuitRequested += open.Dispose;
        // Written first, because if this fails no progress could be saved either.
        ProfileKey.Load();
        ConfigPath.RemotePath = options.ContentServer;
        if (options.IsFast)
            Clock.Source = _steppedClock;
        if (!options.IsHeadless)
        {
            GameWindow.IsAwaited = true;
            Task sound = options.IsFast ? Task.CompletedTask : Task.Run(AudioDevice.Open);
            GameEntry.Preload();
            GameWindow.Open(Device.Title, options.Width, options.Height);
            if (Resources.Locate("Icons/emblem", ".png") is { } icon)
                GameWindow.SetIcon(icon);
            sound.Wait();
        }
        _lastFrame = Clock.Seconds;
        DesktopServices.PlugIn();
        StartGame().Forget();
    }

    /// <summary>Saves the progress when the program is ended by Ctrl-C, a closed terminal or a shutdown.</summary>
    public static void ObeySignals()
    {
        PosixSignal[] signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        _signals = [.. signals.Select(signal => PosixSignalRegistration.Create(signal, Obey))];
        // Not on the main thread: there the listener would also be called, but that thread has to save meanwhile.
        if (OperatingSystem.IsWindows())
            Task.Run(ObeyShutdown).Forget();
    }

    /// <summary>Runs one frame. False when the program is over.</summary>
    public bool Frame()
    {
        GameWindow.Poll();
        GameLoop.Frame(NextDelta());
        if (!AppEvents.IsAsleep && IsPictureDue())
        {
            GameWindow.Draw();
            _lastPicture = Clock.Seconds;
        }
        if (options.IsFast)
            MainThread.WaitForBackground();
        return !AppEvents.IsQuitting || !IsFinished();
    }

    /// <summary>Waits until the next frame is due, at sixty frames per second. A fast run doesn't wait, nor does a loading game.</summary>
    public void AwaitTurn()
    {
        if (AppEvents.IsAsleep)
        {
            Thread.Sleep(50);
            return;
        }
        if (options.IsFast)
            return;
        if (GameWindow.IsOpen && (GameWindow.IsEmpty || WorldCamera.IsCovered))
        {
            Thread.Sleep(1);
            return;
        }
        double now = Clock.Seconds;
        // After a late frame the next ones keep their usual distance instead of catching up.
        _nextFrame = Math.Max(_nextFrame + FrameTime, now);
        Thread.Sleep(TimeSpan.FromSeconds(_nextFrame - now));
        // Sleeps in whole milliseconds; more precision wouldn't be visible.
        while (Clock.Seconds < _nextFrame)
            Thread.SpinWait(20);
    }

    public void Close()
    {
        Files.Flush();
        AnalyticsOutbox.Flush();
        AudioDevice.Close();
        GameWindow.Close();
        WriteLog();
        _folder?.Dispose();
        Closed.Set();
    }

    private static void Obey(PosixSignalContext context)
    {
        // A second Ctrl-C ends the program at once. The others come several at a time when a terminal is closed or the computer is
        // shut down.
        context.Cancel = context.Signal != PosixSignal.SIGINT || !AppEvents.IsQuitting;
        MainThread.PostAction(AppEvents.Quit);
        // Windows ends the program as soon as this method returns, except after Ctrl-C.
        if (OperatingSystem.IsWindows() && context.Signal != PosixSignal.SIGINT)
            Closed.Wait();
    }

    /// <summary>A shutdown of Windows sends no signal to a program with a window, but ends it as soon as this listener returns.</summary>
    [SupportedOSPlatform("windows")]
    private static void ObeyShutdown() => SystemEvents.SessionEnded += static (_, _) =>
    {
        MainThread.PostAction(AppEvents.Quit);
        Closed.Wait();
    };

    /// <summary>Writes the log at the very end, so that it tells whether everything has been saved.</summary>
    private static void WriteLog()
    {
        try
        {
            LogMonitor.Flush();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The log cannot be saved. {error.Message}");
        }
    }

    private async Task StartGame()
    {
        await GameEntry.Start(options.Environment, options.ReadsSheets);
        await Application.Starting;
        // Compiles code in the background. Not earlier, because that would slow the start down on a computer with few cores. In a
        // fast run nobody sees a delayed frame.
        if (!options.IsFast)
            Warmup.Start(typeof(GameEntry).Assembly, typeof(Core.Event).Assembly, typeof(GameLoop).Assembly);
    }

    private bool IsPictureDue() => options.IsFast
        ? ++_frames % ShownOfFast == 0
        : !WorldCamera.IsCovered || Clock.Seconds - _lastPicture >= LoadingFrameTime;

    private float NextDelta()
    {
        if (options.IsFast)
        {
            _steppedClock.Advance(1.0 / options.FrameRate);
            return 1f / options.FrameRate;
        }
        double now = Clock.Seconds;
        float delta = (float)(now - _lastFrame);
        _lastFrame = now;
        return delta;
    }

    private bool IsFinished()
    {
        (double real, double game) = _quitTime ??= (_realTime.Seconds, Clock.Seconds);
        // A busy machine may need that long for the first few frames of a fast run, so the game's own time has to pass too.
        bool isOverdue = Math.Min(_realTime.Seconds - real, Clock.Seconds - game) > QuitLimit;
        return isOverdue || !AppEvents.IsEndHeld && !MainThread.HasWork && !Files.HasWork;
    }
}
