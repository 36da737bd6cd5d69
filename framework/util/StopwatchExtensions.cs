using Engine;

namespace Core.Util;

/// <summary>Lets code that runs in each frame do something only once or twice a second.</summary>
public static class StopwatchExtensions
{
    public static float ElapsedSeconds(this Stopwatch stopwatch) => stopwatch.ElapsedMilliseconds / 1000f;

    public static bool IsSecond(this Stopwatch stopwatch, bool autoRestart) => HasElapsed(stopwatch, 1000, autoRestart);

    public static bool IsHalfSecond(this Stopwatch stopwatch, bool autoRestart) => HasElapsed(stopwatch, 500, autoRestart);

    private static bool HasElapsed(Stopwatch stopwatch, long milliseconds, bool autoRestart)
    {
        if (stopwatch.ElapsedMilliseconds < milliseconds)
            return false;
        if (autoRestart)
            stopwatch.Restart();
        return true;
    }
}
