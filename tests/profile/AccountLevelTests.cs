/*
 * Checks that level rewards earned away from the lobby are kept, even over a restart, and are then
 * shown once, in order, when the lobby is ready.
 */
using Core;
using Core.Client.Context;
using Game.Client;

namespace Tests.Profile;

public class AccountLevelTests : EconomyTest
{
    private int _announced;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_levels_reward_waits_for_the_lobby_and_comes_once(bool isRestarted)
    {
        Common.PlayerExperience.ExperienceProgression = [100];
        Start();
        using var observer = new EventObserver<PlayerNewLevelEvent>(_ => _announced++);
        IClientContext lobby = Game.LocalContext;
        Game.LocalContext = Game.Global; // as during a ride
        // A step costs 100 points, also beyond the end of the one-entry table, so 400 points lead
        // from level 1 to level 5.
        Game.Inventory.AddItem(InventoryItemId.CurrencyExperience, 400, Source.Cheats);
        PassSecond();
        Assert.Equal((5, 0), (Game.Experience.Level, Game.Lobby.Levels.Count));

        Game.LocalContext = lobby;
        Game.Lobby.IsReady = false;
        PassSecond();
        Assert.Empty(Game.Lobby.Levels);
        if (isRestarted)
            Restart();
        Game.Lobby.IsReady = true;
        for (int i = 0; i < 5; i++)
            PassSecond();
        Assert.Equal([2, 3, 4, 5], Game.Lobby.Levels);
        Restart();
        PassSecond();
        Assert.Empty(Game.Lobby.Levels);
    }

    private void PassSecond()
    {
        // Moves the clock without frames, then runs two frames in which the modules can react.
        Pass(1);
        Frames(2);
    }
}
