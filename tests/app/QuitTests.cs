using Engine;
using Game.Client;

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
}
