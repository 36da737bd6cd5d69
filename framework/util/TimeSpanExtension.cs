namespace Core.Util;

public static class TimeSpanExtension
{
    /// <summary>The time as "05:07", or with hours as "01:02:03". Whole days are left out.</summary>
    public static string ConvertToString(this TimeSpan span) => span.Hours <= 0
        ? $"{span.Minutes:D2}:{span.Seconds:D2}"
        : $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
}
