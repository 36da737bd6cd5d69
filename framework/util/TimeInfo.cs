using Engine;

namespace Core.Util;

/// <summary>The calendar as whole numbers. Timestamps count from 1970-01-01 00:00 UTC, whatever their names say.</summary>
public static class TimeInfo
{
    /// <summary>In milliseconds.</summary>
    public static long LocalTimestamp => new DateTimeOffset(Clock.UtcNow).ToUnixTimeMilliseconds();

    public static long LocalTimestampSeconds => LocalTimestamp / 1000;

    /// <summary>The player's date and time at a timestamp in milliseconds.</summary>
    public static DateTime TimeStampToDateTime(double milliseconds) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(milliseconds), Clock.Zone);

    /// <summary>From now to a moment of the player's time, never less than nothing.</summary>
    public static TimeSpan Until(DateTime localTime) => localTime > Clock.Now ? localTime - Clock.Now : TimeSpan.Zero;
}
