namespace Core.Util;

public static class TimeSpanExtension
{
    /// <summary>"05:07", with hours "01:02:03"; whole days are not shown.</summary>
    public static string ConvertToString(this TimeSpan span) => span.Hours <= 0
        ? $"{span.Minutes:D2}:{span.Seconds:D2}"
        : $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
}
