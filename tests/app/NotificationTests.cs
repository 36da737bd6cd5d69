/*
 * Checks which reminders are scheduled when the player leaves, and for when. The tests bring the
 * game to the lobby, prepare what a reminder depends on, and call Leave, which sets the clock and
 * takes the focus away. The desktop's notification list is then compared as lines of day, time and
 * translated title.
 */
using Core.Client.Services;
using Desktop.Services;
using Engine;
using Game.Client;

namespace Tests.App;

public class NotificationTests : GameTest
{
    /// <summary>
    /// A line reads like "07 15:00" and the title. The month is left out, so "02" below is the
    /// second of June.
    /// </summary>
    private static IEnumerable<string> Pending => ((NotificationList)PlatformServices.Notifications).Scheduled
        .Select(reminder => $"{reminder.FireTime:dd HH:mm} {reminder.Title}");

    /// <summary>
    /// With "weekly" and "_48_before" the key becomes [notification_weekly_title_48_before].
    /// </summary>
    private static string Title(string name, string suffix = "") =>
        Global<LocalizationModule>().Translate($"[notification_{name}_title{suffix}]");

    [Fact]
    public void Reminders_wait_while_the_player_is_away()
    {
        StartInLobby();
        Assert.Equal(NotificationPermission.Allowed, PlatformServices.Notifications.Permission);
        Global<CampaignModule>().SetProgress("level_01", true, 1, 1); // which opens the patrol
        var shop = Global<ShopModule>();
        shop.ProcessComplete(shop.GetConfig("gems_bucket")!, Game.LocalContext); // which is free once a day
        // A Monday. The reminders after 24 and 144 hours come on the 7th and the 12th at the same
        // time of day, and the week ends on Sunday the 12th at 21:00, with a warning 48 hours
        // earlier.
        Leave(new DateTime(2030, 5, 6, 15, 0, 0));
        Assert.Contains($"07 15:00 {Title("24")}", Pending);
        Assert.Contains($"12 15:00 {Title("144")}", Pending);
        Assert.Contains($"07 12:00 {Title("daily_reward_at_noon")}", Pending);
        Assert.Contains($"06 15:30 {Title("return")}", Pending);
        Assert.Contains($"07 15:01 {Title("patrol")}", Pending);
        Assert.Contains($"07 12:01 {Title("shop")}", Pending);
        Assert.Contains($"06 21:00 {Title("daily")}", Pending);
        Assert.Contains($"10 21:00 {Title("weekly", "_48_before")}", Pending);
        Assert.Contains($"12 21:00 {Title("weekly")}", Pending);
        Assert.Contains($"31 21:00 {Title("season", "_48_before")}", Pending);
        Assert.Contains($"02 21:00 {Title("season")}", Pending);
        Assert.DoesNotContain(Pending, reminder => reminder.EndsWith(Title("energy")));
        Assert.DoesNotContain(Pending, reminder => reminder.EndsWith(Title("evening")));

        AppEvents.SetFocus(true);
        Assert.Empty(Pending);
        AppEvents.Quit();
        Assert.NotEmpty(Pending);
    }

    [Fact]
    public void Nobody_is_woken_at_night()
    {
        StartInLobby();
        // Shift takes a difference, so the present time is subtracted from the wanted one.
        Clock.Shift(new DateTime(2030, 5, 6, 23, 0, 0) - Clock.Now);
        // Twice, because the energy for the first ride comes back at once: it has been full for hours.
        for (int i = 0; i < 2; i++)
        {
            Global<InventoryModule>().AddItem(InventoryItemId.CurrencyEnergy, -10, Source.Cheats);
            Seconds(1.1f);
        }
        Leave(new DateTime(2030, 5, 6, 23, 0, 1));
        // A day later would be 23:00 on the 7th; the reminder is put off to the next morning.
        Assert.Contains($"08 09:01 {Title("24")}", Pending);
        Assert.Contains($"07 09:01 {Title("energy")}", Pending);
    }

    /// <summary>
    /// Twenty minutes of play are enough at 21:00 and ten are not. At 21:30 it is too late for that
    /// evening.
    /// </summary>
    [Theory]
    [InlineData(20, 21, true)]
    [InlineData(10, 21, false)]
    [InlineData(20, 21.5, false)]
    public void The_evening_reminder_is_for_who_has_played_a_while(int playedMinutes, double hour, bool comes)
    {
        StartInLobby();
        Time.Scale = 600; // an hour of play in a few frames
        // Compares the seconds past the full hour of game time: for 20 minutes it stops at 1200 or
        // a little later.
        while (Time.Now % 3600 < playedMinutes * 60)
            Frames();
        Leave(new DateTime(2030, 5, 6).AddHours(hour));
        Assert.Equal(comes, Pending.Any(reminder => reminder.EndsWith(Title("evening"))));
    }

    private static void Leave(DateTime time)
    {
        // The clock comes first, because losing the focus schedules the reminders from the present
        // time.
        Clock.Shift(time - Clock.Now);
        AppEvents.SetFocus(false);
    }
}
