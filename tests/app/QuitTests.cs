using System.Diagnostics;
using Desktop.Services;
using Engine;
using Game.Client;
using Game.Client.UI;

namespace Tests.App;

public class QuitTests : GameTest
{
    /// <summary>The program runs in a process of its own, because it also has to stay alive until everything is saved.</summary>
    [Fact]
    public void A_window_closed_in_the_middle_of_a_ride_loses_nothing_for_the_missions()
    {
        DriverProcess.Play(
            """
            ride level_01
            touch 0.5 0.3
            until state round.kills >= 3
            quit
            """,
            ["--headless", "--data", Folder]);

        Preferences.Reload();
        StartGame();
        ReachLobby();
        Assert.True(Global<QuestModule>().GetCategory(QuestCategoryId.Carnival01).GetTaskProgress("carnival_1_kill_enemy") > 0);
    }

    [Fact]
    public void It_can_be_closed_while_it_still_waits_for_a_slow_service()
    {
        Files.WriteNow(DataFolder.File("services.json"), """{ "online": { "delay": 60 } }""");
        StartGame();
        Frames(3);
        QuitGame();
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Closing_it_does_not_wait_for_an_answer_to_its_first_question()
    {
        StartGame();
        UntilTrue(() => Game.GlobalContext.IsLoaded && GlobalUI.IsWindowOpened<PrivacyPolicyWindow>());
        double start = Time.UnscaledNow;
        QuitGame();
        Assert.InRange(Time.UnscaledNow - start, 0, 1);
    }

    /// <summary>At a shutdown, or when its terminal is closed. Windows has no such signals.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_system_can_end_it_without_cutting_it_short(bool isDiskFull)
    {
        if (OperatingSystem.IsWindows())
            return;
        if (isDiskFull)
            Directory.CreateDirectory(Path.Combine(Folder, "preferences.json.new")); // where each save is written first
        IDisposable? last = DataFolder.Hold("running");
        using Process game = Process.Start(Path.Combine(AppContext.BaseDirectory, "Scrapway"), ["--headless", "--fast", "--data", Folder]);
        SpinWait.SpinUntil(() => game.HasExited || File.Exists(DataFolder.File("open")), 60_000);
        Thread.Sleep(300); // as if the last game were still saving
        last?.Dispose();
        // The first events are written when its frames run.
        SpinWait.SpinUntil(() => game.HasExited || File.Exists(AnalyticsOutbox.FilePath), 60_000);
        // After Ctrl-C, a closed terminal and a shutdown send several.
        string signals = $"kill -INT {game.Id}; kill -TERM {game.Id}; for i in $(seq 50); do kill -HUP {game.Id}; sleep 0.002; done";
        Process.Start(new ProcessStartInfo("sh", ["-c", signals]) { RedirectStandardError = true })!.WaitForExit();
        if (!game.WaitForExit(60_000))
            game.Kill();
        Assert.Equal(0, game.ExitCode);
        Assert.Contains("started as production", File.ReadAllText(Path.Combine(Folder, "staticlog.txt")));
    }
}
