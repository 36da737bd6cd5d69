/*
 * Switches the running game between lobby and round, also with requests that overlap or fail. The
 * switching modules take the requests, and the tests wait for the local context, the loading
 * window or the failure window. Broken lobbies come from BreakLobby, which registers a scene that
 * throws a given number of times.
 */
using System.Runtime.CompilerServices;
using Core.Client.Configs;
using Engine;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.UI;

namespace Tests.App;

public class ContextSwitchTests : GameTest
{
    private static string Level => Global<CampaignModule>().CurrentLevelId;

    [Fact]
    public void The_game_starts_rides_and_comes_back()
    {
        StartInLobby();
        // Held weakly, or the test itself would keep the context alive that it wants to see
        // collected.
        WeakReference lobby = Present();
        Global<RoundSwitchingModule>().LoadRound(Level, false);
        ReachRound();
        WeakReference ride = Present();

        Time.Scale = 0;
        Global<LobbySwitchingModule>().LoadLobby();
        ReachLobby();
        Assert.Single(Scenes.Loaded); // all sectors have been unloaded
        Seconds(2);
        // Objects with finalizers are only freed by a collection after these have run, hence
        // several rounds.
        for (int i = 0; i < 3; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.Equal((false, false), (lobby.IsAlive, ride.IsAlive));

        QuitGame();
        Assert.Null(Application.Instance);
        Assert.Empty(Logged);
    }

    /// <summary>
    /// Not inlined, so that no reference to the context stays behind in the calling test's frame.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Present() => new(Application.Instance!.LocalContext);

    [Fact]
    public void Requests_in_the_middle_of_a_switch_leave_nothing_stuck()
    {
        StartInLobby();
        for (int i = 0; i < 3; i++)
        {
            Global<RoundSwitchingModule>().LoadRound(Level, false);
            Global<RoundSwitchingModule>().LoadRound("no such level", false);
            // Waits 30, 70 and 110 frames here, and 0, 20 and 40 below, so that the lobby is asked
            // for at different moments of the switch.
            Frames(30 + i * 40);
            Global<LobbySwitchingModule>().LoadLobby();
            Frames(i * 20);
            Global<LobbySwitchingModule>().LoadLobby();
            UntilTrue(() => !GlobalUI.IsWindowOpened<LoadingRoundWindow>());
            ReachLobby();
            Assert.False(GlobalUI.Creator.Blocker.IsActive);
        }
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_round_that_cannot_be_loaded_leads_back_to_the_lobby()
    {
        StartInLobby();
        Global<RoundSwitchingModule>().LoadRound("no such level", false);
        UntilTrue(() => Exceptions.Count > 0);
        // The old lobby may still be present, and ReachLobby alone could be content with it.
        UntilTrue(() => !GlobalUI.IsWindowOpened<LoadingRoundWindow>());
        ReachLobby();

        Global<RoundSwitchingModule>().LoadRound(Level, false);
        ReachRound();
    }

    /// <summary>
    /// After one failure the second try succeeds. Two use up both tries and open the failure
    /// window.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_lobby_is_tried_twice_before_the_game_gives_up(int failures, bool isLost)
    {
        StartInLobby();
        BreakLobby(failures);
        Global<LobbySwitchingModule>().LoadLobby();
        UntilTrue(() => !Global<LobbySwitchingModule>().IsSwitching);
        Assert.Equal(isLost, GlobalUI.IsWindowOpened<FailureWindow>());
    }

    [Fact]
    public void A_game_that_cannot_start_says_so_and_does_without_its_update_the_next_time()
    {
        // Pretends that configs of version 7 were stored for this very bundle. The failed start
        // must set the stored application version to 0.
        StartAsPlayed();
        (ConfigCloudVersioning.PersistentConfigVersion, ConfigCloudVersioning.PersistentApplicationVersion) = (7, AssemblyInfo.BundleCode);
        StartGame();
        BreakLobby(1);
        UntilTrue(() => Game.GlobalContext.IsLoaded && GlobalUI.IsWindowOpened<FailureWindow>());
        Assert.Equal(0, ConfigCloudVersioning.PersistentApplicationVersion);
    }

    /// <summary>
    /// The lambda counts its captured parameter down over the builds: with 2, the first and second
    /// throw and the third builds the hangar.
    /// </summary>
    private static void BreakLobby(int failures) => Scenes.Register("scene_lobby", scene =>
    {
        if (failures-- > 0)
            throw new IOException("on purpose");
        HangarScene.Build(scene);
    });
}
