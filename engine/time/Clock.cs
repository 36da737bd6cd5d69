namespace Engine;

/// <summary>Where real time comes from. Replaced by tests and by fast runs.</summary>
public interface IClockSource
{
    /// <summary>Seconds since some fixed moment; never runs backwards.</summary>
    double Seconds { get; }

    DateTime UtcNow { get; }
}

/// <summary>The machine's own clock.</summary>
public sealed class SystemClock : IClockSource
{
    public double Seconds => System.Diagnostics.Stopwatch.GetTimestamp() / (double)System.Diagnostics.Stopwatch.Frequency;

    public DateTime UtcNow => DateTime.UtcNow;
}

/// <summary>A clock that only moves when told to: one step a frame in a fast run, by hand in tests.</summary>
public sealed class SteppedClock(DateTime start) : IClockSource
{
    public double Seconds { get; private set; }

    public DateTime UtcNow => start.AddSeconds(Seconds);

    public void Advance(double seconds) => Seconds += seconds;
}

/// <summary>The one source of real time. Nobody asks the system directly.</summary>
public static class Clock
{
    private static TimeSpan _shift;

    public static IClockSource Source { get; set; } = new SystemClock();

    /// <summary>The player's time zone; a test sets one with a summer time.</summary>
    public static TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    public static double Seconds => Source.Seconds;

    public static DateTime UtcNow => Source.UtcNow + _shift;

    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    /// <summary>Moves the calendar, not the stopwatches, as a player who sets his clock does.</summary>
    public static void Shift(TimeSpan by) => _shift += by;

    public static void Reset()
    {
        Source = new SystemClock();
        Zone = TimeZoneInfo.Local;
        _shift = TimeSpan.Zero;
    }
}
