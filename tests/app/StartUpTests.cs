/*
 * Starts the game under conditions that could stop it: no consent yet, services that fail, and
 * files, locks or devices that can't be used. Most cases run inside the test, with a data folder
 * prepared before StartGame. What the program tells on its error output is checked in a process of
 * its own. The last two tests turn version texts into numbers.
 */
using System.Diagnostics;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Round;
using Game.Client.UI;

namespace Tests.App;

public class StartUpTests : GameTest
{
    [Fact]
    public void The_first_start_asks_for_consent_and_leads_to_the_tutorial_ride()
    {
        StartGame();
        UntilTrue(() => Game.GlobalContext.IsLoaded && GlobalUI.IsWindowOpened<PrivacyPolicyWindow>());
        // Without an answer the game mustn't go on by itself, however long the question stands.
        Seconds(20);
        Assert.False(PrivacyPolicyCheck.IsPrivacyPolicyAccepted);
        Assert.True(GlobalUI.IsWindowOpened<LoadingGameWindow>());

        GlobalUI.GetWindow<PrivacyPolicyWindow>()!.Object.Find("accept")!.Get<Button>()!.Click();
        Preferences.Reload(); // as if the game had been killed right after that
        ReachRound();
        Assert.True(((RoundContext)Game.LocalContext).Config.IsTutorial);
        Assert.True(PrivacyPolicyCheck.IsPrivacyPolicyAccepted);
        Assert.Empty(Exceptions);
    }

    /// <summary>
    /// Each service fails, answers only after 60 seconds, or refuses.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 60)]
    [InlineData(false, 0, true)]
    public void No_service_keeps_the_player_from_the_lobby(bool fails, float delay, bool refuses = false)
    {
        string[] services = ["cloud", "online", "feedback", "firebase", "services", "attribution", "notifications", "vibration",
            "authentication", "ads", "crashes", "telemetry", "network"];
        // Gives each service named above the same three conditions, and has to be written before
        // the game starts with them.
        Files.WriteNow(DataFolder.File("services.json"), Newtonsoft.Json.JsonConvert.SerializeObject(
            services.ToDictionary(service => service, service => new { delay, fails, refuses })));
        StartAsPlayed();
        StartGame();
        Seconds(40);
        ReachLobby();
    }

    [Fact]
    public void A_player_is_told_if_nothing_can_be_saved_from_the_start_on()
    {
        StartAsPlayed();
        // Every save is first written to a file of this name.
        DirectoryInfo obstacle = Directory.CreateDirectory(DataFolder.File("preferences.json.new"));
        StartGame();
        ReachLobby();
        Seconds(1);
        // Read before the folder is removed, but asserted last. That way the flush can write again
        // and a failure leaves no obstacle behind.
        bool isTold = GlobalUI.IsWindowOpened<MessageNotificationWidget>();
        obstacle.Delete();
        Files.Flush();
        Assert.True(isTold);
    }

    /// <summary>The first two open a window that says the same. The last one is played in silence.</summary>
    [Theory]
    [InlineData("another game", "running already")]
    [InlineData("a forbidden folder", "cannot read or save its files")]
    [InlineData("no loudspeaker", "no sound device")]
    public void A_start_tells_what_is_in_its_way(string obstacle, string words)
    {
        // The sound case needs Linux with a screen; elsewhere it passes without a check.
        if (obstacle == "no loudspeaker" && !(OperatingSystem.IsLinux() && Device.HasScreen))
            return;
        using IDisposable? other = obstacle == "another game" ? DataFolder.Hold("open") : null;
        // A folder stands where the program wants to open a file of that name.
        if (obstacle == "a forbidden folder")
            Directory.CreateDirectory(DataFolder.File("running"));
        string program = Path.Combine(AppContext.BaseDirectory, "Scrapway");
        var start = new ProcessStartInfo(program, ["--data", Folder]) { RedirectStandardError = true };
        // Points ALSA and PulseAudio to nothing usable, so that no sound device is found.
        start.Environment["ALSA_CONFIG_PATH"] = start.Environment["PULSE_SERVER"] = "/dev/null";
        using Process game = Process.Start(start)!;
        // The system's libraries may complain too.
        Task<bool> told = Task.Run(() =>
        {
            // ReadLine blocks, so it runs in a task that can be given up after a minute. At the
            // end of the output the line is null, which ends the loop and counts as not told.
            string? line;
            do
                line = game.StandardError.ReadLine();
            while (line?.Contains(words) == false);
            return line != null;
        });
        // The order matters: only after the words have come does the second begin in which a
        // program without a window ends. With a screen it must still be running then.
        bool isTold = told.Wait(60_000) && told.Result, isShown = !game.WaitForExit(1000);
        // Comes before the assertions, so that no process outlives a failed test.
        game.Kill();
        game.WaitForExit();
        Assert.True(isTold);
        Assert.Equal(Device.HasScreen, isShown);
    }

    /// <summary>
    /// A last part that is no number gives 0, and a version of a single part is its own last part.
    /// </summary>
    [Theory]
    [InlineData("1.4.12", 12)]
    [InlineData("1.4.beta", 0)]
    [InlineData("7", 7)]
    public void The_last_part_of_the_version_names_the_bundle(string version, int code) =>
        Assert.Equal(code, AssemblyInfo.GetBundleCode(version));

    /// <summary>
    /// The parts weigh 100,000,000, 10,000 and 1, so 1.2.3 becomes 100,000,000 + 20,000 + 3. The x
    /// counts as 0.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", 100_020_003)]
    [InlineData("2.x.7", 200_000_007)]
    public void Versions_become_numbers(string version, long number) => Assert.Equal(number, AssemblyInfo.ConvertVersion(version));
}
