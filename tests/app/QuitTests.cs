using System.Diagnostics;
using Engine;
using Game.Client;

namespace Tests.App;

public class QuitTests : GameTest
{
    /// <summary>The program runs in a process of its own, because it also has to stay alive until everything is saved.</summary>
    [Fact]
    public void A_window_closed_in_the_middle_of_a_ride_loses_nothing_for_the_missions()
    {
        string driver = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Scrapway.Driver.exe" : "Scrapway.Driver");
        using Process game = Process.Start(new ProcessStartInfo(driver, ["--headless", "--fast", "--played", "--data", Folder])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;
        game.StandardInput.Write("""
            ride level_01
            touch 0.5 0.3
            until state round.kills >= 3
            quit
            """);
        game.StandardInput.Close();
        string answers = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        Assert.True(game.ExitCode == 0, $"the game ended with {game.ExitCode}: {answers}");

        Preferences.Reload();
        StartGame();
        ReachLobby();
        Assert.True(Global<QuestModule>().GetCategory(QuestCategoryId.Carnival01).GetTaskProgress("carnival_1_kill_enemy") > 0);
    }
}
