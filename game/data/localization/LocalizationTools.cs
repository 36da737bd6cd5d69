using Core.Client.Context;
using Game.Client;

namespace Game;

/// <summary>Writes times and distances with their units, in the language that was set when it was created.</summary>
public class LocalizationTools
{
    private readonly string _seconds;
    private readonly string _minutes;
    private readonly string _hours;
    private readonly string _days;
    private readonly string _distance;

    public LocalizationTools(IClientContext context)
    {
        var localization = context.GetGlobal<LocalizationModule>();
        _seconds = localization.Translate("[tools_short_second]");
        _minutes = localization.Translate("[tools_short_minute]");
        _hours = localization.Translate("[tools_short_hour]");
        _days = localization.Translate("[tools_short_day]");
        _distance = localization.Translate("[tools_short_distance]");
    }

    /// <summary>A distance in kilometres with one decimal, always rounded down.</summary>
    public string ConvertToDistance(float distance)
    {
        int metres = (int)(distance + 0.5f);
        return $"{metres / 1000}.{metres % 1000 / 100} {_distance}";
    }

    /// <summary>A time in its two largest units, such as "2d 05h".</summary>
    public string ConvertToLocalizedString(TimeSpan span) => span switch
    {
        // Exactly one day is written as "24h 00m".
        { Days: 1, Hours: 0, Minutes: 0 } => Format(24, _hours, 0, _minutes),
        { Days: >= 1 } => Format(span.Days, _days, span.Hours, _hours),
        { Hours: >= 1 } => Format(span.Hours, _hours, span.Minutes, _minutes),
        _ => Format(span.Minutes, _minutes, span.Seconds, _seconds),
    };

    private static string Format(int major, string majorUnit, int minor, string minorUnit) =>
        $"{major:D2}{majorUnit} {minor:D2}{minorUnit}";
}
