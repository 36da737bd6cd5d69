namespace Engine;

/// <summary>A source of real time. Tests and fast runs use another one than the computer's clock.</summary>
public interface IClockSource
{
    /// <summary>Seconds since any fixed moment; never decreases.</summary>
    double Seconds { get; }

    DateTime UtcNow { get; }
}

/// <summary>The computer's own clock.</summary>
public sealed class SystemClock : IClockSource
{
    public double Seconds => System.Diagnostics.Stopwatch.GetTimestamp() / (double)System.Diagnostics.Stopwatch.Frequency;

    public DateTime UtcNow => DateTime.UtcNow;
}

/// <summary>A clock that only moves when it is told to, for fast runs and tests.</summary>
public sealed class SteppedClock(DateTime start) : IClockSource
{
    public double Seconds { get; private set; }

    public DateTime UtcNow => start.AddSeconds(Seconds);

    public void Advance(double seconds) => Seconds += seconds;
}

/// <summary>The real time and date. Always use this instead of the system's functions.</summary>
public static class Clock
{
    private static TimeSpan _shift;

    public static IClockSource Source { get; set; } = new SystemClock();

    /// <summary>The player's time zone. Tests can set another one.</summary>
    public static TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    public static double Seconds => Source.Seconds;

    public static DateTime UtcNow => Source.UtcNow + _shift;

    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    /// <summary>Changes the date and time, as if the player had set his clock. Stopwatches aren't affected.</summary>
    public static void Shift(TimeSpan by) => _shift += by;

    public static void Reset()
    {
        Source = new SystemClock();
        Zone = TimeZoneInfo.Local;
        _shift = TimeSpan.Zero;
    }
}
