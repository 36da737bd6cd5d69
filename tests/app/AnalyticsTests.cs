/*
 * Plays short sessions and compares the JSON lines in the outbox file with the events expected for
 * each service. Sent flushes and parses the whole file at every read, and Named picks lines by
 * event name and service, firebase unless told otherwise. Nothing is cached, so a test can read,
 * let time pass and read again. Earlier lines still count then, unless the test deletes the file.
 */
using Desktop.Services;
using Engine;
using Game.Client;
using Game.Client.Analytics;
using Newtonsoft.Json.Linq;

namespace Tests.App;

/// <summary>Checks what reaches the analytics services, by reading the file that the game writes for them.</summary>
public class AnalyticsTests : GameTest
{
    private static List<JObject> Sent
    {
        get
        {
            AnalyticsOutbox.Flush();
            // A missing file counts as nothing sent, which matters after a test has deleted it.
            return File.Exists(AnalyticsOutbox.FilePath) ? [.. File.ReadLines(AnalyticsOutbox.FilePath).Select(JObject.Parse)] : [];
        }
    }

    private static List<JObject> Named(string name, string service = "firebase") =>
        [.. Sent.Where(line => (string?)line["name"] == name && (string?)line["service"] == service)];

    [Fact]
    public void The_first_session_is_told_once_and_in_order()
    {
        StartInLobby(BuildEnvironment.Production);
        string[] names = [.. Sent.Where(line => (string?)line["service"] == "firebase").Select(line => (string)line["name"]!)];
        // Compares the complete list, so an extra, repeated or misplaced firebase event fails as
        // well.
        Assert.Equal(["initial_launch", "configs_start_load", "configs_finish_load", "scene_loaded", "lobby_ready"], names);
        JToken first = Named("initial_launch").Single()["parameters"]!;
        Assert.Equal(0, (int)first["session_index"]!);
        Assert.Equal(0, (int)first["completed_levels"]!);
        Assert.NotNull(Named("loading", "telemetry").Single()["parameters"]!["entry"]);
        Assert.Equal(1, ((SilentNetwork)GameServices.SocialNetwork).Activations);
        Assert.Equal("production", (string?)Named("start", "attribution").Single()["parameters"]!["environment"]);
        Assert.Equal("scene_lobby", (string?)Named("scene_loaded").Single()["parameters"]!["scene_name"]);
    }

    [Fact]
    public void Development_and_testers_send_nothing()
    {
        StartInLobby();
        Assert.DoesNotContain(Sent, line => (string?)line["service"] == "firebase");
        QuitGame();

        GameLoop.Reset();
        // The profile must be stored before StartGame so that the new session can load it. This
        // time the build is Production, so the silence has to come from the profile and not from
        // the build.
        Preferences.Set("profile", """{ "user": { "name": "qa test" }, "tutorial": { "round_total_ride_path": 100000 } }""");
        StartGame(BuildEnvironment.Production);
        ReachLobby();
        Assert.DoesNotContain(Sent, line => (string?)line["service"] == "firebase");
    }

    [Fact]
    public void Bursts_of_items_become_one_event_for_each_source()
    {
        StartInLobby(BuildEnvironment.Production);
        Seconds(2);
        AnalyticsOutbox.Flush();
        File.Delete(AnalyticsOutbox.FilePath); // events of a new player that don't belong to this test
        var inventory = Global<InventoryModule>();
        // Ten additions of 5 coins, three frames apart, must merge into one event with 50.
        for (int i = 0; i < 10; i++)
        {
            inventory.AddItem(InventoryItemId.CurrencyCoins, 5, Source.Cheats);
            Frames(3);
        }
        inventory.AddItem(InventoryItemId.CurrencyCoins, -20, Source.Shop);
        // The burst is still being gathered here; its events are expected only after the wait that
        // follows.
        Assert.Empty(Named("items_earn"));
        Seconds(1.1f);

        Assert.Equal(50, (int)Named("items_earn").Single()["parameters"]!["item_amount"]!);
        Assert.Equal(50, (int)Named("earn_virtual_currency").Single()["parameters"]!["value"]!);
        // Spending has its own event with a positive amount, and is not subtracted from the 50
        // earned.
        Assert.Equal(20, (int)Named("items_spend").Single()["parameters"]!["item_amount"]!);
        Assert.Null(Named("earn_virtual_currency").Single()["parameters"]!["playtime"]);
    }

    [Fact]
    public void Playtime_is_reported_at_its_marks()
    {
        StartInLobby(BuildEnvironment.Production);
        AnalyticsData data = Global<ProfileModule>().Analytics;
        // This is 899.4 seconds, 0.6 short of the 15-minute mark, so the 2 seconds below cross it.
        data.Playtime = 14.99f * 60;
        // Called again because the playtime was changed by hand, past what the session had
        // counted.
        Global<PlaytimeAnalyticsModule>().SetupPlaytimeMarks();
        Seconds(2);
        Assert.Equal(15, (int)Named("playtime_15").Single()["parameters"]!["playtime"]!);
        Assert.Single(Named("event", "attribution"));

        // The service that needs a token for this event has none; the others still get it.
        data.Playtime = 19.99f * 60;
        Global<PlaytimeAnalyticsModule>().SetupPlaytimeMarks();
        Seconds(2);
        Assert.Single(Named("playtime_20"));
        // This is still the event from the 15-minute mark, since Named searches the whole file.
        Assert.Single(Named("event", "attribution"));
    }
}
