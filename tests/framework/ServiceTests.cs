/*
 * Tests the client's service modules against their desktop versions: analytics, notifications,
 * vibration, sign-in, cloud and the log file. The constructor plugs the desktop services in before
 * each test, and the tests then shape their behaviour through DesktopServices.Conditions or a
 * services.json file. Results are read from what the services leave behind, such as recorded
 * vibrations, scheduled reminders or lines in the outbox file. Nested adapters, events and
 * contexts feed the modules with known input, including failures.
 */
using Core.Client;
using Core.Client.Analytics;
using Core.Client.Context;
using Core.Client.Haptic;
using Core.Client.Notifications;
using Core.Client.Services;
using Desktop.Services;
using Engine;
using Game.Client;
using Newtonsoft.Json.Linq;
using Tests.Engine;

namespace Tests.Framework;

public class ServiceTests : EngineTest
{
    public ServiceTests()
    {
        DesktopServices.PlugIn();
        // The manager is static, so a pause or switch left by one test would reach into the next.
        HapticManager.Reset();
    }

    /// <summary>
    /// Provider is a set of flags: Firebase combined with Services reaches two adapters and skips
    /// Adjust. The expected words stand in the order in which the adapters are listed.
    /// </summary>
    [Theory]
    [InlineData(AnalyticProvider.All, "firebase adjust services")]
    [InlineData(AnalyticProvider.Firebase, "firebase")]
    [InlineData(AnalyticProvider.Adjust, "adjust")]
    [InlineData(AnalyticProvider.Services, "services")]
    [InlineData(AnalyticProvider.Firebase | AnalyticProvider.Services, "firebase services")]
    public void Each_event_reaches_the_services_it_is_meant_for(AnalyticProvider provider, string services)
    {
        var heard = new List<string>();
        var module = new AnalyticsModule(
            [
                new RecordingAdapter(AnalyticProvider.Firebase, heard), new RecordingAdapter(AnalyticProvider.Adjust, heard),
                new RecordingAdapter(AnalyticProvider.Services, heard),
            ], isSandbox: true);
        Until(module.Load());
        module.OnAnalyticEvent(new EventForOneProvider(provider));
        Assert.Equal(services, string.Join(' ', heard).ToLowerInvariant());
    }

