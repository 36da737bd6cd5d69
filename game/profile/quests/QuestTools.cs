namespace Game.Client;

/// <summary>The calendar of the game, whose day does not end at midnight. All times are local.</summary>
public static class QuestTools
{
    /// <summary>When the last of so many game days ends, the first being the one of the given moment.</summary>
    public static DateTime GetDayEndOf(DateTime dateTime, int endHour, int days)
    {
        if (days > 1)
            dateTime = dateTime.AddDays(days - 1);
        return dateTime.Date.AddHours(dateTime.Hour < endHour ? endHour : endHour + 24);
    }

    /// <summary>Whole game days since the one that began on the start's date.</summary>
    public static int GetCurrentGameDay(DateTime start, DateTime now, int dayStartHour) =>
        Math.Max(0, (int)(now - start.Date.AddHours(dayStartHour)).TotalDays);
}
