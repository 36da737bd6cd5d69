using Engine;

namespace Core.Util;

/// <summary>The date and time as whole numbers. All timestamps count from 1970-01-01 00:00 UTC, also those named "local".</summary>
public static class TimeInfo
{
    /// <summary>The present time in milliseconds since 1970.</summary>
    public static long LocalTimestamp => new DateTimeOffset(Clock.UtcNow).ToUnixTimeMilliseconds();

    public static long LocalTimestampSeconds => LocalTimestamp / 1000;

    /// <summary>The player's local date and time for a timestamp in milliseconds.</summary>
    public static DateTime TimeStampToDateTime(double milliseconds) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(milliseconds), Clock.Zone);

    /// <summary>The time left until a moment in the player's local time; zero if it has passed.</summary>
    public static TimeSpan Until(DateTime localTime) => localTime > Clock.Now ? localTime - Clock.Now : TimeSpan.Zero;
}
