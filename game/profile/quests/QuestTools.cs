namespace Game.Client;

/// <summary>Calculates the days of the game, which begin at a certain hour instead of midnight. All times are local.</summary>
public static class QuestTools
{
    /// <summary>When a number of game days end, counted from the one that contains the given moment.</summary>
    public static DateTime GetDayEndOf(DateTime dateTime, int endHour, int days)
    {
        if (days > 1)
            dateTime = dateTime.AddDays(days - 1);
        return dateTime.Date.AddHours(dateTime.Hour < endHour ? endHour : endHour + 24);
    }

    /// <summary>The number of complete game days since the one that began on the date of the start.</summary>
    public static int GetCurrentGameDay(DateTime start, DateTime now, int dayStartHour) =>
        Math.Max(0, (int)(now - start.Date.AddHours(dayStartHour)).TotalDays);
}
