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
    public void A_levels_reward_waits_for_the_lobby_and_comes_once(bool isRestarted)
    {
        Common.PlayerExperience.ExperienceProgression = [100];
        Start();
        using var observer = new EventObserver<PlayerNewLevelEvent>(_ => _announced++);
        IClientContext lobby = Game.LocalContext;
        Game.LocalContext = Game.Global; // as during a ride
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
        PassSecond();
        PassSecond();
        Assert.Equal([5], Game.Lobby.Levels);
        Restart();
        PassSecond();
        Assert.Empty(Game.Lobby.Levels);
    }

    private void PassSecond()
    {
        Pass(1);
        Frames(2);
    }
}
