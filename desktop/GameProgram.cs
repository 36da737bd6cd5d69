using System.Runtime.InteropServices;
using Core.Client.Storage;
using Desktop.Services;
using Engine;
using Engine.Drawing;
using Game.Client;

namespace Desktop;

/// <summary>The running program: opens the window, turns the frame loop, and leaves only when everything is saved.</summary>
public sealed class GameProgram(GameOptions options)
{
    /// <summary>The longest a closing game may go on unloading and writing.</summary>
    private const double QuitLimit = 5;

    private const float FrameTime = 1 / 60f;

    /// <summary>A fast run shows one frame of so many.</summary>
    private const int ShownOfFast = 10;

    /// <summary>So many seconds lie between two pictures of a loading screen; the time goes to what loads.</summary>
    private const double LoadingFrameTime = 1 / 30.0;

    /// <summary>Whatever the game takes for time.</summary>
    private readonly SystemClock _realTime = new();
    private readonly SteppedClock _steppedClock = new(Clock.Source.UtcNow);
    private PosixSignalRegistration[] _signals = [];
    private IDisposable? _folder;
    private int _frames;
    private double _lastFrame;
    private double _nextFrame;
    private double _lastPicture;
    private double _quitTime = double.NaN;

    public void Start()
    {
        if (options.ReadsSheets)
        {
            DesignSheets.Require();
            Log.Written += TellTrouble;
        }
        MainThread.Install();
        if (options.DataFolder != null)
            DataFolder.Path = options.DataFolder;
        _folder = DataFolder.Hold() ?? throw new InvalidOperationException("Scrapway is running already. Look for its other window.");
        // Whoever cannot write this could not save anything either.
        ProfileKey.Load();
        ConfigPath.RemotePath = options.ContentServer;
        if (options.IsFast)
            Clock.Source = _steppedClock;
        if (!options.IsHeadless)
        {
            GameWindow.IsAwaited = true;
            Task sound = options.IsFast ? Task.CompletedTask : Task.Run(AudioDevice.Open);
            GameEntry.Preload();
            GameWindow.Open("Scrapway", options.Width, options.Height);
            sound.Wait();
        }
        _lastFrame = Clock.Seconds;
        DesktopServices.PlugIn();
        StartGame().Forget();
    }

    /// <summary>Ctrl-C, a closed terminal and a shutdown are ways to leave like any other: progress is saved first.</summary>
    public void ObeySignals() => _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal =>
        PosixSignalRegistration.Create(signal, static context =>
        {
            // Whoever asks twice does not want to wait.
            context.Cancel = !AppEvents.IsQuitting;
            MainThread.PostAction(AppEvents.Quit);
        }))];

    /// <summary>One frame. False when the program is over.</summary>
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

    /// <summary>Sixty frames a second are enough, with a window or without one. A fast run waits for nothing, nor does what loads.</summary>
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
        // A late frame is not made up for.
        _nextFrame = Math.Max(_nextFrame + FrameTime, now);
        Thread.Sleep(TimeSpan.FromSeconds(_nextFrame - now));
        // Sleep knows whole milliseconds only, and the eye sees less.
        while (Clock.Seconds < _nextFrame)
            Thread.SpinWait(20);
    }

    public void Close()
    {
        foreach (PosixSignalRegistration signal in _signals)
            signal.Dispose();
        Files.Flush();
        AnalyticsOutbox.Flush();
        AudioDevice.Close();
        GameWindow.Close();
        _folder?.Dispose();
    }

    /// <summary>A wrong cell is told where its author looks.</summary>
    private static void TellTrouble(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Log)
            Console.Error.WriteLine(text);
    }

    private async Task StartGame()
    {
        await GameEntry.Start(options.Environment, options.ReadsSheets);
        await Application.Starting;
        // Not earlier: where processors are few it would hold up the start.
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
        double now = _realTime.Seconds;
        if (double.IsNaN(_quitTime))
            _quitTime = now;
        return now - _quitTime > QuitLimit || !AppEvents.IsEndHeld && !MainThread.HasWork && !Files.HasWork;
    }
}
