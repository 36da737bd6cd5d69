namespace Engine;

/// <summary>Measures real time by the engine's clock, so that it also works in fast runs and tests.</summary>
public sealed class Stopwatch
{
    private double _start;

    public bool IsRunning { get; private set; }

    public long ElapsedMilliseconds => (long)(ElapsedSeconds * 1000);

    public double ElapsedSeconds => IsRunning ? Clock.Seconds - _start : 0;

    public static Stopwatch StartNew()
    {
        var watch = new Stopwatch();
        watch.Start();
        return watch;
    }

    public void Start()
    {
        if (IsRunning)
            return;
        _start = Clock.Seconds;
        IsRunning = true;
    }

    /// <summary>Goes back to 0 and stops.</summary>
    public void Reset() => IsRunning = false;

    public void Restart()
    {
        Reset();
        Start();
    }
}
