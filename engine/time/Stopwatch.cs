namespace Engine;

/// <summary>Measures real time by the engine's clock, so that fast runs and tests can steer it.</summary>
public sealed class Stopwatch
{
    private double _start;
    private double _elapsed;

    public bool IsRunning { get; private set; }

    public TimeSpan Elapsed => TimeSpan.FromSeconds(ElapsedSeconds);

    public long ElapsedMilliseconds => (long)(ElapsedSeconds * 1000);

    public double ElapsedSeconds => IsRunning ? _elapsed + Clock.Seconds - _start : _elapsed;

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

    public void Stop()
    {
        _elapsed = ElapsedSeconds;
        IsRunning = false;
    }

    public void Reset()
    {
        _elapsed = 0;
        IsRunning = false;
    }

    public void Restart()
    {
        Reset();
        Start();
    }
}