    [Fact]
    public void Events_wait_for_the_services_and_a_failing_one_holds_up_nobody()
    {
        // Keeps Firebase from being ready for a second, so that the first two events come while
        // the module is still loading.
        DesktopServices.Conditions("firebase").Delay = 1;
        File.WriteAllText(AnalyticsOutbox.FilePath, new string('x', 5_000_000)); // too long, so it begins anew
        var heard = new List<string>();
        // The failing adapter stands before the recording one, so an error that ended the loop
        // over the adapters would leave the list of heard events empty.
        IAnalyticsAdapter[] adapters =
            [new FirebaseAnalyticsAdapter(), new FailingAdapter(), new RecordingAdapter(AnalyticProvider.Adjust, heard)];
        var context = new AnalyticsContext(new TestApplication(), new AnalyticsModule(adapters, isSandbox: false));
        Task load = context.Load();
        context.Module.EnableSendingEvents(true);
        new AnalyticsEvent("first", new() { ["int"] = 3, ["float"] = 0.5f, ["text"] = Importance.High }).Launch();
        new AnalyticsEvent("second").Launch();
        Frames(10);
        // Both events are held back while loading lasts. After it they are passed on along with
        // the third, which makes three entries.
        Assert.Empty(heard);
        Until(load);
        new AnalyticsEvent("third").Launch();
        Assert.Equal(["Adjust", "Adjust", "Adjust"], heard);
        // FailingAdapter throws on loading and on each send, yet nothing counts as an unhandled
        // exception.
        Assert.Empty(Exceptions);

        AnalyticsOutbox.Flush();
        // The outbox holds one JSON object per line. That "first" is on the first line shows that
        // the oversized content was dropped.
        List<JObject> lines = File.ReadLines(AnalyticsOutbox.FilePath).Select(JObject.Parse).ToList();
        Assert.Equal(["first", "second", "third"], lines.Select(line => (string?)line["name"]));
        // Numbers stay numbers, while an enum value is stored by its name.
        Assert.Equal("{\"int\":3,\"float\":0.5,\"text\":\"High\"}", lines[0]["parameters"]!.ToString(Newtonsoft.Json.Formatting.None));
        Until(context.Unload());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Services_refuse_only_when_their_file_says_so(bool refuses)
    {
        string[] services = ["authentication", "cloud", "online", "feedback", "firebase", "notifications", "vibration"];
        // Gives each service an entry such as {"firebase":{"refuses":true}}.
        var conditions = JObject.FromObject(services.ToDictionary(name => name, _ => new { refuses }));
        File.WriteAllText(DataFolder.File("services.json"), conditions.ToString());
        // The constructor plugged the services in before this file existed, so it has to be done
        // again for the file to count.
        DesktopServices.PlugIn();
        var answers = new Dictionary<string, bool> { ["authentication"] = Accepts(GameServices.Authentication.SignInAnonymously()) };
        // Lifted after its answer is noted, because the next sign-in isn't wrapped in Accepts and
        // a refusal there would end the test.
        DesktopServices.Conditions("authentication").Refuses = false;
        Until(GameServices.Authentication.SignInAnonymously());
        answers["cloud"] = Accepts(PlatformServices.CloudSave.Save("profile", ""));
        Until(PlatformServices.OnlineServices.Start(null));
        answers["online"] = PlatformServices.OnlineServices.IsInitialized;
        answers["feedback"] = PlatformServices.FeedbackReports.Send("", "", _ => { }).Result;
        answers["firebase"] = PlatformServices.Firebase.CheckDependencies().Result == IAnalyticsService.Available;
        // A refusing Firebase must write nothing, so the mere existence of the outbox file is the
        // answer.
        PlatformServices.Firebase.LogEvent("event", []);
        AnalyticsOutbox.Flush();
        answers["events"] = File.Exists(AnalyticsOutbox.FilePath);
        PlatformServices.Notifications.RequestPermission();
        // The permission is not read straight after the request but two frames later.
        Frames(2);
        answers["notifications"] = PlatformServices.Notifications.Permission == NotificationPermission.Allowed;
        PlatformServices.Vibrator!.Vibrate();
        answers["vibration"] = ((VibrationRecorder)PlatformServices.Vibrator).Recent.Count > 0;
        // Whole pairs are compared so that a failure shows which service gave the wrong answer.
        Assert.All(answers, answer => Assert.Equal(KeyValuePair.Create(answer.Key, !refuses), answer));
    }

    /// <summary>
    /// Times from 10:00 to 21:59 stay as they are. From 22:00 on they move to 09:01 of the next
    /// day, and 00:30 or 09:59 on 8 May to 09:01 of that same day, which for 09:59 is earlier than
    /// wanted. The last row differs: 09:30 on 6 May goes to the following morning.
    /// </summary>
    [Theory]
    [InlineData("2030-05-07 15:30", "2030-05-07 15:30")]
    [InlineData("2030-05-07 10:00", "2030-05-07 10:00")]
    [InlineData("2030-05-07 21:59", "2030-05-07 21:59")]
    [InlineData("2030-05-07 22:00", "2030-05-08 09:01")]
    [InlineData("2030-05-07 23:59", "2030-05-08 09:01")]
    [InlineData("2030-05-08 00:30", "2030-05-08 09:01")]
    [InlineData("2030-05-08 09:59", "2030-05-08 09:01")]
    [InlineData("2030-05-06 09:30", "2030-05-07 09:01")]
    public void No_reminder_comes_at_night(string wanted, string moved) =>
        Assert.Equal(DateTime.Parse(moved), LocalNotificationsModule.RescheduleToMorning(DateTime.Parse(wanted)));

    [Fact]
    public void Reminders_exist_only_while_the_player_is_away()
    {
        var context = new NotificationContext(new TestApplication());
        Until(context.Load());
        var list = (NotificationList)PlatformServices.Notifications;
        // Losing the focus schedules the reminders and writes them to the file; regaining it
        // removes them from both the list and the file.
        AppEvents.SetFocus(false);
        Assert.Equal("come back", Assert.Single(list.Scheduled).Title);
        Assert.Contains("come back", Files.Read(DataFolder.File("notifications.json")));
        AppEvents.SetFocus(true);
        Assert.Empty(list.Scheduled);
        Assert.Equal("[]", Files.Read(DataFolder.File("notifications.json")));

        Until(context.Module.RequestPermission());
        Assert.Equal(NotificationPermission.Allowed, list.Permission);
        DesktopServices.Conditions("notifications").Fails = true;
        // With permission already granted and the service set to fail, another request completes
        // within the call and without an error.
        Assert.True(context.Module.RequestPermission().IsCompletedSuccessfully);
        Until(context.Unload());
    }

    [Fact]
    public void Shaking_keeps_its_pauses_even_while_it_is_switched_off()
    {
        var recorder = (VibrationRecorder)PlatformServices.Vibrator!;
        // The shakes come at 0, 0.05 and 0.12 on the clock. The second falls into the pause and is
        // dropped, so the pause is longer than 0.05.
        Shake(0);
        Shake(0.05);
        Shake(0.07);
        Assert.Equal([12, 12], recorder.Recent.Select(shake => shake.Milliseconds));

        HapticManager.SetEnabled(false);
        HapticManager.VibrateStrong();
        HapticManager.VibrateStrongWithCooldown(HapticManager.CooldownCommon);
        HapticManager.SetEnabled(true);
        // The clock hasn't moved since the third shake, so switching vibration off and on again
        // must not clear the pause. The count stays at 2.
        HapticManager.VibrateStrongWithCooldown(HapticManager.CooldownCommon);
        Assert.Equal(2, recorder.Recent.Count);

        void Shake(double after)
        {
            StepClock.Advance(after);
            HapticManager.VibrateWeakWithCooldown(HapticManager.CooldownCommon);
        }
    }

    [Fact]
    public void The_log_file_holds_the_whole_run_once()
    {
        LogMonitor.Initialize();
        Log.Error("something broke");
        LogMonitor.Flush();
        // Flush returns the path of the file. It is the second flush, and the message must still
        // be there just once: splitting at it gives two pieces.
        string text = File.ReadAllText(LogMonitor.Flush());
        Assert.StartsWith("Version: 1.", text);
        Assert.Equal(2, text.Split("something broke").Length);
        Assert.Contains(nameof(The_log_file_holds_the_whole_run_once), text);
    }

    [Fact]
    public void The_log_of_a_long_run_keeps_its_beginning_and_its_end()
    {
        LogMonitor.Initialize();
        string line = new('x', 1000);
        // About five million characters are logged, but the file stays within 225,000 by giving up
        // the middle. The space and semicolon around the number keep " 0;" from matching inside
        // "10;".
        for (int i = 0; i < 5000; i++)
            Log.Info($"{line} {i};");
        string text = File.ReadAllText(LogMonitor.Flush());
        Assert.InRange(text.Length, 75_000, 225_000);
        Assert.Contains(" 0;", text);
        Assert.Contains(" 4999;", text);
        Assert.DoesNotContain(" 2500;", text);
    }

    /// <summary>
    /// Turns a refusal into false. Only the two listed exception types count as one; any other
    /// error passes through and fails the test.
    /// </summary>
    private bool Accepts(Task request)
    {
        try
        {
            Until(request);
            return true;
        }
        catch (Exception error) when (error is AuthenticationException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private enum Importance
    {
        High,
    }

    private sealed class EventForOneProvider(AnalyticProvider provider) : AnalyticsEvent("limited")
    {
        public override AnalyticProvider Provider => provider;
    }

    private sealed class RecordingAdapter(AnalyticProvider provider, List<string> heard) : AnalyticsAdapter
    {
        public override AnalyticProvider Provider => provider;

        public override void SendEvent(AnalyticsEvent e) => heard.Add(provider.ToString());
    }

    private sealed class FailingAdapter : AnalyticsAdapter
    {
        public override AnalyticProvider Provider => AnalyticProvider.Services;

        /// <summary>
        /// Throws from the call itself instead of returning a failed task, so a caller that only
        /// looks at the task would miss it.
        /// </summary>
        public override Task Initialize(IClientContext context, bool isSandbox) => throw new IOException("on purpose");

        public override void SendEvent(AnalyticsEvent e) => throw new IOException("on purpose");
    }

    private sealed class AnalyticsContext(IApplication application, AnalyticsModule module) : ClientContext(application)
    {
        public readonly AnalyticsModule Module = module;
    }

    private sealed class NotificationContext(IApplication application) : ClientContext(application)
    {
        public readonly DailyReminderModule Module = new();
    }

    private sealed class DailyReminderModule : LocalNotificationsModule
    {
        public override void Schedule() => ScheduleNotification("come back", "the road is empty", Clock.Now.AddDays(1));
    }
}
